import { screensFor } from '@/core/bundles';

const reversePushAnswer = () => import('./reverse-push/ReversePushAnswer');

export const deviceScreens = screensFor('everybody', {
  EmergencyReleaseChoiceScreen: () => import('./release/EmergencyReleaseChoiceScreen'),
  AtmOrientationsScreen: () => import('./release/AtmOrientationsScreen'),
  ComputerRelease: () => import('./release/ComputerRelease'),
  DeviceReleaseAddress: () => import('./release/DeviceReleaseAddressScreen'),
  PhoneRelease: () => import('./release/PhoneRelease'),
  PhoneRegistration: () => import('./release/PhoneRegistration'),
  HighRisk: () => import('./release/HighRisk'),
  DeviceReleased: () => import('./release/DeviceReleased'),
  DeviceStatus: () => import('./status/DeviceStatus'),
  DeviceBlock: () => import('./status/DeviceBlock'),
  PasswordCentralAccess: () => import('./password-access/PasswordCentralAccessScreen'),
  StoredAccounts: () => import('./accounts/StoredAccounts'),
  ReversePushQuestion: () => import('./reverse-push/ReversePushQuestionScreen'),
  ReversePushQuestionPJ: () => import('./reverse-push/ReversePushQuestionPJScreen'),
  ReversePushAuthorization: reversePushAnswer,
  ReversePushUnauthorization: reversePushAnswer,
  ReversePushAuthorizationPJ: reversePushAnswer,
  ReversePushUnauthorizationPJ: reversePushAnswer,
});
