import { Platform } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { customerText, GENERAL_ERROR_MESSAGE } from '@/core/errors';
import {
  installShell,
  KovApplePay,
  KovEventEmitter,
  KovFileSelector,
  KovLoginParameters,
  KovNativeConstants,
  KovPermissionSettings,
  KovRNBiometry,
  KovRNConnection,
  KovRNFiles,
  KovRNLoginManager,
  KovRNRequestInterceptor,
  KovRNTesvar,
  KovRNUtils,
  KovSelfie,
  type Shell,
  shellHas,
} from '.';

const withShell = (modules: Omit<Shell, 'fetch'>) => installShell({ fetch, ...modules });

test('an operation missing in the native app fails with a text for customers, and is logged once', async () => {
  const logEntry = vi.fn();
  withShell({ KovRNLoggingUtil: { logEntry }, KovRNUtils: { realWindowHeight: async () => 800 } });
  const chosen = vi.fn();

  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  expect(chosen).toHaveBeenCalledWith('', 0);
  expect(await KovApplePay.canAddCard()).toBe(false);
  await expect(KovRNBiometry.getToken({})).rejects.toThrow('Atualize o Kov');
  await expect(KovRNBiometry.getToken({})).rejects.toThrow('Atualize o Kov');
  expect(KovNativeConstants.DRAXEL_SERVER).toBe('');
  expect(await KovRNUtils.realWindowHeight()).toBe(800);
  expect([shellHas('KovRNUtils', 'realWindowHeight'), shellHas('KovRNUtils', 'isImageValid')]).toEqual([true, false]);

  expect(logEntry.mock.calls.map(([, text]) => text)).toEqual([
    'KovRNFileSelector.fileSelector is not available',
    'KovRNApplePay.canAddCard is not available',
    'KovRNBiometry.getToken is not available',
    'KovRNNativeConstants.DRAXEL_SERVER is not available',
  ]);
});

test.each(['refuses', 'never answers'])('customers can go on if the phone %s', async (kind) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const fail = () => (kind === 'refuses' ? Promise.reject(new Error('E_NO_KEY')) : new Promise<never>(() => {}));
  withShell({
    KovRNConnection: { isOffline: fail },
    KovRNRequestInterceptor: { isReady: fail },
    KovRNUtils: { getTouchType: fail, getNicknameAndDeviceId: fail },
    KovRNLoginManager: { adoptNewId: fail },
    KovRNLocationManagerWithResult: { checkIsCameraAllowed: (callback) => kind === 'refuses' && callback(true) },
  });
  const answers = Promise.allSettled([
    KovRNConnection.isOffline(),
    KovRNRequestInterceptor.isReady(),
    KovRNUtils.getTouchType(),
    KovRNUtils.getNicknameAndDeviceId().catch(customerText),
    KovRNLoginManager.adoptNewId(), // "done" would be wrong
    new Promise(KovPermissionSettings.checkIsCameraAllowed),
  ]);
  await vi.advanceTimersByTimeAsync(20_000);
  expect((await answers).map((answer) => (answer.status === 'fulfilled' ? answer.value : answer.status))).toEqual([
    false,
    true,
    '',
    GENERAL_ERROR_MESSAGE,
    'rejected',
    true,
  ]);
  // Each request asks the first of these.
  const next = vi.fn();
  void KovRNRequestInterceptor.isReady().then(next);
  KovPermissionSettings.checkIsCameraAllowed(next);
  await vi.advanceTimersByTimeAsync(2_000);
  expect(next.mock.calls).toEqual([[true], [true]]);
});

test('customers have more time to tell whether the app may save files', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  withShell({ KovRNFiles: { save: () => new Promise((saved) => setTimeout(saved, 30_000)) } });
  const file = { base64Content: 'AAEC', fileName: 'a.pdf' };
  await Promise.all([KovRNFiles.save(file), vi.advanceTimersByTimeAsync(30_000)]);
});

test('reading the login parameters never rejects', async () => {
  const values = ['idh', 'notification', 'device', 'salt', 'proof', '', 'key'] as const;
  withShell({ KovRNLoginManager: { getParameterLogin: (_account, onValues) => onValues(...values) } });
  expect(await KovLoginParameters.getParameterLogin({})).toEqual({
    idh: 'idh',
    notificationId: 'notification',
    deviceId: 'device',
    hmacSalt: 'salt',
    hmacString: 'proof',
    newDeviceID: '',
    accountKey: 'key',
  });

  withShell({ KovRNLoginManager: { getParameterLogin: (_account, _onValues, onFail) => onFail() } });
  expect(await KovLoginParameters.getParameterLogin({})).toBe('');
  const broken = () => {
    throw new Error('the native side broke');
  };
  withShell({ KovRNLoginManager: { getParameterLogin: broken } });
  expect(await KovLoginParameters.getParameterLogin({})).toBe('');
});

test('a selfie requires both the picture and the video', async () => {
  const take = (taken?: object | null) => {
    withShell({ KovRNSelfie: { selfie: (callback) => callback(taken) } });
    return KovSelfie.captureImage();
  };
  const taken = { image: 'a', sizeImage: 7, video: 'b', sizeVideo: 9 };
  expect(await take(taken)).toEqual(taken);
  await expect(take({ image: 'a' })).rejects.toEqual({ image: 'a' });
  await expect(take()).rejects.toThrow();
  await expect(take(null)).rejects.toThrow();
});

test('files from Android arrive in one line, and iPads know where to open their popover', async () => {
  const fileSelector = vi.fn((_kind, _options, callback) => callback('/9j/\r\nAA==\n', 4));
  const taken = { image: 'AA\nBB', video: 'CC\n' };
  withShell({ KovRNFileSelector: { fileSelector }, KovRNSelfie: { selfie: (callback) => callback(taken) } });
  const chosen = vi.fn();
  KovFileSelector.fileSelector(KovFileSelector.FROM_GALLERY, { qualityPreset: 0 }, chosen);
  expect(chosen).toHaveBeenCalledWith('/9j/AA==', 4);
  expect(fileSelector.mock.lastCall?.[1]).toEqual({ qualityPreset: 0 });
  expect(await KovSelfie.captureImage()).toEqual({ image: 'AABB', video: 'CC' });
  fileSelector.mockImplementationOnce((_kind, _options, callback) => callback(null, 0)); // the customer has cancelled
  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  expect(chosen).toHaveBeenLastCalledWith('', 0);

  const { OS } = Platform;
  onTestFinished(() => void Object.assign(Platform, { OS, isPad: undefined }));
  Object.assign(Platform, { OS: 'ios', isPad: true });
  KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, chosen);
  expect(fileSelector.mock.lastCall?.[1]).toEqual({ top: expect.any(Number), left: expect.any(Number) });
});

test('the result of changing the financial day goes to either a callback or a promise, never both', async () => {
  const failure = new Error('no');
  withShell({ KovRNTesvar: { changeUserDate: (day) => (day === '5' ? Promise.resolve() : Promise.reject(failure)) } });
  const told = vi.fn();
  await KovRNTesvar.changeUserDate('5', told);
  await KovRNTesvar.changeUserDate('99', told);
  expect(told.mock.calls).toEqual([[], [failure]]);
  await expect(KovRNTesvar.changeUserDate('99')).rejects.toBe(failure);
});

test("removing a subscription twice, or one that doesn't exist, is harmless", () => {
  const remove = vi.fn();
  withShell({ KovRNEventEmitter: { addListener: () => ({ remove }) } });
  KovEventEmitter.removeEvent(KovEventEmitter.createEventEmitterOnResume(() => {}));
  KovEventEmitter.removeEvent(undefined);
  expect(remove).toHaveBeenCalledOnce();
});
