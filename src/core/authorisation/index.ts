export { AuthorizedBundleNavigation } from './AuthorizedBundleNavigation';
export { passGate } from './gate';
