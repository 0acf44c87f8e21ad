export { FeatureFlag } from '@/core/flags';
export { inPilot, isMobile35Pilot, PILOT_APP_CONSTANTS, PilotUser } from './pilots';
export { portalDomain } from './portal';
