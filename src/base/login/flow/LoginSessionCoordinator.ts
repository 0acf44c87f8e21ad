import type { AccountRecord } from '@/core/accounts';

/** The account that is selected at the login, for screens that continue from there. */
export const LoginSessionCoordinator = {
  selectedAccount: undefined as AccountRecord | undefined,
};
