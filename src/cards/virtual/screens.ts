import { screens } from '@/core/bundles';

export const virtualCardScreens = screens({
  VirtualCardsScreen: () => import('./VirtualCardsScreen'),
  'AppKov.VirtualCards': () => import('./VirtualCardsScreen'),
  DetailVirtualCardV2: () => import('./VirtualCardDetail'),
  VirtualCardCreation: () => import('./VirtualCardCreation'),
  CreateVirtualCard: () => import('./VirtualCardCreation'),
  EditVirtualCard: () => import('./EditVirtualCard'),
});
