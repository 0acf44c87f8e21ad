import { screens } from '@/core/bundles';

/** The bundle is one module, as names like "Home" and "Menu" count only inside. */
export const abroadModules = {
  AccountsAbroad: screens({
    Home: () => import('./home/Home'),
  }),
};
