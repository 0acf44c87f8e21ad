/*
 * Registers two screens, each imported only when its loader is called.
 */
import { screensFor } from '@/core/bundles';

export const technicianScreens = screensFor(['person', 'account in reais', 'adult'], {
  TechnicalAssistantSearchScene: () => import('./TechnicalAssistantSearchScene'),
  AssistanceScene: () => import('./AssistanceScene'),
});
