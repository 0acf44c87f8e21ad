import { PermissionsAndroid } from 'react-native';

const { READ_CONTACTS } = PermissionsAndroid.PERMISSIONS;

/** React Native asks, because Android's answer never reaches the package for contacts. */
export const askForContacts = async (): Promise<boolean> => (await PermissionsAndroid.request(READ_CONTACTS)) === 'granted';

export const mayReadContacts = (): Promise<boolean> => PermissionsAndroid.check(READ_CONTACTS);
