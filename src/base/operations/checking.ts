import { scopedStore } from '@/core/state';

/**
 * Whether a pending operation is being opened. It is a file of its own, so that the login can check it without loading all
 * operations. It is reset with the session: an operation that hangs must not block the next login.
 */
export const checking = scopedStore('session', () => ({ isCheckingOperation: false }));
