// What the other tabs and areas use of the home.

export { type OperationParams, ReactNavigationController } from '@/base/operations/ReactNavigationController';
export { HomeBalance } from './balance/HomeBalance';
export { type InsuranceBenefit, openInsuranceBenefitSheet, showNoRedemption, trackMyBenefitsClick } from './insurance/benefits';
export { nextScreen } from './notification-plans';
export { type CentralData, type CentralItem, PaymentCentralHomeController } from './payment-central/PaymentCentralHomeController';
export { updateClientProfileInfo } from './profile-info';
