import { NativeModules } from 'react-native';
import { askForContacts, mayReadContacts } from './contactsPermission';
import type { PhoneContact, Shell } from './port';
import { saveFile } from './saveFile';

// Loaded on first use, because most starts of the application don't need them.
const storage = async () => (await import('react-native-blob-util')).default.fs;
const sheet = async () => (await import('react-native-share')).default;
const addressBook = async () => (await import('react-native-contacts')).default;
const keychain = () => import('react-native-keychain');

/** What packages do on a phone whose shell has no module for it. */
export const packages: Omit<Shell, 'fetch'> = {
  KovRNFiles: {
    async shareFile({ base64Content, fileName, mimetype }) {
      const { dirs, mkdir, unlink, writeFile } = await storage();
      const folder = `${dirs.CacheDir}/shared`;
      // The other app may still read the file after the share sheet has closed. So it stays until the next one is shared.
      await unlink(folder).catch(() => {});
      await mkdir(folder);
      await writeFile(`${folder}/${fileName}`, base64Content, 'base64');
      const url = `file://${folder}/${encodeURIComponent(fileName)}`;
      await (await sheet()).open({ url, type: mimetype, useInternalStorage: true, failOnCancel: false });
    },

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

  KovRNBiometry: {
    isSupported: async () => (await (await keychain()).getSupportedBiometryType()) !== null,

    /** The system only asks for the face or finger when a protected secret is read, so this stores one just for that. */
    async authenticate(title) {
      const { setGenericPassword, getGenericPassword, ACCESS_CONTROL } = await keychain();
      const options = { service: 'biometry', accessControl: ACCESS_CONTROL.BIOMETRY_ANY, authenticationPrompt: { title } };
      await setGenericPassword('kov', 'recognised', options);
      if (!(await getGenericPassword(options))) throw new Error('The customer was not recognised');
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
