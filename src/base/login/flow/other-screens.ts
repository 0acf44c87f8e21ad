import { type AccountRecord, modeOf } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import type { Ending } from './ending';

// Where the login leads. Help with passwords belongs to the security area.

export const CHANGE_ACCESS_PASSWORD = 'CHANGE_ACCESS_PASSWORD';
export const CHANGE_TRANSACTIONAL_PASSWORD = 'CHANGE_TRANSACTIONAL_PASSWORD';
export const BLOCK_ACCESS_PASSWORD = 'BLOCK_ACCESS_PASSWORD';

export const openScreen = (screen: string, params?: object) => KovNavigation.navigation?.navigate(screen, params);

/** Closes all that lies above the login's own stack, which begins anew on this screen. */
export function beginAt(screen: string, params?: object) {
  KovBundleNavigation.goBackToLoginBundle();
  KovNavigation.reset(0, [{ name: screen, params }]);
}

export const openNewAccount = (ending?: Ending) =>
  openScreen('NewAccount', ending?.safeMode ? { ...ending, accountTypesToShow: ['pf'] } : ending);

/** Customers abroad get a new password in the bank of their own, which has to know who they are. */
export const openPasswordAbroad = (textoClienteInternacional?: string, codigoCliente?: AccountRecord['mci']) =>
  KovBundleNavigation.openBundle(BUNDLES.EXTERIOR, 'EsqueciMinhaSenha', {
    esqueciMinhaSenhaVindoLogin: { textoClienteInternacional, codigoCliente },
  });

/** For a stored account whose password is forgotten: where to go, and with what. */
export function forgottenPassword(account: AccountRecord): [screen: string, params: object] {
  if (modeOf(account) !== 'PJ') return ['ForgotPassword', { account }];
  const { nickname, accountPJ } = account;
  return ['PasswordRecover', { nickname, enterpriseKey: accountPJ.enterpriseKey, type: CHANGE_ACCESS_PASSWORD }];
}
