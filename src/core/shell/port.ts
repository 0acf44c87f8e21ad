// What the application asks of the phone around it. The phone fills this port from its native
// modules, the sandbox with a stand-in for the browser and for tests.

export interface Subscription {
  /** May be called more than once. */
  remove(): void;
}

interface Emits<Events> {
  addListener<E extends keyof Events>(event: E, callback: (data: Events[E]) => void): Subscription;
}

export interface ServerInfos {
  /** The application's version. */
  versaoApp: string;
  [more: string]: unknown;
}

/** A bundle that is on the phone. "LOCAL": its routes are in memory once its code has run. */
export interface InstalledBundle {
  name: string;
  version: string;
  bundleLocation?: 'LOCAL';
}

export interface LoginParameters {
  idh: string;
  notificationId: string;
  deviceId: string;
  hmacSalt: string;
  hmacString: string;
  newDeviceID?: string;
  accountKey: string;
}

export interface SharedText {
  message: string;
  title?: string;
  /** A link beside the message. Android takes only what stands in the message. */
  url?: string;
  /** Stands above the share sheet on Android. */
  dialogTitle?: string;
}

export interface FileToShare {
  base64Content: string;
  fileName: string;
  mimetype: string;
}

/** Somebody in the phone's address book, as it was written there. */
export interface PhoneContact {
  id: string;
  givenName?: string;
  familyName?: string;
  phoneNumbers?: { number: string }[];
  emailAddresses?: { email: string }[];
}

/** Kinds of `fileSelector`: a photograph, a picture of the gallery, a PDF. */
export type FileSource = 0 | 1 | 2;
type FileCallback = (base64: string, size: number) => void;
type Answers = (...values: unknown[]) => Promise<unknown>;

export interface NativeModules {
  NativeShell: {
    bundleServerInfos(): Promise<ServerInfos>;
    installedBundles(): Promise<InstalledBundle[]>;
    /** A file of an installed bundle, such as "routes.json"; rejects when the bundle has none. */
    readBundleFile(bundle: string, path: string): Promise<string>;
    /** Takes a record of the catalogue as JSON text; rejects with a download-status code as message. */
    installApp(catalogueRecordJson: string): Promise<void>;
    /** Runs the bundle's code, whose `defineBundle` registers it. A promise, where the shell gives one, ends with that. */
    openBundle(name: string, params: object): void | Promise<void>;
    /** The bundle's first view is up: the shell may take its own waiting picture away. */
    onFinishLoad(bundle: string): void;
    resetLogin(): Promise<void>;
  };
  KovRNRequestInterceptor: { isReady(): Promise<boolean> } & Emits<{ ready: undefined }>;
  /** Host names without a scheme. */
  KovRNNativeConstants: { DRAXEL_SERVER: string; CENTRALIZADOR_SERVER: string; OSTREL_SERVER: string; AAI_SERVER: string };
  KovRNRenderer: { execute(action: string, params?: object | null): void };
  KovRNSettings: {
    getAppVersion(): Promise<string>;
    /** JSON text with `environment` ("producao" in production), `isReleaseBuild` and `localServer`. */
    getEnvironmentData(): Promise<string>;
    setStyle(themeId: string): void;
    openSettings(): void;
    requestTracking(): Promise<boolean>;
  };
  KovRNPlatform: { OS: 'android' | 'ios' | 'web'; getPlatform(): 'android' | 'ios' };
  KovRNLoginManager: {
    getParameterLogin(
      account: object,
      onValues: (
        idh: string,
        notificationId: string,
        deviceId: string,
        hmacSalt: string,
        hmacString: string,
        newDeviceID: string,
        accountKey: string,
      ) => void,
      onFail: () => void,
    ): void;
    /** From now on the phone goes by the `newDeviceID` that it has made. */
    adoptNewId(): Promise<void>;
    setPendingOperation(operation: string, params: object, kind: string, flag: boolean): void;
    checkAndExecutePendingOperationForAccount(account: object, callback: (kind: string, params: any) => void): void;
    cleanPendingOperation(): void;
  } & Emits<{ NavigateHome: object | undefined; Logout: undefined }>;
  /** iOS only. */
  KovRNAccountManager: { setAccountList(accounts: object[]): void };
  KovRNBiometry: {
    hasBiometry: boolean;
    /** `token` is what is kept; the other members name the account, as in `getToken`. An empty token forgets. */
    saveBiometry(params: object): Promise<boolean>;
    getToken(params: object): Promise<string>;
    authenticateBiometry(callback: () => void): void;
    /** iOS only: the system's own prompt. It fails with the system's `code`. */
    authenticate(description: string, fallbackLabel: string): Promise<void>;
  } & Emits<{ UpdateBiometry: { cancel?: unknown; event?: unknown } }>;
  KovRNNotificationManager: {
    /** JSON text of what the bank sent to this phone and nobody has deleted, newest first. */
    getMessages(): Promise<string>;
    markMessagesAsRead(pushCodes: string[]): Promise<void>;
    deleteMessages(pushCodes: string[]): Promise<void>;
    setNotificationStatus(on: boolean, callback: (on: boolean) => void): void;
    showNotificationBadge(callback: (error: unknown, show: boolean) => void): void;
    showNotificationBadgeForLoggedUser(callback: (error: unknown, show: boolean) => void): void;
    requestNotificationPermission(): Promise<boolean>;
    requestNotificationPermissionOnSettings(): Promise<boolean>;
  } & Emits<{
    UpdateMessagesScreen: undefined;
    UpdateBadgeCount: { notificationCount: number };
    AtoSmsReceived: { smsToken: string };
  }>;
  KovRNEventEmitter: {
    setIsReadyToReceive(ready: boolean): void;
    closeNativeAppsFromConteiner(): void;
  } & Emits<{
    AAISMSEvent: { url: string };
    /** The account's data changed on the native side: the home reads them again. */
    PerformUpdateHome: undefined;
    /** The bundle's screens are in front again after a native screen. */
    OnResume: undefined;
    RequiresLogin: object | undefined;
    ApplicationWillBecomeInactive: undefined;
    OpenNotification: object | undefined;
  }>;
  KovRNFileSelector: {
    /** A cancelled choice answers "" and 0. */
    fileSelector(kind: FileSource, options: object, callback: FileCallback): void;
    camera(options: object, callback: FileCallback): void;
  };
  KovRNPaymentPdf: {
    /** "error": no bar code was read. */
    read(uri: string, callback: (code: string) => void): void;
    simpleRead(uri: unknown, callback: unknown): void;
  };
  KovRNSelfie: { selfie(callback: (result?: { image?: string; video?: string }) => void): void };
  /** Proves to the bank that a person holds the phone. */
  KovRNCaptcha: { getToken(action: string): Promise<{ success: boolean; reason?: string; token?: string }> };
  KovRNKovCodeController: { initialize(): Promise<unknown>; signTokenWithKey(text: string): Promise<string> };
  KovRNMarket: { openMarket(): void; openMarketReview(): void };
  KovRNGooglePay: {
    addGooglePay(card: object, callback: (result: true | string) => void): void;
    canAddCard(callback: (can: boolean) => void): void;
    /** Of this phone's wallet. */
    retrieveDeviceIdentifier(): Promise<string>;
  };
  KovRNApplePay: { canAddCard(): Promise<boolean> };
  /** The financial period of the finance manager. */
  KovRNTesvar: {
    /** JSON text with `initialDate` and `endDate`, both "YYYY-MM-DD". */
    getClientData(callback: (error: unknown, json?: string) => void): void;
    changeUserDate(day: string): Promise<void>;
  };
  KovRNUtils: {
    realWindowHeight(): Promise<number>;
    forceChangeContextHM(): void;
    clearContextHM(): void;
    getCompleteURL(uri: string, callback: (url: string) => void): void;
    /** Rejects when the content is no image. */
    isImageValid(base64: string): Promise<void>;
    getNicknameAndDeviceId(): Promise<{ idDispositivo: string; apelido: string }>;
    /** The kind of touch of the customer's last tap. */
    getTouchType(): Promise<string>;
    restartTouchTypeCapture(): void;
    initializeVskSdk(): Promise<void>;
    getIdSessionVsk(): Promise<string>;
    /** The form in which the gateway takes a card password. */
    encryptPassword6(password: string): Promise<string>;
    generateTokenForDeviceLogin(): Promise<void>;
    initializaVskIncognia(): Promise<void>;
    clearIncogniaAccountId(): void;
  };
  KovRNLayoutUtils: {
    /** The soft keys of Android. */
    has_soft_keys: boolean;
    has_immersive: boolean;
    soft_bar_height: number;
    calculateHeightForText(text: string, fontSize: number, width: number, callback: (height: number) => void): void;
    calculateWidthForText(text: string, fontSize: number, width: number, callback: (width: number) => void): void;
    getRealHeight(): Promise<number>;
    getSoftMenuBarHeight(): Promise<number>;
  };
  KovRNCameraManagerWithResult: { openAppSettings(callback?: () => void): void };
  KovRNLocationManagerWithResult: {
    isLocationRelatedInfoAreAvailable(callback: (available: boolean) => void): void;
    checkIsCameraAllowed(callback: (allowed: boolean) => void): void;
    getLocation(): Promise<{ latitude: number; longitude: number }>;
  };
  /** Works while somebody listens. */
  KovRNAccelerometer: Emits<{
    /** The pull along the phone's short side: about 10 on Android, and -1 on iPhones, when it lies on its left side. */
    Accelerometer: { x: number };
    AccelerometerError: string;
  }>;
  KovRNLocationServiceBackground: { startBackgroundService(...values: unknown[]): void; stopBackgroundService(): void };
  KovRNLoggingUtil: { logEntry(tag: string, text: string): void };
  KovRNVoiceAssistant: {
    requestPermission(callback: (allowed: boolean) => void): void;
    /** Writes down what the customer says next: "" after silence. */
    listen(): Promise<string>;
    stopListening(): void;
  };
  KovRNAppToApp: { sendResult: Answers };
  /** Opens another application of the bank, or its page in the store. */
  ContainerAppLauncher: {
    isAppInstalled(scheme: string): Promise<boolean>;
    openContainerAppWithParameters(app: string, parameters: object): Promise<unknown>;
  };
  KovRNAnalyticsCentral: {
    sendPiwikView(screen: string): void;
    sendPiwikViewWithAgencyAccount(screen: string, branch: string, account: string): void;
    sendPiwikViewWithParameters(screen: string, params: object): void;
    sendPiwikEvent(category: string, action: string, name: string, level?: number): void;
    sendEventWithPersonalizedVariables(category: string, action: string, name: string, params: object): void;
    sendEventWithPersonalizedVariablesOrdered(
      category: string,
      action: string,
      name: string,
      params: object,
      orderedKeys: string[],
    ): void;
    sendEvent(name: string, params?: object): void;
    sendFirebaseEvent(name: string, params?: object): void;
    sendFabricEvent(name: string, params?: object): void;
    sendGoogleAnalyticsEvent(name: string, params?: object): void;
    sendAdjustEvent(screen: string): void;
    sendAdjustEventWithToken(token: string): void;
    sendGoogleAssistantActionStatus(token: string, done: boolean): void;
    leaveBreadCrumb(message: string, status?: string, url?: string): void;
    startVisitorSession(area: string, visitor: string, dimensions: object): void;
    startTrace(name: string): void;
    stopTrace(name: string): void;
  };
  /** The phone's protected storage: what opens an account is kept nowhere else. */
  KovRNSecureStorage: {
    get(key: string): Promise<string | null>;
    put(key: string, value: string): Promise<void>;
    remove(key: string): Promise<void>;
  };
  KovRNContacts: {
    /** Whether the customer has allowed to read them. */
    isAllowed(): Promise<boolean>;
    /** Has the phone ask the customer. After a refusal it may not ask again: only its settings help then. */
    requestPermission(): Promise<boolean>;
    getAll(): Promise<PhoneContact[]>;
  };
  KovRNClipboard: { setString(text: string): void; getString(): Promise<string> };
  KovRNFiles: {
    /** Opens the share sheet; closing it is no failure. */
    shareFile(file: FileToShare): Promise<void>;
    shareText(content: SharedText): Promise<void>;
    /** Writes into the phone's documents folder. */
    save(file: { base64Content: string; fileName: string }): Promise<void>;
    /** Base64 text of a picture that the phone keeps under a tag. */
    readImage(tag: string): Promise<string>;
  };
}

/** Any module and any operation may be missing: shells are older and newer than the application. */
export type Shell = { fetch: typeof globalThis.fetch; openSocket?(url: string, protocols: string[]): WebSocket } & {
  [M in keyof NativeModules]?: Partial<NativeModules[M]>;
};
