// For use by other areas. Screens are opened by name.

export { DeviceUtils } from '@/core/device/DeviceUtils';
export { DeviceLocationInfo } from './DeviceLocationInfo';
export { findLinkedEquipment as LinkedEquipmentRequest } from './operations';
export { DeviceSecurityStatus } from './status/DeviceSecurityStatus';
export { getDeviceStatusAlertBoxTemplate } from './status/getDeviceStatusAlertBoxTemplate';
export { QuarantineService } from './status/quarantine';
