/*
 * Joins the device's id and nickname with the coordinates from PhoneLocation, which are written as
 * text.
 */
import { KovApplicationContext } from '@/core/bundles';
import { PhoneLocation } from '@/core/device';

interface DeviceInfo {
  deviceId: string;
  apelido: string;
  /** "" if the location isn't known. */
  longitude: string;
  latitude: string;
}

/**
 * Only null and undefined become "". A coordinate of 0 is a real place and becomes "0", which ||
 * would lose.
 */
const write = (coordinate?: number | null) => String(coordinate ?? '');

/** The device's identity and its last known location. */
export const DeviceLocationInfo = {
  async getDeviceInfo(): Promise<DeviceInfo> {
    const { idDispositivo, apelido } = await KovApplicationContext.getNicknameAndDeviceId();
    const [longitude, latitude] = [PhoneLocation.getLongitude(), PhoneLocation.getLatitude()];
    return { deviceId: idDispositivo, apelido, longitude: write(longitude), latitude: write(latitude) };
  },
};
