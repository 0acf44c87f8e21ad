import { scopedStore } from '@/core/state';

/**
 * Whether what waited in the shell is being looked up and opened. It stands apart so that the login can ask without
 * loading what operations need, and it ends with the session: an opening that is never answered must not bar the next login.
 */
export const checking = scopedStore('session', () => ({ isCheckingOperation: false }));
