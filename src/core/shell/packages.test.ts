/*
 * Checks the operations in `packages` directly, without the table that asks the shell first. The
 * libraries for files, sharing, contacts and secrets are replaced by small imitations that keep
 * their data in maps, which the tests then read. These maps, `native` and `phone` are shared and
 * not reset between tests. So a test that needs an empty map clears it, and a test of an older
 * shell makes that check before it adds the native module.
 */
import { expect, test, vi } from 'vitest';
import * as contactsOfAndroid from './contactsPermission.android.ts';
import { packages } from './phone.ts';
import { saveFile } from './saveFile.android.ts';

/**
 * Calls of vi.mock() are moved above the imports, so their factories can only use variables that
 * are created here. `native` starts empty, like a shell without any of these modules.
 */
const { phone, native, downloads, written, open, secrets } = vi.hoisted(() => ({
  native: {} as {
    RNCNetInfo?: { getCurrentState(): Promise<{ type: string }> };
    ReactNativeBiometrics?: object;
    RNCGeolocation?: object;
  },
  phone: { Version: 34 },
  downloads: new Map<string, string | undefined>(),
  written: new Map<string, string>(),
  open: vi.fn(),
  secrets: new Map<string, string>(),
}));

// Hands out the very objects the tests hold, so a later change of `phone.Version` or `native` is
// seen by the tested code.
vi.mock('react-native', () => ({
  Platform: phone,
  NativeModules: native,
  PermissionsAndroid: {
    PERMISSIONS: { READ_CONTACTS: 'READ_CONTACTS' },
    // Differs from the answer of request(), so the test can tell which of the two was asked.
    check: async () => false,
    request: async () => 'granted',
  },
}));
vi.mock('react-native-blob-util', () => ({
  default: {
    MediaCollection: {
      // Copies the content at once. So the download is still there after the temporary file has
      // been deleted.
      copyToMediaStore: async ({ name }: { name: string }, _: string, path: string) => downloads.set(name, written.get(path)),
    },
    fs: {
      dirs: { CacheDir: '/cache', DocumentDir: '/documents', LegacyDownloadDir: '/downloads' },
      exists: async (path: string) => written.has(path),
      // The map only knows whole paths, so there are no folders to create.
      mkdir: async () => {},
      unlink: async (folder: string) => {
        // Removes everything below the folder, because real folders are deleted with their
        // contents.
        for (const path of written.keys()) if (path.startsWith(folder)) written.delete(path);
      },
      // The encoding becomes part of the content, so the assertions also notice a file written as
      // plain text.
      writeFile: async (path: string, content: string, encoding: string) => written.set(path, `${encoding}: ${content}`),
    },
  },
}));
vi.mock('react-native-share', () => ({ default: { open } }));
vi.mock('react-native-contacts', () => ({
  default: {
    // This promise never settles. The contacts test can only finish if isAllowed() doesn't wait
    // for it.
    checkPermission: () => new Promise(() => {}), // on iPhones until the customer has answered
    requestPermission: async () => 'limited',
    // Covers a missing family name, a full name beside its parts, a repeated name and an entry
    // with only a company.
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
  // Gives false for an unknown service, as the real library does.
  getGenericPassword: async ({ service }: { service: string }) =>
    secrets.has(service) && { username: 'kov', password: secrets.get(service) },
  setGenericPassword: async (_: string, secret: string, { service }: { service: string }) => secrets.set(service, secret),
  resetGenericPassword: async ({ service }: { service: string }) => secrets.delete(service),
}));

test('a phone shares and saves files even if its shell has no module for them', async () => {
  const receipt = { base64Content: 'AAEC', fileName: 'Pix 50% #1.png', mimetype: 'image/png' };
  await packages.KovRNFiles?.save?.(receipt);
  await packages.KovRNFiles?.save?.({ ...receipt, base64Content: 'AAED' });
  await packages.KovRNFiles?.shareFile?.({ ...receipt, fileName: 'before.png' });
  // The name is chosen to need escaping. A bare "#" would cut the path off after "Pix 50% ", and a
  // bare "%" would make decodeURIComponent() throw.
  await packages.KovRNFiles?.shareFile?.(receipt);
  const [{ url, type }] = open.mock.lastCall ?? [];
  const shared = decodeURIComponent(new URL(url).pathname);
  expect(type).toBe('image/png');
  // "before.png" is gone, because sharing a file removes the one shared before. The second save
  // had to find a new name, since the first file still exists.
  expect([...written]).toEqual([
    ['/documents/Pix 50% #1.png', 'base64: AAEC'],
    ['/documents/Pix 50% #1 (1).png', 'base64: AAED'],
    [shared, 'base64: AAEC'],
  ]);
});

test('an Android phone saves files in the downloads, because customers cannot see the folders of an application', async () => {
  written.clear();
  await saveFile({ base64Content: 'AAEC', fileName: 'Pix.pdf' });
  expect([...downloads]).toEqual([['Pix.pdf', 'base64: AAEC']]);
  // The temporary file must not stay behind.
  expect(written.size).toBe(0);
  // Android has had a downloads collection in its media store since API level 29. With 28, the
  // file goes straight into the folder.
  phone.Version = 28;
  // One after the other, because each save must see the files before it. The third finds the plain
  // name and "(1)" taken and ends with "(2)".
  for (const base64Content of ['AAEC', 'AAED', 'AAEE']) await saveFile({ base64Content, fileName: 'Comprovante de Pix.pdf' });
  expect([...written]).toEqual([
    ['/downloads/Comprovante de Pix.pdf', 'base64: AAEC'],
    ['/downloads/Comprovante de Pix (1).pdf', 'base64: AAED'],
    ['/downloads/Comprovante de Pix (2).pdf', 'base64: AAEE'],
  ]);
});

test('contacts are read after the customer has allowed it, even if only some of them', async () => {
  const { KovRNContacts: contacts } = packages;
  expect([await contactsOfAndroid.mayReadContacts(), await contactsOfAndroid.askForContacts()]).toEqual([false, true]);
  expect([await contacts?.isAllowed?.(), await contacts?.requestPermission?.()]).toEqual([true, true]);
  // toEqual() ignores properties that are undefined, so missing phone numbers and e-mail addresses
  // needn't be listed.
  expect(await contacts?.getAll?.()).toEqual([
    { id: '7', givenName: 'Ana', phoneNumbers: [{ number: '61 9' }] },
    { id: '8', givenName: 'Ana Paula Lima' },
    { id: '9', givenName: 'Lima' },
    { id: '10', givenName: 'Padaria Aurora' },
  ]);
});

test('a phone only counts as offline if it has looked for a network and found none', async () => {
  const isOffline = (...kinds: string[]) => {
    // Gives the kinds in turn and repeats the last one. With 'unknown' and 'none', the first
    // question gets 'unknown' and each later one 'none'.
    native.RNCNetInfo = { getCurrentState: async () => ({ type: kinds.length > 1 ? String(kinds.shift()) : kinds[0] }) };
    return packages.KovRNConnection?.isOffline?.();
  };
  // Has to come before the first call of the helper, which adds the native module.
  expect(await packages.KovRNConnection?.isOffline?.()).toBe(false); // an older shell can't tell
  expect([await isOffline('none'), await isOffline('cellular'), await isOffline('unknown')]).toEqual([true, false, false]);
  // An unknown state is asked for a second time, and the second answer decides.
  expect([await isOffline('unknown', 'none'), await isOffline('unknown', 'wifi')]).toEqual([true, false]);
});

test('phones find their place if the shell contains the package for it', async () => {
  const { KovRNLocationManagerWithResult: manager } = packages;
  // The same `manager` has the operation further down, so it must be looked up on each access and
  // not once at loading.
  expect(manager?.getLocation).toBeUndefined();
  const getCurrentPosition = vi.fn<(options: object, found: (place: object) => void, fail: (error: object) => void) => void>();
  native.RNCGeolocation = { setConfiguration() {}, getCurrentPosition };
  // The accuracy is there to be left out: toEqual() would fail if it were passed on.
  getCurrentPosition.mockImplementation((_, found) => found({ coords: { latitude: -15.8, longitude: -47.9, accuracy: 20 } }));
  expect(await manager?.getLocation?.()).toEqual({ latitude: -15.8, longitude: -47.9 });
  getCurrentPosition.mockImplementation((_options, _found, fail) => fail({ code: 1, message: 'User denied access' }));
  await expect(manager?.getLocation?.()).rejects.toThrow('denied');
});

test('a secret can be found until it is removed', async () => {
  const { KovRNSecureStorage: storage } = packages;
  await storage?.put?.('cvv', '123');
  // An unknown key gives null, although the library answers with false.
  expect([await storage?.get?.('cvv'), await storage?.get?.('other')]).toEqual(['123', null]);
  await storage?.remove?.('cvv');
  expect(await storage?.get?.('cvv')).toBeNull();
});

test("phones recognise customers even if their shell can't, but not by the phone's passcode", async () => {
  const { KovRNBiometry: biometry } = packages;
  expect(await biometry?.isSupported?.()).toBe(false); // an older shell
  // The first prompt succeeds and the second doesn't, so the order of the calls below matters.
  const simplePrompt = vi.fn().mockResolvedValueOnce({ success: true }).mockResolvedValueOnce({ success: false });
  native.ReactNativeBiometrics = { isSensorAvailable: async () => ({ available: true }), simplePrompt };
  expect(await biometry?.isSupported?.()).toBe(true);
  const ask = () => biometry?.authenticate?.('Desbloquear', 'Utilizar senha');
  await ask();
  expect(simplePrompt).toHaveBeenCalledWith({
    promptMessage: 'Desbloquear',
    cancelButtonText: 'Utilizar senha',
    allowDeviceCredentials: false,
  });
  // A prompt that ends without success must reject. If it merely resolved to false, a caller that
  // only awaits it would go on.
  await expect(ask()).rejects.toThrow('closed');
  // The system's code is only found inside the message, and the caller expects it as the text '-8'
  // in `code`.
  simplePrompt.mockRejectedValueOnce(new Error('Error Domain=com.apple.LocalAuthentication Code=-8 "Biometry is locked out."'));
  await expect(ask()).rejects.toMatchObject({ code: '-8' });
});
