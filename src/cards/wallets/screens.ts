import { screens } from '@/core/bundles';

export const walletScreens = screens({
  DigitalWallet: () => import('./DigitalWallet'),
  RegisteredDevices: () => import('./DigitalWallet'),
  GooglePayDetails: () => import('./GooglePayDetails'),
  EditFlowGooglePay: () => import('./GooglePayDetails'),
});
