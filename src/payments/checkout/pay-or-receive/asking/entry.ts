import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { canReceive, isCompany, type Receiver } from './accounts';

/** Before the login the account comes first, unless there is only one. */
export function beginRequest(navigation: Navigation) {
  if (KovUser.isUserLoggedIn()) return navigation.push('PayOrReceiveReceiving');
  const availableAccounts = accounts.getAllAccounts();
  const [only, another] = availableAccounts.filter(canReceive);
  if (only && !another) navigation.push('PayOrReceiveReceiving', { selectedAccount: only, logged: false });
  else navigation.push('PayOrReceiveSelectAccount', { availableAccounts });
}

/** The login, above the screen that needs it and back to it. Gives what the home would have got; nothing when it was left. */
export const logInHere = (navigation: Navigation, { account, numbers }: Partial<Receiver>) =>
  new Promise<object | undefined>((resolve) =>
    navigation.push('LoginModal', {
      navigationHeaderTitle: 'Acesse sua conta',
      showAccountType: ['pf', 'pj'],
      selectedAccount: account,
      ...(account &&
        numbers &&
        isCompany(account) && { automaticLogin: true, branch: numbers.branch, number: numbers.number, holder: numbers.holder }),
      navigateToHome: false,
      onLoginSuccess: resolve,
      onDismiss: () => resolve(undefined),
    }),
  );
