import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation, NavigationRecord } from '@/core/navigation';
import { withCheckDigit } from '@/core/text';
import { KovUser } from '@/core/user';
import { continueNavigationAfterLogin } from './afterLogin';
import { ErrorMessages, formOf, getAudiences, hasEntries, identifying, isTargetAccount, isTargetAudience } from './audience';

/** Makes sure that the right customer is logged in before something opens. */
export const LoginEntryResolver = {
  ErrorMessages,

  /** Resolves when the navigation may go on. If it rejects, the message is one of `ErrorMessages`. */
  performLogin(record: NavigationRecord, navigation: Navigation): Promise<true> {
    if (KovUser.isUserLoggedIn()) return checkLoggedUser(record);
    const { audiences, targetAccount } = record;
    const stored = accounts.getAllAccounts();
    const first = stored.find((account) => isTargetAudience(audiences, account));
    const isHere = first && stored.some((account) => isTargetAccount(targetAccount, account));
    const loggedIn = isHere ? logInWithStored(first, record, navigation) : logInWithNew(record, navigation);
    // The customer may have logged in with a different account than the wanted one.
    return loggedIn.then(() => checkLoggedUser({ ...record, audiences: getAudiences(record) }));
  },
};

function checkLoggedUser({ audiences, targetAccount }: NavigationRecord): Promise<true> {
  const { account } = KovUser;
  if (!account || !isTargetAudience(audiences, account)) return failed('USER_LOGGED_INCOMPATIBLE_AUDIENCE');
  if (!isTargetAccount(targetAccount, account)) return failed('USER_LOGGED_INCOMPATIBLE_ACCOUNT');
  return Promise.resolve(true);
}

const failed = (reason: keyof typeof ErrorMessages) => Promise.reject(new Error(ErrorMessages[reason]));

interface LoginCallbacks {
  onLoginSuccess(): void;
  onDismiss(): void;
}

/** Turns the callbacks that the login screen expects into a promise. */
const loginThrough = (show: (callbacks: LoginCallbacks) => void) =>
  new Promise<true>((resolve, reject) =>
    show({
      onLoginSuccess: () => continueNavigationAfterLogin(true, resolve, reject),
      onDismiss: () => reject(new Error(ErrorMessages.CANCELED)),
    }),
  );

function logInWithNew(record: NavigationRecord, navigation: Navigation): Promise<true> {
  const { targetAccount } = record;
  const { number, ...target } = identifying(targetAccount);
  return loginThrough((callbacks) =>
    // `push`, because another copy of this screen may already be open below.
    navigation.push('NewAccount', {
      ...callbacks,
      presentModal: true,
      accountTypesToShow: getAudiences(record),
      navigateToHome: true,
      formParameters: { ...target, branch: withCheckDigit(target.branch), account: withCheckDigit(number) },
      editingDisabled: hasEntries(targetAccount),
    }),
  );
}

function logInWithStored(account: AccountRecord, record: NavigationRecord, navigation: Navigation): Promise<true> {
  const { targetAccount, params } = record;
  const isForOne = hasEntries(targetAccount);
  return loginThrough((callbacks) =>
    navigation.push('LoginModal', {
      ...callbacks,
      modalWithNavigation: true,
      showNavigationHeader: true,
      useNavigationProps: true,
      navigationHeaderTitle: 'Acesse sua conta',
      // Hides all other accounts, since only this one will do.
      loginMode: isForOne ? 'loginWithAccountMode' : undefined,
      navigateToHome: true,
      shouldExecutePendingOperation: false,
      showAccountType: getAudiences(record),
      isModalInStack: true,
      isModalReact: true, // the login screen's name for the same option
      openHomeInLazyMode: params?.requestParams?.openHomeInLazyMode,
      ...(isForOne ? identifying(targetAccount) : formOf(account)),
    }),
  );
}
