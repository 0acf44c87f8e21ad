// For use by other tabs and areas.

export { type OperationParams, ReactNavigationController } from '@/base/operations/ReactNavigationController';
export { HomeBalance } from './balance/HomeBalance';
export { nextScreen } from './notification-plans';
export { updateClientProfileInfo } from './profile-info';
