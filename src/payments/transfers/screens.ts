import { screensFor } from '@/core/bundles';

export const transferScreens = screensFor(['account in reais', 'adult', 'released phone'], {
  TransferCentralScreen: () => import('./centre/TransferCentralScreen'),
  VoiceTransferScreen: () => import('./entries/VoiceTransferScreen'),
  TransferSettingValue: () => import('./value/TransferSettingValue'),
  RepeatTransferOptions: () => import('./value/RepeatTransferOptions'),
  TransferConfirmation: () => import('./TransferConfirmation'),
  TransferResult: () => import('./TransferResult'),
});
