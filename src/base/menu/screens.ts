import { screens } from '@/core/bundles';

/** What the menu and the login lead to beside the areas. */
export const menuScreens = screens({
  ContainerAppsScreen: () => import('./services/ContainerAppsScreen'),
  ServicesAndProductsScreen: () => import('./services/ServicesAndProductsScreen'),
  CustomerServiceListScreen: () => import('./services/CustomerServiceListScreen'),
  RegistrationMenuScreen: () => import('./services/RegistrationMenuScreen'),
  ChannelChoice: () => import('./services/ChannelChoice'),
  Phones: () => import('./services/Phones'),
});
