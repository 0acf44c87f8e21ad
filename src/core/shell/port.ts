// Everything that the application needs from the phone. On a phone native modules and packages provide it, in browsers and tests
// the sandbox does.

export interface Subscription {
  /** Calling it twice does no harm. */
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

/** An installed bundle. "LOCAL" means that its routes are in memory after its code has run. */
export interface InstalledBundle {
  name: string;
  version: string;
  bundleLocation?: 'LOCAL';
}

/** A picture of the customer's face with a short video, in Base64. Not all phones measure their sizes. */
export interface Selfie {
  image: string;
  video: string;
  sizeImage?: number;
  sizeVideo?: number;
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
  /** A link next to the message. Android ignores it, so there it has to be in the message. */
  url?: string;
  /** Title of Android's share sheet. */
  dialogTitle?: string;
}

export interface FileToSave {
  base64Content: string;
  fileName: string;
}

export interface FileToShare extends FileToSave {
  mimetype: string;
}

/** An entry of the phone's address book, exactly as the customer wrote it. Some phones give the whole name as `givenName`. */
export interface PhoneContact {
  id: string;
  givenName?: string;
  familyName?: string;
  phoneNumbers?: { number: string }[];
  emailAddresses?: { email: string }[];
}

/** Sources for `fileSelector`: 0 camera, 1 gallery, 2 PDF. */
export type FileSource = 0 | 1 | 2;
export type FileCallback = (base64: string, size: number) => void;
type Answers = (...values: unknown[]) => Promise<unknown>;

/**
 * Phones refuse a call with more or fewer values than the operation has. So no value is optional, and a press handler must not
 * pass on its event.
 */
export interface NativeModules {
  NativeShell: {
    bundleServerInfos(): Promise<ServerInfos>;
    installedBundles(): Promise<InstalledBundle[]>;
    /** Reads a file of an installed bundle, such as "routes.json". Rejects if it doesn't exist. */
    readBundleFile(bundle: string, path: string): Promise<string>;
    /** Expects a catalogue record as JSON text. If it fails, the error's message is a download status code. */
    installApp(catalogueRecordJson: string): Promise<void>;
    /** Runs the bundle's code, which calls `defineBundle`. Newer shells return a promise that resolves when the code has run. */
    openBundle(name: string, params: object): void | Promise<void>;
    /** Tells the shell that the first screen is visible, so that it can hide its splash screen. */
    onFinishLoad(bundle: string): void;
    resetLogin(): Promise<void>;
  };
  KovRNRequestInterceptor: { isReady(): Promise<boolean> } & Emits<{ ready: undefined }>;
  /** Host names only, without "https://". */
  KovRNNativeConstants: { DRAXEL_SERVER: string; CENTRALIZADOR_SERVER: string; OSTREL_SERVER: string; AAI_SERVER: string };
  KovRNRenderer: { execute(action: string, params: object | null | undefined): void };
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
    /** The phone has generated a `newDeviceID`, and uses it from now on. */
    adoptNewId(): Promise<void>;
    setPendingOperation(operation: string, params: object, kind: string, flag: boolean): void;
    checkAndExecutePendingOperationForAccount(account: object, callback: (kind: string, params: any) => void): void;
    cleanPendingOperation(): void;
  } & Emits<{ NavigateHome: object | undefined; Logout: undefined }>;
  /** iOS only. */
  KovRNAccountManager: { setAccountList(accounts: object[]): void };
  KovRNBiometry: {
    /** Whether the shell can recognise customers by fingerprint or face. */
    hasBiometry: boolean;
    /** Whether the system can, for phones on which the shell can't, and for all iPhones. */
    isSupported(): Promise<boolean>;
    /** `token` is what gets stored, and an empty one deletes it. The other members identify the account, as in `getToken`. */
    saveBiometry(params: object): Promise<boolean>;
    getToken(params: object): Promise<string>;
    authenticateBiometry(callback: () => void): void;
    /** Shows the system's own prompt. When it fails on an iPhone, the error has the system's `code`. */
    authenticate(description: string, fallbackLabel: string): Promise<void>;
  } & Emits<{ UpdateBiometry: { cancel?: unknown; event?: unknown } }>;
  KovRNNotificationManager: {
    /** JSON text with the messages that the bank sent to this phone, newest first. Deleted ones are missing. */
    getMessages(): Promise<string>;
    markMessagesAsRead(pushCodes: string[]): Promise<void>;
    deleteMessages(pushCodes: string[]): Promise<void>;
    /** Shows the page that the bank has made for this message. */
    openNotification(pushCode: string): Promise<void>;
    setNotificationStatus(on: boolean, callback: (on: boolean) => void): void;
    /**
     * The accounts whose notifications may say on the locked phone what they are about. For all others it only shows that there is
     * something new.
     */
    showPreviews(accounts: object[]): void;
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
    /** The account's data has changed on the native side, so the home must reload it. */
    PerformUpdateHome: undefined;
    /** The customer returns from a native screen. */
    OnResume: undefined;
    RequiresLogin: object | undefined;
    ApplicationWillBecomeInactive: undefined;
    OpenNotification: object | undefined;
  }>;
  KovRNFileSelector: {
    /** If the customer cancels, the callback gets "" and 0. */
    fileSelector(kind: FileSource, options: object, callback: FileCallback): void;
    camera(options: object, callback: FileCallback): void;
  };
  KovRNPaymentPdf: {
    /** Calls back with "error" if it couldn't read a bar code. */
    read(uri: string, callback: (code: string) => void): void;
    simpleRead(uri: unknown, callback: unknown): void;
  };
  /** A text instead of the pictures says why the face recognition has failed. Without any result, phones pass null. */
  KovRNSelfie: { selfie(callback: (result?: Partial<Selfie> | string | null) => void): void };
  /** Proves to the bank that the customer is a human being. Only browsers use this. On phones, a web page does it. */
  KovRNCaptcha: { getToken(action: string): Promise<{ success: boolean; reason?: string; token?: string }> };
  KovRNKovCodeController: { initialize(): Promise<unknown>; signTokenWithKey(text: string): Promise<string> };
  KovRNMarket: { openMarket(): void; openMarketReview(): void };
  KovRNGooglePay: {
    addGooglePay(card: object, callback: (result: true | string) => void): void;
    canAddCard(callback: (can: boolean) => void): void;
    /** The identifier of this phone's wallet. */
    retrieveDeviceIdentifier(): Promise<string>;
  };
  KovRNApplePay: { canAddCard(): Promise<boolean> };
  /** The month in the finance manager, which needn't begin on the 1st. */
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
    /** Rejects if the content isn't an image. */
    isImageValid(base64: string): Promise<void>;
    getNicknameAndDeviceId(): Promise<{ idDispositivo: string; apelido: string }>;
    /** How the customer last touched the screen. */
    getTouchType(): Promise<string>;
    restartTouchTypeCapture(): void;
    initializeVskSdk(): Promise<void>;
    getIdSessionVsk(): Promise<string>;
    /** Encrypts a card password as the gateway expects it. */
    encryptPassword6(password: string): Promise<string>;
    generateTokenForDeviceLogin(): Promise<void>;
    initializaVskIncognia(): Promise<void>;
    clearIncogniaAccountId(): void;
  };
  KovRNLayoutUtils: {
    /** Whether Android shows its navigation keys on the screen. */
    has_soft_keys: boolean;
    has_immersive: boolean;
    soft_bar_height: number;
    calculateHeightForText(text: string, fontSize: number, width: number, callback: (height: number) => void): void;
    calculateWidthForText(text: string, fontSize: number, width: number, callback: (width: number) => void): void;
    getRealHeight(): Promise<number>;
    getSoftMenuBarHeight(): Promise<number>;
  };
  KovRNCameraManagerWithResult: { openAppSettings(callback: () => void): void };
  KovRNLocationManagerWithResult: {
    isLocationRelatedInfoAreAvailable(callback: (available: boolean) => void): void;
    checkIsCameraAllowed(callback: (allowed: boolean) => void): void;
    /** On iPhones, this first asks for the permission if the customer has never decided. Fails without it. */
    getLocation(): Promise<{ latitude: number; longitude: number }>;
  };
  /** Measures only while there is a listener. */
  KovRNAccelerometer: Emits<{
    /**
     * The acceleration along the phone's short side. When the phone lies on its left side, it is about 10 on Android and -1 on
     * iPhones.
     */
    Accelerometer: { x: number };
    AccelerometerError: string;
  }>;
  KovRNLocationServiceBackground: { startBackgroundService(...values: unknown[]): void; stopBackgroundService(): void };
  KovRNLoggingUtil: { logEntry(tag: string, text: string): void };
  KovRNVoiceAssistant: {
    requestPermission(callback: (allowed: boolean) => void): void;
    /**
     * Speech recognition: resolves to what the customer says next, or to "" after a silence. Phones that can't recognise speech
     * don't have it.
     */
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
    sendPiwikEvent(category: string, action: string, name: string, level: { value: number } | undefined): void;
    sendEventWithPersonalizedVariables(category: string, action: string, name: string, params: object): void;
    sendEventWithPersonalizedVariablesOrdered(
      category: string,
      action: string,
      name: string,
      params: object,
      orderedKeys: string[],
    ): void;
    sendEvent(name: string, params: object | undefined): void;
    sendFirebaseEvent(name: string, params: object | undefined): void;
    sendFabricEvent(name: string, params: object | undefined): void;
    sendGoogleAnalyticsEvent(name: string, params: object | undefined): void;
    sendAdjustEvent(screen: string): void;
    sendAdjustEventWithToken(token: string): void;
    sendGoogleAssistantActionStatus(token: string, done: boolean): void;
    leaveBreadCrumb(message: string, status: string | undefined, url: string | undefined): void;
    startVisitorSession(area: string, visitor: string, dimensions: object): void;
    startTrace(name: string): void;
    stopTrace(name: string): void;
  };
  /** The phone's encrypted storage. Everything that gives access to an account must be stored here and nowhere else. */
  KovRNSecureStorage: {
    get(key: string): Promise<string | null>;
    put(key: string, value: string): Promise<void>;
    remove(key: string): Promise<void>;
  };
  KovRNContacts: {
    /** Whether the customer has allowed us to read the contacts. An iPhone may ask that now, if it hasn't yet. */
    isAllowed(): Promise<boolean>;
    /**
     * Asks for the permission. After a refusal the phone may not ask again, and the customer has to change it in the settings.
     */
    requestPermission(): Promise<boolean>;
    getAll(): Promise<PhoneContact[]>;
  };
  /** Only true if the phone has no network at all, so that whatever is sent now can't leave it. */
  KovRNConnection: { isOffline(): Promise<boolean> };
  KovRNClipboard: { setString(text: string): void; getString(): Promise<string> };
  KovRNFiles: {
    /** Opens the share sheet. Closing it isn't an error. */
    shareFile(file: FileToShare): Promise<void>;
    /** Deletes the copies from which other apps have read the shared files. */
    forgetShared(): Promise<void>;
    shareText(content: SharedText): Promise<void>;
    /** Saves the file where the customer can find it: in the documents of an iPhone or the downloads of an Android phone. */
    save(file: FileToSave): Promise<void>;
    /** A picture that the phone has stored under this tag, as Base64. */
    readImage(tag: string): Promise<string>;
  };
}

/** Every module and operation may be missing, because the installed shell can be older than the application. */
export type Shell = { [M in keyof NativeModules]?: Partial<NativeModules[M]> } & {
  /** The sandbox's way to its bank, instead of the phone's. */
  fetch?: typeof globalThis.fetch;
  openSocket?(url: string, protocols: string[]): WebSocket;
};
