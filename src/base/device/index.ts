// What other areas use of the device. Its screens are opened by their names.

export { DeviceUtils } from '@/core/device/DeviceUtils';
export { DeviceLocationInfo } from './DeviceLocationInfo';
export { findLinkedEquipment as LinkedEquipmentRequest } from './operations';
export { DeviceSecurityStatus } from './status/DeviceSecurityStatus';
export { getDeviceStatusAlertBoxTemplate } from './status/getDeviceStatusAlertBoxTemplate';
export { isUserQuarantined, QuarantineService } from './status/quarantine';
