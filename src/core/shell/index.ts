import { nativeModules } from './modules';
import type { LoginParameters, Selfie, Subscription } from './port';

export { OpenDialerAction } from './dialer';
export { installShell, shellFetch, shellHas, shellSocket } from './modules';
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
  KovRNFiles,
  KovRNCaptcha,
  ContainerAppLauncher,
} = nativeModules;

export const KovFileSelector = { FROM_CAMERA: 0, FROM_GALLERY: 1, FROM_PDF: 2, ...KovRNFileSelector } as const;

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
        if (typeof taken === 'object' && taken?.image && taken.video) resolve(taken as Selfie);
        else reject(taken ?? new Error('No picture was taken'));
      });
    }),
};

export const KovRNTesvar = {
  getClientData: nativeModules.KovRNTesvar.getClientData,
  /** Reports the outcome to the callback if there is one, otherwise through the promise. */
  changeUserDate(day: string, callback?: (error?: unknown) => void): Promise<void> {
    const stored = nativeModules.KovRNTesvar.changeUserDate(day);
    return callback ? stored.then(() => callback(), callback) : stored;
  },
};
