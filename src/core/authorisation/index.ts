export { AuthorizedBundleNavigation } from './AuthorizedBundleNavigation';
export { passGate } from './gate';
export { askStatus, isUserQuarantined, requestQuarantineDays, settleStatus } from './status';
