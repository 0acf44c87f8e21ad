/*
 * Maps route names to wallet screens that load on demand; several names share a screen, so
 * changing it affects them all.
 */
import { screensFor } from '@/core/bundles';

export const walletScreens = screensFor(['in Brazil'], {
  DigitalWallet: () => import('./DigitalWallet'),
  Wallet: () => import('./DigitalWallet'),
  RegisteredDevices: () => import('./DigitalWallet'),
  GooglePayDetails: () => import('./GooglePayDetails'),
  EditFlowGooglePay: () => import('./GooglePayDetails'),
});
