/**
 * Gives the types of the objects through which callers reach the phone, without any code of its
 * own. Answers come back either as a promise or through a callback, and many of the callbacks put
 * a possible error first. Events are heard through a subscription, which the caller has to keep,
 * because its remove() is what ends the calls. The remarks at the ends of lines belong to the
 * rules: they tell where a module exists, which events it sends and which values stand for a
 * failure.
 */
export interface Subscription { remove(): void }
export const NativeShell: { bundleServerInfos(): Promise<object>; installApp(catalogueRecordJson: string): Promise<void>;
  openBundle(name: string, params: object): void; resetLogin(): Promise<void> };
export const KovRNRequestInterceptor: { isReady(): Promise<boolean>; addListener(event: "ready", callback: () => void): Subscription };
export const KovRNNativeConstants: { DRAXEL_SERVER: string; CENTRALIZADOR_SERVER: string; OSTREL_SERVER: string };
/**
 * Both names lead to the same object, because index.ts takes one module out of the table twice.
 */
export const KovNativeConstants: typeof KovRNNativeConstants;  // everywhere: host names, no scheme
export const KovRNRenderer: { execute(action: string, params?: object | null): void };  // everywhere
export const KovRNSettings: { getAppVersion(): Promise<string>; getEnvironmentData(): Promise<string>;
  setStyle(themeId: string): void; openSettings(): void };  // everywhere
export const KovSettings: typeof KovRNSettings & { requestTracking(): Promise<boolean> };  // everywhere
/**
 * OS has a third value that getPlatform() can't return, so a check for a browser has to read OS.
 */
export const KovRNPlatform: { OS: "android" | "ios" | "web"; getPlatform(): "android" | "ios" };  // everywhere
export interface LoginParameters { idh: string; notificationId: string; deviceId: string; hmacSalt: string; hmacString: string;
  newDeviceID?: string; accountKey: string }
/**
 * The empty string stands for a call of onFail as well as for an exception from the phone. Test
 * for it before reading a field.
 */
export const KovLoginParameters: { getParameterLogin(account: object): Promise<LoginParameters | ""> };  // never rejects
export const KovRNLoginManager: {
  /**
   * The seven strings are told apart by position only. Two swapped ones would still compile, and
   * KovLoginParameters would put them under the wrong names.
   */
  getParameterLogin(account: object, onValues: (idh: string, notificationId: string, deviceId: string, hmacSalt: string,
    hmacString: string, newDeviceID: string, accountKey: string) => void, onFail: () => void): void;
  setPendingOperation(operation: string, params: object, kind: string, flag: boolean): void;
  checkAndExecutePendingOperationForAccount(account: object, callback: (kind: string, params: any) => void): void;
  cleanPendingOperation(): void };  // event "NavigateHome" (account?)
export const KovRNAccountManager: { setAccountList(accounts: object[]): void };  // iOS
export const KovRNBiometry: { saveBiometry(params: object): Promise<boolean>; getToken(params: object): Promise<string>;
  authenticateBiometry(callback: () => void): void };  // event "UpdateBiometry"
/**
 * The callback tells the resulting state, which can differ from the requested one: without a
 * native module it is false even after a call with true.
 */
export const KovRNNotificationManager: { setNotificationStatus(on: boolean, callback: (on: boolean) => void): void;
  showNotificationBadge(callback: (error: unknown, show: boolean) => void): void;
  showNotificationBadgeForLoggedUser(callback: (error: unknown, show: boolean) => void): void;
  requestNotificationPermissionOnSettings(): void };  // events "UpdateMessagesScreen", "UpdateBadgeCount" { notificationCount }, "AtoSmsReceived" { smsToken }
export const KovRNEventEmitter: { setIsReadyToReceive(ready: boolean): void; closeNativeAppsFromConteiner(): void };  // event "AAISMSEvent" { url }
export const KovEventEmitter: {
  createEventEmitterPerformUpdateHome(callback: () => void): Subscription;
  createEventEmitterOnResume(callback: () => void): Subscription;  // back in front after a native screen, once per return
  /**
   * Accepts undefined, so a caller can clean up even if it never subscribed.
   */
  removeEvent(subscription?: Subscription): void };  // everywhere
/**
 * This is the module without the wrapper of KovFileSelector, so the Base64 text may still contain
 * line breaks. If no module answers, the callback gets an empty text and the size 0.
 */
export const KovRNFileSelector: { fileSelector(kind: 0 | 1 | 2, options: object, callback: (base64: string, size: number) => void): void;
  camera(options: object, callback: (base64: string, size: number) => void): void };  // 0 camera, 1 gallery, 2 PDF
export const KovRNPaymentPdf: { read(uri: string, callback: (code: string) => void): void };  // "error": no bar code read
/**
 * Rejects unless both the picture and the video are there.
 */
export const KovSelfie: { captureImage(): Promise<{ image: string; video: string }> };
export const KovCodeController: { initialize(): Promise<unknown>; signTokenWithKey(text: string): Promise<string> };  // KovRNKovCodeController
export const KovMarket: { openMarket(): void; openMarketReview(): void };
/**
 * Compare the result with true, because the text that explains a failure is truthy as well.
 */
export const KovRNGooglePay: { addGooglePay(card: object, callback: (result: true | string) => void): void };
export const KovApplePay: { canAddCard(): Promise<boolean> };
export const KovRNTesvar: { getClientData(callback: (error: unknown, json?: string) => void): void;  // initialDate, endDate: "YYYY-MM-DD"
  changeUserDate(day: string, callback?: (error?: unknown) => void): void };
export const KovRNUtils: { realWindowHeight(): Promise<number>; forceChangeContextHM(): void; clearContextHM(): void;
  getCompleteURL(uri: string, callback: (url: string) => void): void; isImageValid(base64: string): Promise<void> };
/**
 * Without a native module both calculations call back with 0, which is not a measured size.
 */
export const KovLayoutUtils: { calculateHeightForText(text: string, fontSize: number, width: number, callback: (height: number) => void): void;
  calculateWidthForText(text: string, fontSize: number, width: number, callback: (width: number) => void): void; getRealHeight(): Promise<number> };
/**
 * An unknown camera permission is reported as allowed.
 */
export const KovPermissionSettings: { openAppSettings(callback?: () => void): void; checkIsCameraAllowed(callback: (allowed: boolean) => void): void };
export const KovRNLocationManagerWithResult: { isLocationRelatedInfoAreAvailable(callback: (available: boolean) => void): void };
export const KovLocationServiceBackground: { startBackgroundService(...values: unknown[]): void; stopBackgroundService(): void };
export const KovLoggingUtil: { logEntry(tag: string, text: string): void };
export const KovVoiceAssistant: { requestPermission(callback: (allowed: boolean) => void): void };
export const KovAppToApp: { sendResult(...values: unknown[]): Promise<unknown> };

/**
 * In a declaration file, top-level declarations are exported by themselves unless a statement like
 * this one is present. With it, a helper type added above stays private until it is marked with
 * export.
 */
export {};
