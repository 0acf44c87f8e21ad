import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';

/**
 * Stores a choice of the customer. If the phone can't store it (`store` rejects or resolves to false), the customer is told and
 * `undo` is called. Otherwise the choice would seem to work until the next start.
 */
export async function keepChoice(
  store: () => Promise<unknown>,
  undo?: () => unknown,
  advice = 'Tente de novo.',
): Promise<boolean> {
  if ((await store().catch(() => false)) !== false) return true;
  undo?.();
  showToast({ message: `Seu celular não guardou a escolha. ${advice}` });
  return false;
}

/** Stores a preference of the account in use, like `keepChoice`. Also false if the customer has logged out in the meantime. */
export async function keepPreference(name: string, value: unknown, advice?: string): Promise<boolean> {
  const { account } = KovUser;
  if (!account) return false;
  const before = account.preferences?.[name];
  const isKept = await keepChoice(
    // An account that isn't stored on the phone keeps the choice until the logout.
    async () => (await accounts.setPreferenceForAccount(account, name, value)) || !accounts.getSavedAccount(account),
    () => accounts.setPreferenceForAccount(account, name, before),
    advice,
  );
  return isKept && KovUser.account?.idAccount === account.idAccount;
}
