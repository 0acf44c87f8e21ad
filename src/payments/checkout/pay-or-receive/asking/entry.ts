import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { formatTargetAccount } from '@/core/navigation/pendingOperation';
import { KovUser } from '@/core/user';
import { canReceive, isCompany, type Receiver } from './accounts';

/** Without a login, the customer first chooses the account if there are several. */
export function beginRequest(navigation: Navigation) {
  if (KovUser.isUserLoggedIn()) return navigation.push('PayOrReceiveReceiving');
  const availableAccounts = accounts.getAllAccounts();
  const [only, another] = availableAccounts.filter(canReceive);
  if (only && !another) navigation.push('PayOrReceiveReceiving', { selectedAccount: only, logged: false });
  else navigation.push('PayOrReceiveSelectAccount', { availableAccounts });
}

/** The requests are only visible after a login. */
export async function openRequests(navigation: Navigation, account?: AccountRecord) {
  if (KovUser.isUserLoggedIn() || (await logInHere(navigation, { account }))) navigation.push('PayOrReceiveRequests');
}

/** Opens the login above the current screen. Resolves to the home's parameters, or to undefined if it was closed. */
export const logInHere = (navigation: Navigation, { account, numbers }: Partial<Receiver>) =>
  new Promise<object | undefined>((resolve) =>
    navigation.push('LoginModal', {
      navigationHeaderTitle: 'Acesse sua conta',
      showAccountType: ['pf', 'pj'],
      selectedAccount: account,
      ...(account && numbers && isCompany(account) && { automaticLogin: true, ...formatTargetAccount(numbers) }),
      navigateToHome: false,
      onLoginSuccess: resolve,
      onDismiss: () => resolve(undefined),
    }),
  );
