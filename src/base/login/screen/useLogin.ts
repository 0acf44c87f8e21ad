import { useRef, useState } from 'react';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { kit } from '@/core/ports';
import { keepSecret } from '@/core/user';
import { run } from '@/journeys/run';
import type { SecretFieldHandle } from '@/journeys/SecretField';
import { BiometryManager, hasBiometry } from '../biometry/BiometryManager';
import { credentialsOf } from '../flow/credentials';
import type { Ending } from '../flow/ending';
import { type Method, signIn } from '../flow/sign-in';
import { tellRefusal } from '../flow/tellRefusal';

const REFUSED_CREDENTIAL = 'Verifique se sua senha está correta.';

/** The login of one of the phone's accounts, by finger, face or password. */
export function useLogin(account: AccountRecord, ending?: Ending) {
  const [isBiometric, setBiometric] = useState(() => !ending?.safeMode && hasBiometry(account));
  const password = useRef<SecretFieldHandle>(null);

  const enter = (secret: string, method?: Method) =>
    run(
      () => signIn(credentialsOf(account), secret, ending, method),
      (error) => {
        if (method === 'Biometria' && error.message.includes(REFUSED_CREDENTIAL)) {
          forgetBiometry('Touch ID e Face ID não estão habilitados. Utilize sua senha de acesso.');
        } else {
          const { nickname, accountPJ } = account;
          void tellRefusal(
            error,
            password.current,
            modeOf(account) === 'PJ' ? { nickname, enterpriseKey: accountPJ.enterpriseKey } : undefined,
          );
        }
      },
    );

  async function enterWithBiometry() {
    const outcome = await BiometryManager.authenticate(account);
    if (outcome === '-3') return;
    const credential = outcome === true && (await BiometryManager.readCredential(account));
    if (credential) return enter(keepSecret(credential), 'Biometria');
    if (outcome === true) forgetBiometry('Biometria não pode ser recuperada, digite a senha de 8 digitos.');
    else setBiometric(false);
  }

  function forgetBiometry(message: string) {
    void BiometryManager.clearBiometryForAccount(account);
    kit().KovAlert.alert(message, 'ERROR', undefined, () => setBiometric(false));
  }

  return { isBiometric, usePassword: () => setBiometric(false), password, enter, enterWithBiometry };
}
