import { type AccountRecord, modeOf } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { type Given, KovNavigation, routeTo, type ScreenName } from '@/core/navigation';
import type { LoginEnding } from './ending';

// Screens that the login opens. Those for forgotten passwords belong to the security area.

export const CHANGE_ACCESS_PASSWORD = 'CHANGE_ACCESS_PASSWORD';
export const CHANGE_TRANSACTIONAL_PASSWORD = 'CHANGE_TRANSACTIONAL_PASSWORD';
export const BLOCK_ACCESS_PASSWORD = 'BLOCK_ACCESS_PASSWORD';

export const openScreen = <Name extends ScreenName>(screen: Name, ...params: Given<Name>) =>
  KovNavigation.navigation?.navigate(screen, ...params);

/** Closes everything above the login's stack, which restarts at this screen. */
export function beginAt<Name extends ScreenName>(screen: Name, ...params: Given<Name>) {
  KovBundleNavigation.goBackToLoginBundle();
  KovNavigation.reset(0, [routeTo(screen, ...params)]);
}

export const openNewAccount = (ending?: LoginEnding) =>
  openScreen('NewAccount', ending?.safeMode ? { ...ending, accountTypesToShow: ['pf'] } : ending);

/** Customers abroad change their password in their own bank, which needs to know who they are. */
export const openPasswordAbroad = (textoClienteInternacional?: string, codigoCliente?: AccountRecord['mci']) =>
  KovBundleNavigation.openBundle(BUNDLES.EXTERIOR, 'EsqueciMinhaSenha', {
    esqueciMinhaSenhaVindoLogin: { textoClienteInternacional, codigoCliente },
  });

/** The screen for a forgotten password, with its parameters. */
export function openForgottenPassword(account: AccountRecord) {
  if (modeOf(account) !== 'PJ') return openScreen('ForgotPassword', { account });
  const { nickname, accountPJ } = account;
  openScreen('PasswordRecover', { nickname, enterpriseKey: accountPJ.enterpriseKey, type: CHANGE_ACCESS_PASSWORD });
}
