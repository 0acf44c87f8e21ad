import { PermissionsAndroid } from 'react-native';

/** Asks the owner, where that hasn't been answered. */
export const mayLocate = async (): Promise<boolean> =>
  (await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION)) === 'granted';

export const isLocationGranted = (): Promise<boolean> =>
  PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION);
