export { getDeviceStatusAlertBoxTemplate } from './device/status/getDeviceStatusAlertBoxTemplate';
export { HomeBalance } from './home/balance/HomeBalance';
export {
  type CentralItem,
  PaymentCentralHomeController,
  recordOfCentralItem,
} from './home/payment-central/PaymentCentralHomeController';
export { handleSafeModeError, LogoutService } from './login';
export { productsData, switchToCompanyOpening } from './menu/services/products';
export { goToHomeBottomTab } from './tabs/goToHomeBottomTab';
