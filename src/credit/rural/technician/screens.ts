import { screens } from '@/core/bundles';

export const technicianScreens = screens({
  TechnicalAssistantSearchScene: () => import('./TechnicalAssistantSearchScene'),
  AssistanceScene: () => import('./AssistanceScene'),
});
