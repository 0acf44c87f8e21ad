import { screens } from '@/core/bundles';

/** The login's screens beside the first one. */
export const loginScreens = screens({
  NewAccount: () => import('./NewAccount'),
});
