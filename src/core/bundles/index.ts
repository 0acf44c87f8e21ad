export { BundleManager } from './BundleManager';
export { DynamicRoutes } from './DynamicRoutes';
export { environment, isDeveloperBuild, isProductionNow } from './environment';
export { KovApplicationContext } from './KovApplicationContext';
export { KovBundleNavigation } from './KovBundleNavigation';
export { areBundlesAsked, askBundles, findBusinessOwner } from './localBundles';
export { BASE_BUNDLE, BUNDLES } from './names';
export { openOwner } from './openOwner';
export { afterRules, navigationInterceptor, type OnStop, tellRefusal, type WantedScreen } from './pilotRules';
export { type Bundle, bundleRoutes, findBundle, knownBundles, moduleOfScreen, type RoutesRecord } from './registry';
export { audiencesOf, firstMissing, missingNeed, needsOf } from './rights';
export { findBundleOfScreen, hasScreen, isBundleBusiness, isOnPhone, reportMissingScreen } from './routes';
export {
  closeBundles,
  frontBundle,
  onFrontChange,
  type RunningBundle,
  type RunningModule,
  runBundle,
  runningBundles,
  useRunningBundles,
} from './running';
export { type Joined, joinScreens, type Scene, type Scenes, screensFor } from './scenes';
export { clientText } from './start';
export { loadAppVersion, VersionDataSource, VersionUtil } from './versions';
