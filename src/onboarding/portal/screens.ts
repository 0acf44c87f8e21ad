import { screens } from '@/core/bundles';

export const portalScreens = screens({
  PortalIdentificationScreen: () => import('./PortalIdentificationScreen'),
  PortalTaskListScreen: () => import('./PortalTaskListScreen'),
  PortalSmsConfirmationScreen: () => import('./PortalSmsConfirmationScreen'),
  PortalRegistrationScreen: () => import('./PortalRegistrationScreen'),
  PortalConclusionScreen: () => import('./PortalConclusionScreen'),
});

/** Separate, because the base bundle has a different screen with this name. */
export const portalEnding = screens({ Final: () => import('./Final') });
