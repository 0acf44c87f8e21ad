import type { AccountRecord } from '@/core/accounts';
import type { SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { credentialsOf } from './credentials';
import type { LoginEnding } from './ending';
import { type Method, signIn } from './sign-in';
import { tellRefusal } from './tellRefusal';

const REFUSED_CREDENTIAL = 'Verifique se sua senha está correta.';

interface Way {
  ending?: LoginEnding;
  method?: Method;
  /** The password's field, which shows that the password is wrong. */
  field: SecretFieldHandle | null;
  /** Called if the bank refuses the credential that the phone has kept for the fingerprint. */
  onUselessFinger(): void;
}

/** Logs in to an account that is stored on the phone. If the bank refuses, the customer is told why. */
export const enterStored = (account: AccountRecord, secret: string, { ending, method, field, onUselessFinger }: Way) =>
  run(
    () => onlyFor(secret, signIn(credentialsOf(account), secret, ending, method)),
    (error) => {
      if (method === 'Biometria' && error.message.includes(REFUSED_CREDENTIAL)) onUselessFinger();
      else void tellRefusal(error, field, credentialsOf(account), account.nickname);
    },
  );
