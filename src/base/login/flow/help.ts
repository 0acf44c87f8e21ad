import { type AccountRecord, modeOf } from '@/core/accounts';
import { DynamicRoutes } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import type { Ending } from './ending';

// The ways out for who can't log in. The screens behind them belong to the security area.

export const CHANGE_ACCESS_PASSWORD = 'CHANGE_ACCESS_PASSWORD';
export const CHANGE_TRANSACTIONAL_PASSWORD = 'CHANGE_TRANSACTIONAL_PASSWORD';
export const BLOCK_ACCESS_PASSWORD = 'BLOCK_ACCESS_PASSWORD';

/** Areas ship apart: nothing is offered that leads to a screen which isn't here. */
export const hasScreen = (screen: string) => Object.hasOwn(DynamicRoutes.routes, screen);

export const openScreen = (screen: string, params?: object) => KovNavigation.navigation?.navigate(screen, params);

export const openNewAccount = (ending?: Ending) =>
  openScreen('NewAccount', ending?.safeMode ? { ...ending, accountTypesToShow: ['pf'] } : ending);

/** For a stored account whose password is forgotten: where to go, and with what. */
export function forgottenPassword({ nickname, ...account }: AccountRecord): [screen: string, params: object] {
  const { enterpriseKey } = account.accountPJ;
  return enterpriseKey && modeOf(account) === 'PJ'
    ? ['PasswordRecover', { nickname, enterpriseKey, type: CHANGE_ACCESS_PASSWORD }]
    : ['ForgotPassword', { account }];
}
