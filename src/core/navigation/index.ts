export { navigationInterceptor } from '@/core/bundles';
export { BundleStage } from './BundleStage';
export { NavigationBackHandler, pressBack } from './backKey';
export { KovNavigation } from './KovNavigation';
export { KovNavigationManager } from './KovNavigationManager';
export { isAction, KovRenderer } from './KovRenderer';
export { navigate, open } from './open';
export { getNavObjectFromParams, type PendingNavigation, PONavigationType } from './pendingOperation';
export {
  AudienceTypes,
  type Navigate,
  type Navigation,
  type NavigationRecord,
  NavigationTypes,
  type TargetAccount,
} from './records';
export { ScreenNet } from './ScreenNet';
