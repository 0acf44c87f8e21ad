import { useEffect, useRef, useState } from 'react';
import { type AccountRecord, dropBiometry } from '@/core/accounts';
import { CONNECTION_ERROR_MESSAGE, KovError } from '@/core/errors';
import { kit } from '@/core/ports';
import { keepSecret, takeSecret } from '@/core/user';
import type { SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { hasBiometry } from '../biometry/hasBiometry';
import { credentialsOf } from '../flow/credentials';
import type { Ending } from '../flow/ending';
import type { Method } from '../flow/sign-in';
import { tellRefusal } from '../flow/tellRefusal';
import { takesPress } from './takesPress';

// The login screen appears before this code has loaded, which happens while the customer types the password.
const loaded = <T>(code: Promise<T>) =>
  code.catch(() => {
    throw new KovError(CONNECTION_ERROR_MESSAGE);
  });
const loadFlow = () => loaded(import('../flow/sign-in'));
const loadBiometry = async () => (await loaded(import('../biometry/BiometryManager'))).BiometryManager;

const REFUSED_CREDENTIAL = 'Verifique se sua senha está correta.';

/** Logs in to a stored account, by fingerprint, face or password. */
export function useLogin(account: AccountRecord, ending?: Ending) {
  const [isBiometric, setBiometric] = useState(() => hasBiometry(account));
  const password = useRef<SecretFieldHandle>(null);
  /** Some phones only release the credential when the customer has already pressed again, or logged in with the password. */
  const awaited = useRef<object>(undefined);
  useEffect(
    () => () => {
      awaited.current = undefined;
    },
    [],
  );

  const enter = (secret: string) => (takesPress() ? enterWith(secret) : takeSecret(secret));

  const enterWith = (secret: string, method?: Method) =>
    run(
      () => onlyFor(secret, signInWith(secret, method)),
      (error) => {
        if (method === 'Biometria' && error.message.includes(REFUSED_CREDENTIAL)) {
          forgetBiometry('Touch ID e Face ID não estão habilitados. Utilize sua senha de acesso.');
        } else {
          void tellRefusal(error, password.current, credentialsOf(account), account.nickname);
        }
      },
    );

  async function signInWith(secret: string, method?: Method) {
    const { signIn } = await loadFlow();
    await signIn(credentialsOf(account), secret, ending, method);
  }

  async function enterWithBiometry() {
    if (!takesPress()) return;
    const press = {};
    awaited.current = press;
    const BiometryManager = await loadBiometry();
    const outcome = await BiometryManager.authenticate(account);
    const credential = outcome === true && (await BiometryManager.readCredential(account));
    if (outcome === false || awaited.current !== press) return;
    if (credential) return enterWith(keepSecret(credential), 'Biometria');
    if (outcome === true) forgetBiometry('Biometria não pode ser recuperada, digite a senha de 8 dígitos.');
    else setBiometric(false);
  }

  function forgetBiometry(message: string) {
    void dropBiometry(account);
    kit().KovAlert.alert(message, 'ERROR', undefined, () => setBiometric(false));
  }

  function typePassword() {
    awaited.current = undefined;
    setBiometric(false);
  }

  return { isBiometric, usePassword: typePassword, password, enter, enterWithBiometry };
}
