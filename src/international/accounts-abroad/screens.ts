import { joinScreens, screens } from '@/core/bundles';
import { cardAbroadScreens } from './cards/screens';
import { transferScreens } from './transfers/screens';

/** The bundle is one module, as names like "Home" and "Menu" count only inside. */
export const abroadModules = {
  AccountsAbroad: joinScreens(
    screens({
      Home: () => import('./home/Home'),
    }),
    transferScreens,
    cardAbroadScreens,
  ),
};
