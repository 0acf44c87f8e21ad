import { screens } from '@/core/bundles';

/** Screens that belong to no other area, opened from menu and login. */
export const menuScreens = screens({
  ContainerAppsScreen: () => import('./services/ContainerAppsScreen'),
  ServicesAndProductsScreen: () => import('./services/ServicesAndProductsScreen'),
  CustomerServiceListScreen: () => import('./services/CustomerServiceListScreen'),
  RegistrationMenuScreen: () => import('./services/RegistrationMenuScreen'),
  ChannelChoice: () => import('./services/ChannelChoice'),
  Phones: () => import('./services/Phones'),
});
