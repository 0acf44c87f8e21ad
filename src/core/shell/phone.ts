import { Linking, NativeEventEmitter, NativeModules, Platform, Share } from 'react-native';
import { askForContacts, mayReadContacts } from './contactsPermission';
import type { PhoneContact, Shell } from './port';
import { saveFile } from './saveFile';

// Loaded on first use, because the login doesn't need them.
const storage = async () => (await import('react-native-blob-util')).default.fs;
const sheet = async () => (await import('react-native-share')).default;
const addressBook = async () => (await import('react-native-contacts')).default;
const keychain = () => import('react-native-keychain');

/** Whoever knows the phone's passcode must not get into the account with it. */
const withoutPasscode = { allowDeviceCredentials: false };

interface Place {
  latitude: number;
  longitude: number;
}

const findLocation = (native: any) =>
  new Promise<Place>((resolve, reject) => {
    // Otherwise, some iPhones would ask whether the app may always know where the customer is.
    native.setConfiguration({ skipPermissionRequests: false, authorizationLevel: 'whenInUse' });
    const found = ({ coords: { latitude, longitude } }: { coords: Place }) => resolve({ latitude, longitude });
    // Without a limit, Android would return the last location that it knows, no matter from when.
    native.getCurrentPosition({ maximumAge: 60_000, timeout: 20_000 }, found, ({ message }: Error) => reject(new Error(message)));
  });

/** Where other apps read the files that customers share with them. */
const sharedFiles = async () => `${(await storage()).dirs.CacheDir}/shared`;
/** The folder may not exist. */
const forgetShared = async () => void (await (await storage()).unlink(await sharedFiles()).catch(() => {}));

const openSettings = () => Linking.openSettings().catch(() => {});

/** What React Native and packages do if the shell can't. */
const packages: Shell = {
  KovRNPlatform: {
    OS: Platform.OS as 'android' | 'ios',
    getPlatform: () => (Platform.OS === 'ios' ? 'ios' : 'android'),
  },

  KovRNSettings: { openSettings: () => void openSettings() },
  KovRNCameraManagerWithResult: { openAppSettings: (callback) => void openSettings().then(callback) },

  get KovRNClipboard() {
    return NativeModules.Clipboard;
  },

  KovRNFiles: {
    shareText: async ({ dialogTitle, ...content }) => void (await Share.share(content, { dialogTitle })),

    async shareFile({ base64Content, fileName, mimetype }) {
      const { mkdir, writeFile } = await storage();
      const folder = await sharedFiles();
      // The other app may still read the file after the share sheet has closed. So it stays until the next one is shared, or the login ends.
      await forgetShared();
      await mkdir(folder);
      await writeFile(`${folder}/${fileName}`, base64Content, 'base64');
      const url = `file://${folder}/${encodeURIComponent(fileName)}`;
      // Some Android phones show the title, which would otherwise be in English.
      const options = { title: 'Compartilhar', type: mimetype, useInternalStorage: true, failOnCancel: false };
      await (await sheet()).open({ url, ...options });
    },

    forgetShared,
    save: saveFile,
  },

  KovRNContacts: {
    isAllowed: mayReadContacts,
    requestPermission: askForContacts,
    async getAll() {
      const contacts = await (await addressBook()).getAllWithoutPhotos();
      return contacts.map((contact): PhoneContact => {
        const { recordID: id, displayName, givenName, middleName, familyName, company, phoneNumbers, emailAddresses } = contact;
        // Android gives the whole name, and puts "Paula" of "Ana Paula Lima" into `middleName`. On iPhones, a company may have no name.
        const name = displayName || [givenName, middleName, familyName].filter(Boolean).join(' ') || company;
        return { id, givenName: name || undefined, phoneNumbers, emailAddresses };
      });
    },
  },

  KovRNLocationManagerWithResult: {
    /** Only there if the shell contains the native half of @react-native-community/geolocation. */
    get getLocation() {
      const { RNCGeolocation } = NativeModules;
      return RNCGeolocation && (() => findLocation(RNCGeolocation));
    },
  },

  // This only uses the native half of @react-native-community/netinfo. The other half would keep asking another company's server
  // whether there is internet, and end the application if an older shell lacks the native half.
  KovRNConnection: {
    async isOffline() {
      const kindOfNetwork = async () => (await NativeModules.RNCNetInfo?.getCurrentState(undefined))?.type;
      let kind = await kindOfNetwork();
      if (kind === 'unknown') {
        // Android only looks for a network after the first question.
        await new Promise((resolve) => setTimeout(resolve, 200));
        kind = await kindOfNetwork();
      }
      return kind === 'none';
    },
  },

  // The native half of react-native-biometrics. The other half only passes these calls on.
  KovRNBiometry: {
    isSupported: async () => (await NativeModules.ReactNativeBiometrics?.isSensorAvailable(withoutPasscode))?.available === true,

    async authenticate(promptMessage, cancelButtonText) {
      const prompt = { ...withoutPasscode, promptMessage, cancelButtonText };
      const { success } = await NativeModules.ReactNativeBiometrics.simplePrompt(prompt).catch((error: Error) => {
        // Only iPhones tell the system's code, and only inside the message.
        throw Object.assign(error, { code: /Code=(-\d+)/.exec(error.message)?.[1] });
      });
      if (!success) throw new Error('The customer closed the prompt');
    },
  },

  KovRNSecureStorage: {
    async get(key) {
      const found = await (await keychain()).getGenericPassword({ service: key });
      return found ? found.password : null;
    },
    async put(key, value) {
      const { setGenericPassword, ACCESSIBLE } = await keychain();
      const options = { service: key, accessible: ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY };
      if (!(await setGenericPassword('kov', value, options))) throw new Error(`The phone didn't store ${key}`);
    },
    async remove(key) {
      await (await keychain()).resetGenericPassword({ service: key });
    },
  },
};

/** The shell's function, or else that of a package. A module only starts when it's first needed. */
export function onPhone(module: keyof Shell & string, member: string): unknown {
  const native = NativeModules[module];
  if (native && member === 'addListener') {
    const events = new NativeEventEmitter(native);
    return events.addListener.bind(events);
  }
  // Depending on the runtime, constants are members of the module or come from `getConstants`.
  return native?.[member] ?? native?.getConstants?.()[member] ?? (packages[module] as any)?.[member];
}
