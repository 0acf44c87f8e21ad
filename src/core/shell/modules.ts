/*
 * Builds the table of native modules that callers use, so that each listed member has an answer
 * even on a phone that lacks it. A call looks up its member through find(), which asks the
 * installed simulation or else the phone, and takes the entry in `fallbacks` if nothing is found.
 * This happens at the time of the call, so a shell that is installed after loading still takes
 * effect. The keys of `fallbacks` also decide what exists: a module or member without an entry
 * there can't be reached through `nativeModules`.
 */
import { KovError } from '@/core/records';
import { onPhone } from './phone';
import type { NativeModules, Shell } from './port';

// Who answers a call to the phone: the bank's shell. If the installed one can't, a package does (see phone.ts), and otherwise the
// `fallbacks` below.

let simulated: Shell | undefined;

/** Replaces the phone in browsers and tests. */
export function installShell(shell: Shell): void {
  // The new shell replaces the previous one as a whole. Members it lacks go to `fallbacks` and not
  // to the real phone, which find() only asks while there is no simulation.
  simulated = shell;
}

/**
 * A missing module and a missing member both give undefined here. The fallback is left out on
 * purpose of the result, so that shellHas() can tell a real operation from a substitute.
 */
const find = (module: keyof NativeModules, member: string): any =>
  simulated ? (simulated[module] as Record<string, unknown> | undefined)?.[member] : onPhone(module, member);

/** Older shells don't have all operations. Check with this before using a newer one. */
export const shellHas = <M extends keyof NativeModules>(module: M, operation: keyof NativeModules[M] & string): boolean =>
  find(module, operation) !== undefined;

/** Every HTTP request of the application goes through this. */
export const shellFetch: typeof fetch = (...request) => (simulated?.fetch ?? globalThis.fetch)(...request);

/** Every WebSocket goes through this. */
export const shellSocket = (url: string, protocols: string[]): WebSocket =>
  simulated?.openSocket?.(url, protocols) ?? new WebSocket(url, protocols);

/** For customers: why they can't go on, and where they can. */
export const NOT_AVAILABLE =
  'Esta versão do aplicativo não faz isso neste celular. Atualize o Kov, ligue para 0800 404 0001 ou vá a uma agência.';
/**
 * The call has no effect, and the caller gets no sign of that. Use it only where nobody needs to
 * know.
 */
const nothing = () => {};
/**
 * Makes the error when it is called. A rejected promise made in advance would be reported as
 * unhandled while the application loads.
 */
const refuse = () => Promise.reject(new KovError(NOT_AVAILABLE));
/**
 * Accepts listeners but never calls them. The returned object still needs remove(), because
 * callers use it when they clean up.
 */
const unheard = { addListener: () => ({ remove: nothing }) };

/** Has an entry for every function, because the calls are made from this table. */
const fallbacks: NativeModules = {
  NativeShell: {
    bundleServerInfos: refuse,
    // An empty list instead of a refusal, since having no installed bundles is a valid answer.
    installedBundles: async () => [],
    readBundleFile: refuse,
    installApp: refuse,
    openBundle: refuse,
    onFinishLoad: nothing,
    resetLogin: refuse,
  },
  // Without an interceptor there is nothing to wait for.
  KovRNRequestInterceptor: { isReady: async () => true, ...unheard },
  KovRNNativeConstants: { DRAXEL_SERVER: '', CENTRALIZADOR_SERVER: '', OSTREL_SERVER: '', AAI_SERVER: '' },
  KovRNRenderer: { execute: nothing },
  KovRNSettings: {
    getAppVersion: async () => '',
    getEnvironmentData: async () => '',
    setStyle: nothing,
    openSettings: nothing,
    requestTracking: async () => false,
  },
  KovRNPlatform: { OS: 'android', getPlatform: () => 'android' },
  KovRNLoginManager: {
    // Has to call onFail, or the promise of KovLoginParameters would stay pending and the login
    // with it.
    getParameterLogin: (_account, _onValues, onFail) => onFail(),
    adoptNewId: refuse,
    setPendingOperation: nothing,
    checkAndExecutePendingOperationForAccount: nothing,
    cleanPendingOperation: nothing,
    ...unheard,
  },
  KovRNAccountManager: { setAccountList: nothing },
  KovRNBiometry: {
    hasBiometry: false,
    // Says no in advance, in line with authenticate() below, which rejects.
    isSupported: async () => false,
    saveBiometry: async () => false,
    getToken: refuse,
    authenticateBiometry: nothing,
    authenticate: refuse,
    ...unheard,
  },
  KovRNNotificationManager: {
    getMessages: refuse,
    markMessagesAsRead: refuse,
    deleteMessages: refuse,
    openNotification: refuse,
    // Reports false whatever was asked for, because nothing has been switched on.
    setNotificationStatus: (_on, callback) => callback(false),
    showPreviews: nothing,
    // The error comes first and the badge stays hidden, so a caller that ignores the error still
    // shows nothing wrong.
    showNotificationBadge: (callback) => callback(NOT_AVAILABLE, false),
    showNotificationBadgeForLoggedUser: (callback) => callback(NOT_AVAILABLE, false),
    requestNotificationPermission: async () => false,
    requestNotificationPermissionOnSettings: async () => false,
    ...unheard,
  },
  KovRNEventEmitter: { setIsReadyToReceive: nothing, closeNativeAppsFromConteiner: nothing, ...unheard },
  KovRNFileSelector: {
    // Answers as if no file had been chosen, so the caller isn't left waiting.
    fileSelector: (_kind, _options, callback) => callback('', 0),
    camera: (_options, callback) => callback('', 0),
  },
  KovRNPaymentPdf: { read: (_uri, callback) => callback('error'), simpleRead: nothing },
  KovRNSelfie: { selfie: (callback) => callback() },
  KovRNCaptcha: { getToken: refuse },
  KovRNKovCodeController: { initialize: refuse, signTokenWithKey: refuse },
  KovRNMarket: { openMarket: nothing, openMarketReview: nothing },
  KovRNGooglePay: {
    // This operation has no separate channel for errors: any text in place of true is the reason
    // for the failure.
    addGooglePay: (_card, callback) => callback('A carteira digital não está disponível neste aparelho.'),
    canAddCard: (callback) => callback(false),
    retrieveDeviceIdentifier: refuse,
  },
  KovRNApplePay: { canAddCard: async () => false },
  KovRNTesvar: { getClientData: (callback) => callback(NOT_AVAILABLE), changeUserDate: refuse },
  KovRNUtils: {
    realWindowHeight: refuse,
    forceChangeContextHM: nothing,
    clearContextHM: nothing,
    // The address goes back unchanged, so the caller can continue with what it had.
    getCompleteURL: (uri, callback) => callback(uri),
    isImageValid: refuse,
    getNicknameAndDeviceId: refuse,
    getTouchType: async () => '',
    restartTouchTypeCapture: nothing,
    initializeVskSdk: refuse,
    getIdSessionVsk: refuse,
    encryptPassword6: refuse,
    generateTokenForDeviceLogin: refuse,
    initializaVskIncognia: refuse,
    clearIncogniaAccountId: nothing,
  },
  KovRNLayoutUtils: {
    has_soft_keys: false,
    has_immersive: false,
    soft_bar_height: 0,
    calculateHeightForText: (_text, _fontSize, _width, callback) => callback(0),
    calculateWidthForText: (_text, _fontSize, _width, callback) => callback(0),
    getRealHeight: refuse,
    getSoftMenuBarHeight: async () => 0,
  },
  KovRNCameraManagerWithResult: { openAppSettings: (callback) => callback?.() },
  KovRNLocationManagerWithResult: {
    isLocationRelatedInfoAreAvailable: (callback) => callback(false),
    // If that isn't known, nobody is sent to the settings.
    checkIsCameraAllowed: (callback) => callback(true),
    getLocation: refuse,
  },
  KovRNAccelerometer: unheard,
  KovRNLocationServiceBackground: { startBackgroundService: nothing, stopBackgroundService: nothing },
  KovRNLoggingUtil: { logEntry: (tag, text) => console.info(tag, text) },
  KovRNVoiceAssistant: { requestPermission: (callback) => callback(false), listen: refuse, stopListening: nothing },
  KovRNAppToApp: { sendResult: refuse },
  ContainerAppLauncher: { isAppInstalled: async () => false, openContainerAppWithParameters: refuse },
  KovRNAnalyticsCentral: {
    sendPiwikView: nothing,
    sendPiwikViewWithAgencyAccount: nothing,
    sendPiwikViewWithParameters: nothing,
    sendPiwikEvent: nothing,
    sendEventWithPersonalizedVariables: nothing,
    sendEventWithPersonalizedVariablesOrdered: nothing,
    sendEvent: nothing,
    sendFirebaseEvent: nothing,
    sendFabricEvent: nothing,
    sendGoogleAnalyticsEvent: nothing,
    sendAdjustEvent: nothing,
    sendAdjustEventWithToken: nothing,
    sendGoogleAssistantActionStatus: nothing,
    leaveBreadCrumb: nothing,
    startVisitorSession: nothing,
    startTrace: nothing,
    stopTrace: nothing,
  },
  // Nothing can have been stored, so there is also nothing to find or to remove.
  KovRNSecureStorage: { get: async () => null, put: refuse, remove: async () => {} },
  KovRNContacts: { isAllowed: refuse, requestPermission: refuse, getAll: refuse },
  KovRNConnection: { isOffline: async () => false },
  KovRNClipboard: { setString: nothing, getString: async () => '' },
  KovRNFiles: { shareFile: refuse, forgetShared: async () => {}, shareText: refuse, save: refuse, readImage: refuse },
};

function callsTo(module: keyof NativeModules) {
  const calls = {};
  for (const [member, fallback] of Object.entries(fallbacks[module])) {
    // Only null and undefined lead to the fallback. Values such as false or 0 count as answers: if
    // a shell says that `soft_bar_height` is 0, that 0 is used.
    const answer = () => find(module, member) ?? fallback;
    // The wrapper stays the same while the function behind it is looked up on each call. So
    // index.ts can take `KovRNSelfie.selfie` out once and still reach a shell installed later. The
    // found function is called without `this`. Plain values get a getter below for the same
    // reason, as copying them would fix them at loading time.
    if (typeof fallback === 'function') Object.assign(calls, { [member]: (...values: unknown[]) => answer()(...values) });
    else Object.defineProperty(calls, member, { enumerable: true, get: answer });
  }
  return calls;
}

/**
 * The objects are made once and never exchanged, which is why index.ts can export them by
 * destructuring. The cast is needed because Object.fromEntries() forgets which key belongs to
 * which type.
 */
export const nativeModules = Object.fromEntries(
  Object.keys(fallbacks).map((module) => [module, callsTo(module as keyof NativeModules)]),
) as unknown as NativeModules;
