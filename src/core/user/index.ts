export type { DeviceStatus } from '@/core/records';
export { addUpdateCurrentClientObserver, emptyOnCustomerChange } from './customer-change';
export { KovSessionController } from './KovSessionController';
export { customerKey, customerNumber, enterSafeMode, KovUser, leaveSafeMode } from './KovUser';
export { currentLogin, type Login, onLoginEnd } from './login';
export { onNewDay } from './onNewDay';
export { HeldSecret, holdSecret, keepSecret, readSecret, revealHeld, takeSecret } from './secrets';
