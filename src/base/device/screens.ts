import { joinScreens, screensFor } from '@/core/bundles';

const reversePushAnswer = () => import('./reverse-push/ReversePushAnswer');

export const deviceScreens = joinScreens(
  screensFor('everybody', {
    PasswordCentralAccess: () => import('./password-access/PasswordCentralAccessScreen'),
    StoredAccounts: () => import('./accounts/StoredAccounts'),
  }),
  screensFor(['customer'], {
    EmergencyReleaseChoiceScreen: () => import('./release/EmergencyReleaseChoiceScreen'),
    AtmOrientationsScreen: () => import('./release/AtmOrientationsScreen'),
    ComputerRelease: () => import('./release/ComputerRelease'),
    DeviceReleaseAddress: () => import('./release/DeviceReleaseAddressScreen'),
    PhoneRelease: () => import('./release/PhoneRelease'),
    PhoneRegistration: () => import('./release/PhoneRegistration'),
    HighRisk: () => import('./release/HighRisk'),
    DeviceReleased: () => import('./release/DeviceReleased'),
    ReversePushQuestion: () => import('./reverse-push/ReversePushQuestionScreen'),
    ReversePushQuestionPJ: () => import('./reverse-push/ReversePushQuestionPJScreen'),
    ReversePushAuthorization: reversePushAnswer,
    ReversePushUnauthorization: reversePushAnswer,
    ReversePushAuthorizationPJ: reversePushAnswer,
    ReversePushUnauthorizationPJ: reversePushAnswer,
  }),
  // Only payments in reais depend on this release. Customers abroad release their phones in another way.
  screensFor(['account in reais'], {
    DeviceStatus: () => import('./status/DeviceStatus'),
    DeviceBlock: () => import('./status/DeviceBlock'),
  }),
);
