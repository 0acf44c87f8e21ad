import { Linking, PermissionsAndroid } from 'react-native';
import { KovPermissionSettings } from '@/core/shell';

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PermissionsAndroid.PERMISSIONS;

/**
 * Asks for the permission if that hasn't been decided yet. The bank needs the exact location, but some versions of Android don't
 * ask the customer at all unless the approximate one is requested too.
 */
export async function mayLocate(): Promise<boolean> {
  const answers = await PermissionsAndroid.requestMultiple([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]);
  return answers[ACCESS_FINE_LOCATION] === 'granted';
}

export const isLocationGranted = (): Promise<boolean> => PermissionsAndroid.check(ACCESS_FINE_LOCATION);

/** On the app's own page of the settings, customers can allow the location, but not switch it on. */
export async function openLocationSettings(): Promise<void> {
  try {
    if (await isLocationGranted()) return await Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
  } catch {}
  KovPermissionSettings.openAppSettings();
}
