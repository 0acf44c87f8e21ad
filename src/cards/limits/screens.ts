import { screens } from '@/core/bundles';

export const limitScreens = screens({
  CustomLimitScreen: () => import('./CustomLimitScreen'),
  CardLimitDefinition: () => import('./CardLimitDefinition'),
  CardLimitNCList: () => import('./CardLimitNCList'),
  AdditionalLimit: () => import('./AdditionalLimit'),
  CustomLimitFeedback: () => import('./CustomLimitFeedback'),
});
