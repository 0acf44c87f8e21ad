import { screensFor } from '@/core/bundles';

export const portalScreens = screensFor('everybody', {
  PortalIdentificationScreen: () => import('./PortalIdentificationScreen'),
  PortalTaskListScreen: () => import('./PortalTaskListScreen'),
  PortalSmsConfirmationScreen: () => import('./PortalSmsConfirmationScreen'),
  PortalRegistrationScreen: () => import('./PortalRegistrationScreen'),
  PortalConclusionScreen: () => import('./PortalConclusionScreen'),
});

/** Separate, because the base bundle has a different screen with this name. */
export const portalEnding = screensFor('everybody', { Final: () => import('./Final') });
