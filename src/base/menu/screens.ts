/*
 * Ties screen names to their modules. Each `import()` sits in a function, so a module loads only
 * when its function is called. The names are used as plain text elsewhere, such as `Phones` in the
 * welcome banner, so rename them together.
 */
import { joinScreens, screensFor } from '@/core/bundles';

/** Screens that belong to no other area, opened from menu and login. */
export const menuScreens = joinScreens(
  screensFor('everybody', {
    ContainerAppsScreen: () => import('./services/ContainerAppsScreen'),
    ServicesAndProductsScreen: () => import('./services/ServicesAndProductsScreen'),
    CustomerServiceListScreen: () => import('./services/CustomerServiceListScreen'),
    ChannelChoice: () => import('./services/ChannelChoice'),
    Phones: () => import('./services/Phones'),
    ScamHelp: () => import('./services/ScamHelp'),
  }),
  screensFor(['person', 'in Brazil'], { RegistrationMenuScreen: () => import('./services/RegistrationMenuScreen') }),
);
