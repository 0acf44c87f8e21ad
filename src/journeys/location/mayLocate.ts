import { PhoneLocation } from '@/core/device';
import { KovPermissionSettings } from '@/core/shell';
import { isLocationAvailable } from './isLocationAvailable';

/**
 * An iPhone asks for the permission when an app reads the location for the first time. Until then, customers don't even find it in
 * the phone's settings. The answer only shows in whether the location is available afterwards.
 */
export async function mayLocate(): Promise<boolean> {
  if (!(await isLocationAvailable())) await PhoneLocation.find().catch(() => {});
  return true;
}

/** Checks without asking the customer. Only Android can tell. */
export const isLocationGranted = async (): Promise<boolean> => false;

export const openLocationSettings = async (): Promise<void> => KovPermissionSettings.openAppSettings();
