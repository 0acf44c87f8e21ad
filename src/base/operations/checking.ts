import { scopedStore } from '@/core/state';

interface Checking {
  /** Whether a pending operation is being opened. */
  isCheckingOperation: boolean;
  /** What has been opened, until the customer is back on the home. */
  opened?: { opr: string };
}

/**
 * It is a file of its own, so that the login can check it without loading all operations. It is reset with the session: an operation
 * that hangs must not block the next login.
 */
export const checking = scopedStore('session', (): Checking => ({ isCheckingOperation: false }));
