// What other areas use of the device. Its screens are opened by their names.

export { DeviceLocationInfo } from './DeviceLocationInfo';
export { DeviceUtils } from './DeviceUtils';
export { findLinkedEquipment as LinkedEquipmentRequest } from './operations';
export { PhoneReleasedMessage } from './sms-modal/PhoneReleasedMessage';
export { SmsDeviceAuthorizationModal } from './sms-modal/SmsDeviceAuthorizationModal';
export { DeviceSecurityStatus } from './status/DeviceSecurityStatus';
export { getDeviceStatusAlertBoxTemplate } from './status/getDeviceStatusAlertBoxTemplate';
export { isUserQuarantined, QuarantineService } from './status/quarantine';
