// For use by the other features of Pix. Importing this must not load any screens.
export { APPLICATION_FLUX_TYPE, FLUX_NAVIGATION_PARAM_NAME, GO_BACK_DEFAULT_PATH } from './constants';
export { OwnKeyGate } from './OwnKeyGate';
export type { OwnKey } from './operations';
export { goToRegistrationFlux, offerRegistration, useKeyCounts, useOwnKeys } from './ownKeys';
export { useOtherAccount } from './queries';
