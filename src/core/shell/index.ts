import { Dimensions, Platform } from 'react-native';
import { nativeModules } from './modules';
import type { FileCallback, FileSource, LoginParameters, Selfie, Subscription } from './port';

export { OpenDialerAction, openDialer } from './dialer';
export { installShell, NOT_AVAILABLE, shellFetch, shellHas, shellSocket } from './modules';
export type * from './port';
export { patchPostMessageJsCode } from './web-view';

// Each of these modules has two names, because callers use both.
export const {
  NativeShell,
  KovRNRequestInterceptor,
  KovRNNativeConstants,
  KovRNNativeConstants: KovNativeConstants,
  KovRNRenderer,
  KovRNSettings,
  KovRNSettings: KovSettings,
  KovRNPlatform,
  KovRNLoginManager,
  KovRNAccountManager,
  KovRNBiometry,
  KovRNNotificationManager,
  KovRNEventEmitter,
  KovRNFileSelector,
  KovRNPaymentPdf,
  KovRNPaymentPdf: KovPaymentPdf,
  KovRNKovCodeController: KovCodeController,
  KovRNMarket: KovMarket,
  KovRNGooglePay,
  KovRNApplePay: KovApplePay,
  KovRNTesvar,
  KovRNUtils,
  KovRNLayoutUtils: KovLayoutUtils,
  KovRNLocationManagerWithResult,
  KovRNAccelerometer,
  KovRNLocationServiceBackground: KovLocationServiceBackground,
  KovRNLoggingUtil: KovLoggingUtil,
  KovRNVoiceAssistant: KovVoiceAssistant,
  KovRNAppToApp: KovAppToApp,
  KovRNAnalyticsCentral,
  KovRNSecureStorage,
  KovRNContacts,
  KovRNClipboard,
  KovRNConnection,
  KovRNFiles,
  KovRNCaptcha,
  ContainerAppLauncher,
} = nativeModules;

/** Android breaks files in Base64 into lines, but the bank's servers expect a single one. Without a file, phones may pass null. */
const inOneLine = (base64?: string | null) => (base64 ?? '').replace(/\s/g, '');
const inOneLineTo =
  (callback: FileCallback): FileCallback =>
  (base64, size) =>
    callback(inOneLine(base64), size);

/** On iPads, files are chosen in a popover, which needs a position. */
function popoverPosition() {
  if (Platform.OS !== 'ios' || !Platform.isPad) return {};
  const { width, height } = Dimensions.get('window');
  return { top: height - 100, left: Math.round(width / 2) };
}

export const KovFileSelector = {
  FROM_CAMERA: 0,
  FROM_GALLERY: 1,
  FROM_PDF: 2,
  fileSelector: (kind: FileSource, options: object, callback: FileCallback) =>
    KovRNFileSelector.fileSelector(kind, { ...popoverPosition(), ...options }, inOneLineTo(callback)),
  camera: (options: object, callback: FileCallback) => KovRNFileSelector.camera(options, inOneLineTo(callback)),
} as const;

export const KovPermissionSettings = {
  openAppSettings: (callback = () => {}) => nativeModules.KovRNCameraManagerWithResult.openAppSettings(callback),
  checkIsCameraAllowed: KovRNLocationManagerWithResult.checkIsCameraAllowed,
};

export const KovEventEmitter = {
  createEventEmitterPerformUpdateHome: (callback: () => void) =>
    KovRNEventEmitter.addListener('PerformUpdateHome', () => callback()),
  createEventEmitterOnResume: (callback: () => void) => KovRNEventEmitter.addListener('OnResume', () => callback()),
  removeEvent: (subscription?: Subscription | null) => subscription?.remove(),
};

export const KovLoginParameters = {
  /** Resolves to "" if the shell has no such parameters. The login then goes on without them. */
  getParameterLogin: (account: object) =>
    new Promise<LoginParameters | ''>((resolve) => {
      try {
        KovRNLoginManager.getParameterLogin(
          account,
          (idh, notificationId, deviceId, hmacSalt, hmacString, newDeviceID, accountKey) =>
            resolve({ idh, notificationId, deviceId, hmacSalt, hmacString, newDeviceID, accountKey }),
          () => resolve(''),
        );
      } catch {
        resolve('');
      }
    }),
};

export const KovSelfie = {
  selfie: nativeModules.KovRNSelfie.selfie,
  captureImage: () =>
    new Promise<Selfie>((resolve, reject) => {
      KovSelfie.selfie((taken) => {
        if (typeof taken === 'object' && taken?.image && taken.video)
          resolve({ ...taken, image: inOneLine(taken.image), video: inOneLine(taken.video) });
        else reject(taken ?? new Error('No picture was taken'));
      });
    }),
};
