export { navigationInterceptor } from '@/core/bundles';
export {
  AudienceTypes,
  type Given,
  type Navigate,
  type Navigation,
  type NavigationRecord,
  NavigationTypes,
  type OpenedWith,
  type ParamsOf,
  type Route,
  routeTo,
  type ScreenFor,
  type ScreenName,
  type ScreenProps,
  screenRecord,
  type TargetAccount,
  unchecked,
} from '@/core/records';
export { BundleStage } from './BundleStage';
export { canGoBack, NavigationBackHandler, pressBack } from './backKey';
export { KovNavigation } from './KovNavigation';
export { KovNavigationManager } from './KovNavigationManager';
export { isAction, KovRenderer } from './KovRenderer';
export { getNavObjectFromParams, type PendingNavigation, PONavigationType } from './pendingOperation';
export { ScreenNet } from './ScreenNet';
