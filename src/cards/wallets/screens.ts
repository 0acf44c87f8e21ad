import { screens } from '@/core/bundles';

export const walletScreens = screens({
  DigitalWallet: () => import('./DigitalWallet'),
  Wallet: () => import('./DigitalWallet'),
  RegisteredDevices: () => import('./DigitalWallet'),
  GooglePayDetails: () => import('./GooglePayDetails'),
  EditFlowGooglePay: () => import('./GooglePayDetails'),
});
