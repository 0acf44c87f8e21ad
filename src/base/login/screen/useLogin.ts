/*
 * Manages the ways into a stored account: a typed password or a credential released by biometry,
 * both of which end in enterWith and the flow it loads. The screen shows the password instead of
 * biometry as soon as isBiometric turns false. Since the biometric answer can arrive late, a
 * shared ref records which press is still awaited.
 */
import { useEffect, useRef, useState } from 'react';
import { type AccountRecord, dropBiometry } from '@/core/accounts';
import { keepSecret, takeSecret } from '@/core/user';
import type { SecretFieldHandle } from '@/journeys/secret/SecretField';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { hasBiometry } from '../biometry/hasBiometry';
import type { LoginEnding } from '../flow/ending';
import type { Method } from '../flow/sign-in';
import { takesPress } from './takesPress';

/** Logs in to a stored account, by fingerprint, face or password. */
export function useLogin(account: AccountRecord, ending?: LoginEnding) {
  const [isBiometric, setBiometric] = useState(() => hasBiometry(account));
  const password = useRef<SecretFieldHandle>(null);
  /** Some phones only release the credential when the customer has already pressed again, or logged in with the password. */
  const awaited = useRef<object>(undefined);
  useEffect(
    () => () => {
      // After the screen is gone, a late biometric answer no longer matches and can't start a
      // login.
      awaited.current = undefined;
    },
    [],
  );

  // A refused press still takes the secret, so that it doesn't stay kept without a login to use
  // it.
  const enter = (secret: string) => (takesPress() ? enterWith(secret) : takeSecret(secret));

  /** The code behind the button loads while the customer types the password, so that the screen appears earlier. */
  async function enterWith(secret: string, method?: Method) {
    KovLoaderIndicator.showLoaderFetchingData();
    const flow = await import('../flow/enterStored').catch((failure) => KovAlert.alert(failure, 'ERROR'));
    if (!flow) {
      takeSecret(secret);
      KovLoaderIndicator.hide();
      return;
    }
    const onUselessFinger = () => forgetBiometry('Touch ID e Face ID não estão habilitados. Utilize sua senha de acesso.');
    await flow.enterStored(account, secret, { ending, method, field: password.current, onUselessFinger });
  }

  async function enterWithBiometry() {
    if (!takesPress()) return;
    // A new object for each press, compared by identity. Another press, the choice of the password
    // or unmounting replaces it, and this attempt then ends without effect.
    const press = {};
    awaited.current = press;
    const { BiometryManager } = await import('../biometry/BiometryManager');
    const outcome = await BiometryManager.authenticate(account);
    // There are three outcomes: true goes on to read the credential, false ends silently, and
    // anything else falls back to the password.
    const credential = outcome === true && (await BiometryManager.readCredential(account));
    if (outcome === false || awaited.current !== press) return;
    if (credential) return enterWith(keepSecret(credential), 'Biometria');
    if (outcome === true) forgetBiometry('Biometria não pode ser recuperada, digite a senha de 8 dígitos.');
    else setBiometric(false);
  }

  function forgetBiometry(message: string) {
    void dropBiometry(account);
    // The password field appears once the customer has dealt with the message, not while it is
    // showing.
    KovAlert.alert(message, 'ERROR', undefined, () => setBiometric(false));
  }

  function typePassword() {
    awaited.current = undefined;
    setBiometric(false);
  }

  return { isBiometric, usePassword: typePassword, password, enter, enterWithBiometry };
}
