export { addUpdateCurrentClientObserver, emptyOnCustomerChange } from './customer-change';
export { KovSessionController } from './KovSessionController';
export { customerKey, type DeviceStatus, KovUser } from './KovUser';
export { keepSecret, readSecret, takeSecret } from './secrets';
