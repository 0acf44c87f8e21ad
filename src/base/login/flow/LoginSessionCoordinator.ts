import type { AccountRecord } from '@/core/accounts';

/** Lets other screens go on from the account that the login shows: help with a password, the password central. */
export const LoginSessionCoordinator = {
  selectedAccount: undefined as AccountRecord | undefined,
};
