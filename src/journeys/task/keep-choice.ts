import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';

/**
 * Stores what the customer has chosen. When the phone doesn't keep it (`store` fails or gives false) the customer is told,
 * and `undo` takes it out of memory too: else it would seem to hold until the next start.
 */
export async function keepChoice(store: () => Promise<unknown>, undo?: () => unknown): Promise<boolean> {
  if ((await store().catch(() => false)) !== false) return true;
  undo?.();
  showToast({ message: 'Seu celular não guardou a escolha. Tente de novo.' });
  return false;
}

/** The same for a preference of the account in use. False also when the customer has left meanwhile. */
export async function keepPreference(name: string, value: unknown): Promise<boolean> {
  const { account } = KovUser;
  if (!account) return false;
  const before = account.preferences?.[name];
  const isKept = await keepChoice(
    // An account that the phone doesn't store has the choice for this login.
    async () => (await accounts.setPreferenceForAccount(account, name, value)) || !accounts.getSavedAccount(account),
    () => accounts.setPreferenceForAccount(account, name, before),
  );
  return isKept && KovUser.account?.idAccount === account.idAccount;
}
