/*
 * Asks for the password, has the bank confirm it and then stores a biometric credential for the
 * account. The confirmation depends on the kind of customer: companies have a request of their
 * own, the others send a regular login. A failed check throws inside `run`, so the saving after it
 * isn't reached.
 */
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { askSecret } from '@/journeys/secret/askSecret';
import { onlyFor, reveal } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { sendCompanyPassword } from '../company/company';
import { credentialsOf } from '../flow/credentials';
import { kinds } from '../flow/kinds';
import { getLoginParameters } from '../flow/phone-side';
import { typeOf } from '../screen/account-types';
import { BiometryManager } from './BiometryManager';

export const NOT_ENABLED = 'Não foi possível habilitar agora. Você continua entrando com sua senha.';

export const LoginBiometryAutorizationModal = {
  /** Enables biometric login for a stored account. The customer has to enter the password. */
  async showForAccount(account: AccountRecord): Promise<'success' | 'fail'> {
    const way = BiometryManager.getBiometryTratment();
    const { password } = typeOf(account);
    // `errors` comes after the spread `password`, so this message for an empty entry replaces one
    // that the account type might bring.
    const secret = await askSecret({
      icon: 'fingerprint',
      title: `Autorizar ${BiometryManager.getBiometryLabel()}`,
      text: `Digite sua senha de 8 dígitos e passe a acessar o aplicativo utilizando apenas ${way}. Muito mais prático e seguro!`,
      length: 8,
      ...password,
      errors: { empty: `O campo ${password.label} é obrigatório.` },
    });
    // Without a secret, `run` isn't called and the result is "fail".
    const saved =
      secret &&
      (await run(async () => {
        // Must come before the saving, because `saveBiometry` may only follow a password that has
        // just been entered and because a wrong one must not enable anything.
        await onlyFor(secret, checkPassword(account, secret));
        if (await BiometryManager.saveBiometry(account)) return true;
        throw new KovError(NOT_ENABLED);
      }));
    return saved ? 'success' : 'fail';
  },
};

/** There is no other way to check a password than to log in with it. */
async function checkPassword(account: AccountRecord, secret: string) {
  const who = credentialsOf(account);
  if (who.mode === 'PJ') {
    const { login } = await sendCompanyPassword(who, secret);
    // An answer without this key doesn't prove the password, even though the request itself went
    // through.
    if (!login?.chavePJ) throw new KovError('Não foi possível confirmar sua senha. Tente de novo.');
    return;
  }
  const phone = await getLoginParameters(who, who.mode);
  const proof = { ...phone, senha: reveal(secret) };
  if (who.mode === 'NC') return renewWithoutAccount(account, await kinds.NC.send(who, proof));
  // The cast is needed because TypeScript can't link the sender picked by `who.mode` to the
  // matching type of `who`.
  await kinds[who.mode].send(who as never, proof);
}

/** For customers without an account, checking the password is a new login, which brings new pilots. */
async function renewWithoutAccount(account: AccountRecord, answer: Awaited<ReturnType<typeof kinds.NC.send>>) {
  const pilots = await kinds.NC.findPilots(answer, 'biometryPrompt');
  // If no pilots are found, the stored list stays as it is. The login events below are sent in
  // both cases.
  if (pilots) await accounts.updatePilotAppsList(pilots, account);
  const events = AnalyticsCentral.getInstance();
  events.sendFabricEvent('Log In PF x PJ', { Tipo: 'Não correntista' });
  events.sendFabricLoginEvent('Senha', true);
}
