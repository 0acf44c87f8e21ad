import { screens } from '@/core/bundles';

export const transferScreens = screens({
  TransferCentralScreen: () => import('./centre/TransferCentralScreen'),
  VoiceTransferScreen: () => import('./entries/VoiceTransferScreen'),
  TransferSettingValue: () => import('./value/TransferSettingValue'),
  RepeatTransferOptions: () => import('./value/RepeatTransferOptions'),
  TransferConfirmation: () => import('./TransferConfirmation'),
  TransferResult: () => import('./TransferResult'),
});
