/**
 * Loads the broker module only when it's called.
 */
export const loadClient = () => import('./broker');
