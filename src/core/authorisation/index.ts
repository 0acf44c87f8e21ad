export { AuthorizedBundleNavigation } from './AuthorizedBundleNavigation';
export { passGate } from './gate';
export { isUserQuarantined, requestQuarantineDays } from './status';
