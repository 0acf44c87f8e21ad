export { AuthorizedBundleNavigation } from './AuthorizedBundleNavigation';
export { passGate } from './gate';
export { openNativeRelease, openWanted } from './release';
export { askStatus, isUserQuarantined, loadStatus, requestQuarantineDays, settleStatus } from './status';
