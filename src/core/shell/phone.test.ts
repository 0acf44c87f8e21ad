/*
 * Runs the phone's operations through the exports of index.ts, so each call takes the whole way
 * through `nativeModules` and find() to the phone, with the fallbacks behind it. React Native and
 * the packages are replaced by imitations, and no simulated shell is installed here. Their state
 * is created once and shared by all tests: `native` gains modules as the tests proceed, and the
 * Android version stays changed. Checks for a missing module therefore come before the line that
 * adds it.
 */
import { Linking } from 'react-native';
import { expect, test, vi } from 'vitest';
import {
  KovNativeConstants,
  KovPermissionSettings,
  KovRNBiometry,
  KovRNClipboard,
  KovRNConnection,
  KovRNContacts,
  KovRNFiles,
  KovRNLocationManagerWithResult,
  KovRNNotificationManager,
  KovRNPlatform,
  KovRNSecureStorage,
  KovSettings,
  OpenDialerAction,
  shellHas,
} from '.';
import * as contactsOfAndroid from './contactsPermission.android.ts';
import { saveFile } from './saveFile.android.ts';

/**
 * Created with vi.hoisted(), because the factories below run before the ordinary variables of this
 * module exist. `listeners` holds the callbacks by event name, so a test can send an event by
 * calling one.
 */
const { phone, native, openAppSettings, listeners, downloads, written, open, secrets } = vi.hoisted(() => ({
  native: {} as Record<string, object>,
  openAppSettings: vi.fn(),
  listeners: {} as Record<string, (data: unknown) => void>,
  phone: { OS: 'ios', Version: 34 },
  downloads: new Map<string, string | undefined>(),
  written: new Map<string, string>(),
  open: vi.fn(),
  secrets: new Map<string, string>(),
}));

// modules.ts imports './phone' too, and gets this replacement as well. Without it, the calls below
// wouldn't reach the mocked React Native.
vi.mock('./phone', () => import('./phone.ts')); // not the browser's
// Object.assign() fills `native` itself and returns it, so modules that a test adds later are
// visible too. The entries are incomplete on purpose: the settings can only tell the version, and
// the constants are only available through getConstants().
vi.mock('react-native', () => ({
  Platform: phone,
  NativeModules: Object.assign(native, {
    KovRNNativeConstants: { getConstants: () => ({ DRAXEL_SERVER: 'gateway.example' }) },
    KovRNSettings: { getAppVersion: async () => '9.1.0' },
    KovRNCameraManagerWithResult: { openAppSettings },
    KovRNNotificationManager: { addListener: () => {}, removeListeners: () => {} },
    Clipboard: { getString: async () => 'copied' },
  }),
  NativeEventEmitter: class {
    addListener(event: string, callback: (data: unknown) => void) {
      // Keeps one callback per event, so a second listener for the same event would replace the
      // first.
      listeners[event] = callback;
      // Deleting the entry lets a test see that nobody listens any more.
      return { remove: () => delete listeners[event] };
    }
  },
  Linking: { openURL: vi.fn(async () => {}), openSettings: vi.fn(async () => {}) },
  PermissionsAndroid: {
    PERMISSIONS: { READ_CONTACTS: 'READ_CONTACTS' },
    // The opposite of what request() answers, which shows that checking doesn't ask the customer.
    check: async () => false,
    request: async () => 'granted',
  },
}));
vi.mock('react-native-blob-util', () => ({
  default: {
    MediaCollection: {
      // Takes over the content under the visible name, not the path, because the source file is
      // deleted afterwards.
      copyToMediaStore: async ({ name }: { name: string }, _: string, path: string) => downloads.set(name, written.get(path)),
    },
    fs: {
      dirs: { CacheDir: '/cache', DocumentDir: '/documents', LegacyDownloadDir: '/downloads' },
      // Looks for the exact path. This is what makes a second file of the same name get a number.
      exists: async (path: string) => written.has(path),
      mkdir: async () => {},
      unlink: async (folder: string) => {
        // Compares the beginnings of the paths, so deleting a folder takes its files along.
        for (const path of written.keys()) if (path.startsWith(folder)) written.delete(path);
      },
      // Puts the encoding in front, so that an expected 'base64: AAEC' checks both the content and
      // how it was written.
      writeFile: async (path: string, content: string, encoding: string) => written.set(path, `${encoding}: ${content}`),
    },
  },
}));
vi.mock('react-native-share', () => ({ default: { open } }));
vi.mock('react-native-contacts', () => ({
  default: {
    // Would block for ever whoever waits for it, so the contacts test fails if the permission is
    // read this way.
    checkPermission: () => new Promise(() => {}), // on iPhones until the customer has answered
    // Stands for a customer who has shared only some contacts, which has to count as permission.
    requestPermission: async () => 'limited',
    getAllWithoutPhotos: async () => [
      { recordID: '7', givenName: 'Ana', familyName: null, phoneNumbers: [{ number: '61 9' }] },
      { recordID: '8', displayName: 'Ana Paula Lima', givenName: 'Ana', middleName: 'Paula', familyName: 'Lima' },
      { recordID: '9', displayName: 'Lima', givenName: 'Lima', familyName: 'Lima' }, // Android repeats it if there is no given name
      { recordID: '10', givenName: '', middleName: '', familyName: '', company: 'Padaria Aurora' },
    ],
  },
}));
vi.mock('react-native-keychain', () => ({
  ACCESSIBLE: {},
  // An unknown service gives false and not null, and the storage has to translate that.
  getGenericPassword: async ({ service }: { service: string }) =>
    secrets.has(service) && { username: 'kov', password: secrets.get(service) },
  setGenericPassword: async (_: string, secret: string, { service }: { service: string }) => secrets.set(service, secret),
  resetGenericPassword: async ({ service }: { service: string }) => secrets.delete(service),
}));

test("the shell answers first, and React Native where it can't", async () => {
  // Comes from the shell's own module, whereas the clipboard further down has none and is answered
  // by React Native's module.
  expect(await KovSettings.getAppVersion()).toBe('9.1.0');
  // The constant isn't a direct member of the mocked module, so this also checks that
  // getConstants() is asked.
  expect(KovNativeConstants.DRAXEL_SERVER).toBe('gateway.example');
  expect(KovRNPlatform.getPlatform()).toBe('ios');
  expect(await KovRNClipboard.getString()).toBe('copied');

  const heard = vi.fn();
  const subscription = KovRNNotificationManager.addListener('AtoSmsReceived', heard);
  // Plays the part of the phone. It must come before remove(), which deletes the callback.
  listeners.AtoSmsReceived({ smsToken: '123456' });
  subscription.remove();
  expect(heard).toHaveBeenCalledWith({ smsToken: '123456' });
  // Nothing may be left, or a closed screen would go on receiving events.
  expect(listeners).toEqual({});
});

test('the settings open for callers without a callback too, although phones insist on one', () => {
  // The missing argument is filled in by the default value in index.ts, and that empty function
  // has to arrive at the phone.
  KovPermissionSettings.openAppSettings();
  expect(openAppSettings).toHaveBeenCalledExactlyOnceWith(expect.any(Function));
  // The mocked settings module has no openSettings(), so the call must end at Linking and not at
  // the fallback, which does nothing.
  KovSettings.openSettings(); // this shell can't
  expect(Linking.openSettings).toHaveBeenCalledOnce();
});

test('the dialler only receives a phone number, whatever else the text contains', async () => {
  const opened = vi.mocked(Linking.openURL);
  // The third text would otherwise contain a service code, as "*" and "#" have a meaning for
  // telephone networks. Only its digits remain: 21 and 61999 become 2161999.
  for (const url of ['0800 729 0722', ' +55 (61) 3004-0001', '*21*61999#;alert', '61+3004'])
    await new OpenDialerAction({ url }).execute();
  // A plus sign survives only in front of the first digit. It is kept in the second number despite
  // the space before it, and dropped in "61+3004".
  expect(opened.mock.calls.flat()).toEqual(['tel://08007290722', 'tel://+556130040001', 'tel://2161999', 'tel://613004']);
});

test('a phone shares and saves files even if its shell has no module for them', async () => {
  const receipt = { base64Content: 'AAEC', fileName: 'Pix 50% #1.png', mimetype: 'image/png' };
  await KovRNFiles.save(receipt);
  await KovRNFiles.save({ ...receipt, base64Content: 'AAED' });
  // Shared first so that the next call has something to replace. It must be missing from the list
  // of files below.
  await KovRNFiles.shareFile({ ...receipt, fileName: 'before.png' });
  await KovRNFiles.shareFile(receipt);
  const [{ url, type }] = open.mock.lastCall ?? [];
  // Undoes the escaping of the address, to compare it with the path that was really written. A
  // name passed on unescaped would lose everything from "#".
  const shared = decodeURIComponent(new URL(url).pathname);
  expect(type).toBe('image/png');
  expect([...written]).toEqual([
    ['/documents/Pix 50% #1.png', 'base64: AAEC'],
    ['/documents/Pix 50% #1 (1).png', 'base64: AAED'],
    [shared, 'base64: AAEC'],
  ]);
  // The shared copy otherwise stays until the next one is shared, so it needs an operation to
  // remove it earlier.
  await KovRNFiles.forgetShared();
  expect([...written.keys()]).not.toContain(shared);
});

test('an Android phone saves files in the downloads, because customers cannot see the folders of an application', async () => {
  // The test before this one has left its saved files in the same map.
  written.clear();
  await saveFile({ base64Content: 'AAEC', fileName: 'Pix.pdf' });
  expect([...downloads]).toEqual([['Pix.pdf', 'base64: AAEC']]);
  // Only the copy in the downloads may remain, not the file it was made from.
  expect(written.size).toBe(0);
  // Selects the way for older versions, which have no downloads collection and use the folder
  // itself. The value stays for the tests that follow.
  phone.Version = 28;
  // Awaited one by one, so that the search for a free name finds the earlier files: none, then
  // one, then two are in the way.
  for (const base64Content of ['AAEC', 'AAED', 'AAEE']) await saveFile({ base64Content, fileName: 'Comprovante de Pix.pdf' });
  expect([...written]).toEqual([
    ['/downloads/Comprovante de Pix.pdf', 'base64: AAEC'],
    ['/downloads/Comprovante de Pix (1).pdf', 'base64: AAED'],
    ['/downloads/Comprovante de Pix (2).pdf', 'base64: AAEE'],
  ]);
});

test('contacts are read after the customer has allowed it, even if only some of them', async () => {
  expect([await contactsOfAndroid.mayReadContacts(), await contactsOfAndroid.askForContacts()]).toEqual([false, true]);
  // Goes through the exports, while the line above calls the functions for Android directly.
  expect([await KovRNContacts.isAllowed(), await KovRNContacts.requestPermission()]).toEqual([true, true]);
  // Properties that are undefined don't matter to toEqual(), so contacts without phone numbers are
  // written without that key.
  expect(await KovRNContacts.getAll()).toEqual([
    { id: '7', givenName: 'Ana', phoneNumbers: [{ number: '61 9' }] },
    { id: '8', givenName: 'Ana Paula Lima' },
    { id: '9', givenName: 'Lima' },
    { id: '10', givenName: 'Padaria Aurora' },
  ]);
});

test('a phone only counts as offline if it has looked for a network and found none', async () => {
  const isOffline = (...kinds: string[]) => {
    // Replaces the module each time, with a fresh list of answers. The last answer is repeated, so
    // a single 'unknown' stays unknown however often it is asked.
    native.RNCNetInfo = { getCurrentState: async () => ({ type: kinds.length > 1 ? String(kinds.shift()) : kinds[0] }) };
    return KovRNConnection.isOffline();
  };
  // Only works as the first check here, because the helper leaves its module in `native`.
  expect(await KovRNConnection.isOffline()).toBe(false); // an older shell can't tell
  expect([await isOffline('none'), await isOffline('cellular'), await isOffline('unknown')]).toEqual([true, false, false]);
  // After 'unknown' the state is read again: 'none' then means offline, and 'wifi' online.
  expect([await isOffline('unknown', 'none'), await isOffline('unknown', 'wifi')]).toEqual([true, false]);
});

test('phones find their place if the shell contains the package for it', async () => {
  // shellHas() ignores the fallbacks. So it says false here, although calling getLocation() would
  // still give a rejected promise.
  const canLocate = () => shellHas('KovRNLocationManagerWithResult', 'getLocation');
  expect(canLocate()).toBe(false);
  const getCurrentPosition = vi.fn<(options: object, found: (place: object) => void, fail: (error: object) => void) => void>();
  native.RNCGeolocation = { setConfiguration() {}, getCurrentPosition };
  getCurrentPosition.mockImplementation((_, found) => found({ coords: { latitude: -15.8, longitude: -47.9, accuracy: 20 } }));
  // Only the two coordinates may come through. The accuracy that the phone also reports would make
  // this comparison fail.
  expect(await KovRNLocationManagerWithResult.getLocation()).toEqual({ latitude: -15.8, longitude: -47.9 });
  getCurrentPosition.mockImplementation((_options, _found, fail) => fail({ code: 1, message: 'User denied access' }));
  await expect(KovRNLocationManagerWithResult.getLocation()).rejects.toThrow('denied');
});

test('a secret can be found until it is removed', async () => {
  await KovRNSecureStorage.put('cvv', '123');
  // A key that was never stored gives null, the same as one that has been removed.
  expect([await KovRNSecureStorage.get('cvv'), await KovRNSecureStorage.get('other')]).toEqual(['123', null]);
  await KovRNSecureStorage.remove('cvv');
  expect(await KovRNSecureStorage.get('cvv')).toBeNull();
});

test("phones recognise customers even if their shell can't, but not by the phone's passcode", async () => {
  // There is no native module yet, and the answer must be a plain false and not an error.
  expect(await KovRNBiometry.isSupported()).toBe(false); // an older shell
  // The two results are used up in order, one for each call of ask().
  const simplePrompt = vi.fn().mockResolvedValueOnce({ success: true }).mockResolvedValueOnce({ success: false });
  native.ReactNativeBiometrics = { isSensorAvailable: async () => ({ available: true }), simplePrompt };
  expect(await KovRNBiometry.isSupported()).toBe(true);
  const ask = () => KovRNBiometry.authenticate('Desbloquear', 'Utilizar senha');
  await ask();
  // The first text becomes the message and the second the button. Without the last setting, the
  // phone's passcode would be accepted in place of a face or finger.
  expect(simplePrompt).toHaveBeenCalledWith({
    promptMessage: 'Desbloquear',
    cancelButtonText: 'Utilizar senha',
    allowDeviceCredentials: false,
  });
  // The prompt itself resolves here, with `success: false`. That must become a rejection, because
  // ask() has no other way to report it.
  await expect(ask()).rejects.toThrow('closed');
  // Here the prompt fails by itself. The number has to be taken out of the message, so callers can
  // tell a lockout from a closed prompt.
  simplePrompt.mockRejectedValueOnce(new Error('Error Domain=com.apple.LocalAuthentication Code=-8 "Biometry is locked out."'));
  await expect(ask()).rejects.toMatchObject({ code: '-8' });
});
