// What the other tabs and areas use of the home.

export { type OperationParams, ReactNavigationController } from '@/base/operations/ReactNavigationController';
export { HomeBalance } from './balance/HomeBalance';
export { nextScreen } from './notification-plans';
export { updateClientProfileInfo } from './profile-info';
