import { PermissionsAndroid } from 'react-native';

/** Asks for the permission if that hasn't been decided yet. */
export const mayLocate = async (): Promise<boolean> =>
  (await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION)) === 'granted';

export const isLocationGranted = (): Promise<boolean> =>
  PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION);
