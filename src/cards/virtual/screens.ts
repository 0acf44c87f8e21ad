import { screensFor } from '@/core/bundles';

export const virtualCardScreens = screensFor(['in Brazil', 'adult'], {
  VirtualCardsScreen: () => import('./VirtualCardsScreen'),
  'AppKov.VirtualCards': () => import('./VirtualCardsScreen'),
  DetailVirtualCardV2: () => import('./VirtualCardDetail'),
  VirtualCardCreation: () => import('./VirtualCardCreation'),
  CreateVirtualCard: () => import('./VirtualCardCreation'),
  EditVirtualCard: () => import('./EditVirtualCard'),
});
