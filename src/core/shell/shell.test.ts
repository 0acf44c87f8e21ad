/*
 * Installs a few fake native functions with `installShell`, calls the wrappers that the
 * application uses, and checks what reaches the caller. The wrappers turn native callbacks into
 * promises or tidy the values on their way to a callback, and they have an answer ready where the
 * phone lacks a function. They work with whatever is installed at the time of the call, so a test
 * can install another variant and call the same wrapper again.
 */
import { Platform } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import {
  installShell,
  KovApplePay,
  KovEventEmitter,
  KovFileSelector,
  KovLoginParameters,
  KovNativeConstants,
  KovRNBiometry,
  KovRNUtils,
  KovSelfie,
  shellHas,
} from '.';

test('a function that the phone lacks either does nothing or fails with a text for customers', async () => {
  installShell({ KovRNUtils: { realWindowHeight: async () => 800 } });
  const chosen = vi.fn();
  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  // No `KovRNFileSelector` is installed here, so the callback gets the same values as after a
  // cancelled choice.
  expect(chosen).toHaveBeenCalledWith('', 0);
  expect(await KovApplePay.canAddCard()).toBe(false);
  await expect(KovRNBiometry.getToken({})).rejects.toThrow('Atualize o Kov');
  expect(KovNativeConstants.DRAXEL_SERVER).toBe('');
  expect(await KovRNUtils.realWindowHeight()).toBe(800);
  // Presence is decided for each function: `KovRNUtils` is installed, yet its `isImageValid`
  // counts as missing.
  expect([shellHas('KovRNUtils', 'realWindowHeight'), shellHas('KovRNUtils', 'isImageValid')]).toEqual([true, false]);
});

test('reading the login parameters never rejects', async () => {
  // The native side passes seven values by position, and the wrapper names them in this order. The
  // empty sixth one must arrive as '' in `newDeviceID`.
  const values = ['idh', 'notification', 'device', 'salt', 'proof', '', 'key'] as const;
  installShell({ KovRNLoginManager: { getParameterLogin: (_account, onValues) => onValues(...values) } });
  expect(await KovLoginParameters.getParameterLogin({})).toEqual({
    idh: 'idh',
    notificationId: 'notification',
    deviceId: 'device',
    hmacSalt: 'salt',
    hmacString: 'proof',
    newDeviceID: '',
    accountKey: 'key',
  });

  installShell({ KovRNLoginManager: { getParameterLogin: (_account, _onValues, onFail) => onFail() } });
  expect(await KovLoginParameters.getParameterLogin({})).toBe('');
  // Throws before either callback is called, which must end in the same '' as a reported failure.
  const broken = () => {
    throw new Error('the native side broke');
  };
  installShell({ KovRNLoginManager: { getParameterLogin: broken } });
  expect(await KovLoginParameters.getParameterLogin({})).toBe('');
});

test('a selfie requires both the picture and the video', async () => {
  const take = (taken?: object | null) => {
    installShell({ KovRNSelfie: { selfie: (callback) => callback(taken) } });
    return KovSelfie.captureImage();
  };
  const taken = { image: 'a', sizeImage: 7, video: 'b', sizeVideo: 9 };
  expect(await take(taken)).toEqual(taken);
  // The rejection carries the incomplete object itself, not an `Error`.
  await expect(take({ image: 'a' })).rejects.toEqual({ image: 'a' });
  await expect(take()).rejects.toThrow();
  await expect(take(null)).rejects.toThrow();
});

test('files from Android arrive in one line, and iPads know where to open their popover', async () => {
  // Both kinds of line break must go, also at the end: '/9j/\r\nAA==\n' becomes '/9j/AA=='. The
  // number 4 passes unchanged.
  const fileSelector = vi.fn((_kind, _options, callback) => callback('/9j/\r\nAA==\n', 4));
  const taken = { image: 'AA\nBB', video: 'CC\n' };
  installShell({ KovRNFileSelector: { fileSelector }, KovRNSelfie: { selfie: (callback) => callback(taken) } });
  const chosen = vi.fn();
  KovFileSelector.fileSelector(KovFileSelector.FROM_GALLERY, { qualityPreset: 0 }, chosen);
  expect(chosen).toHaveBeenCalledWith('/9j/AA==', 4);
  expect(fileSelector.mock.lastCall?.[1]).toEqual({ qualityPreset: 0 });
  expect(await KovSelfie.captureImage()).toEqual({ image: 'AABB', video: 'CC' });
  fileSelector.mockImplementationOnce((_kind, _options, callback) => callback(null, 0)); // the customer has cancelled
  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  expect(chosen).toHaveBeenLastCalledWith('', 0);

  const { OS } = Platform;
  // `Platform` is shared with other tests, so its values are put back even if an expectation
  // fails.
  onTestFinished(() => void Object.assign(Platform, { OS, isPad: undefined }));
  Object.assign(Platform, { OS: 'ios', isPad: true });
  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  // The caller passed no options, so both numbers come from the wrapper.
  expect(fileSelector.mock.lastCall?.[1]).toEqual({ top: expect.any(Number), left: expect.any(Number) });
});

test("removing a subscription twice, or one that doesn't exist, is harmless", () => {
  const remove = vi.fn();
  installShell({ KovRNEventEmitter: { addListener: () => ({ remove }) } });
  KovEventEmitter.removeEvent(KovEventEmitter.createEventEmitterOnResume(() => {}));
  // This must neither throw nor call `remove`, so the count stays at one.
  KovEventEmitter.removeEvent(undefined);
  expect(remove).toHaveBeenCalledOnce();
});
