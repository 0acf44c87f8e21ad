import { KovApplicationContext } from '@/core/bundles';
import { PhoneLocation } from '@/core/device';

interface DeviceInfo {
  deviceId: string;
  apelido: string;
  /** "" while nobody knows where the phone is. */
  longitude: string;
  latitude: string;
}

const write = (coordinate?: number | null) => String(coordinate ?? '');

/** Which device this is, and where it was last known to be. */
export const DeviceLocationInfo = {
  async getDeviceInfo(): Promise<DeviceInfo> {
    const { idDispositivo, apelido } = await KovApplicationContext.getNicknameAndDeviceId();
    const [longitude, latitude] = [PhoneLocation.getLongitude(), PhoneLocation.getLatitude()];
    return { deviceId: idDispositivo, apelido, longitude: write(longitude), latitude: write(latitude) };
  },
};
