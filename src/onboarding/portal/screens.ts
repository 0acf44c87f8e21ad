import { screens } from '@/core/bundles';

export const portalScreens = screens({
  PortalIdentificationScreen: () => import('./PortalIdentificationScreen'),
  PortalTaskListScreen: () => import('./PortalTaskListScreen'),
  PortalSmsConfirmationScreen: () => import('./PortalSmsConfirmationScreen'),
  PortalRegistrationScreen: () => import('./PortalRegistrationScreen'),
  PortalConclusionScreen: () => import('./PortalConclusionScreen'),
});

/** The base bundle has another screen of this name. */
export const portalEnding = screens({ Final: () => import('./Final') });
