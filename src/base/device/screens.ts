import { screens } from '@/core/bundles';

export const deviceScreens = screens({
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
});
