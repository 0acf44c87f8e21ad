export { getDeviceStatusAlertBoxTemplate } from './device/status/getDeviceStatusAlertBoxTemplate';
export { HomeBalance } from './home/balance/HomeBalance';
export {
  type CentralItem,
  PaymentCentralHomeController,
  recordOfCentralItem,
} from './home/payment-central/PaymentCentralHomeController';
export { HomeSheet } from './home/screen/HomeSheet';
export { handleSafeModeError, LogoutService } from './login';
export { productsData, switchToCompanyOpening } from './menu/services/products';
export { optimizeMenuForSearch } from './menu/tree/keys';
export type { KeyedMenuItem } from './menu/tree/MenuItem';
export { executionCount, useTopTransactions } from './menu/tree/usage';
export { mayNotify } from './messages/settings/mayNotify';
export { executeGetPhoneNumbers } from './passwords/operations';
export { goToHomeBottomTab } from './tabs/goToHomeBottomTab';
export { tabBarIndexes } from './tabs/indexes';
