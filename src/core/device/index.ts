export { KovRNUtils as KovUtils } from '@/core/shell';
export { AccessibilityUtil } from './AccessibilityUtil';
export { DeviceRiskSettings, DeviceRiskSettings as VskDeviceRisk, deviceStatus } from './DeviceRiskSettings';
export { followReturns } from './followReturns';
export { DeviceFrame, KovDeviceInfo } from './KovDeviceInfo';
export { wantsLessMotion } from './motion';
export { PhoneLocation } from './PhoneLocation';
export { getDeviceDimensions, IS_ANDROID, IS_IOS, PlatformUtil } from './platform';
