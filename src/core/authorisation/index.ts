export { AuthorizedBundleNavigation } from './AuthorizedBundleNavigation';
export { passGate } from './gate';
export { requestQuarantineDays } from './status';
