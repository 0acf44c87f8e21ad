/*
 * Builds the object that stands in for the native app's modules. Its functions share the state
 * inside `createPhone`: listeners by event, fingerprint tokens, one pending operation and the
 * device's id; tokens and id are also stored for the next start. What needs a person goes through
 * `phone.holder`, and the return from a native screen is announced as `OnResume`. Requests use the
 * given `fetch`, or by default one that diverts those for the bank's hosts to the sandbox.
 */
import type { NativeModules, Shell } from '@/core/shell';
import { deviceTexts } from '@/core/storage/device';
import { BANK_PATH, HOSTS, PENDENCIES, RELEASE_PATH, TAB_HEADER } from '../hosts';
import { createContacts } from './contacts';
import { createClipboard, createFiles, toBase64 } from './files';
import { createFinances } from './finances';
import { createHearing } from './hearing';
import { browserHolder, type Holder } from './holder';
import { createInbox } from './inbox';
import { recall, remember } from './memory';
import { followMotion } from './motion';
import { APP_VERSION, createNativeShell } from './native-shell';
import { followSmsLinks } from './sms-links';
import { textSize } from './text-size';
import { createWallet } from './wallet';

/** Everything that the native app provides, and some functions that only exist in the simulation. */
export type Phone = Shell &
  NativeModules & {
    /**
     * Screens and modules share the same function, so a test that passes its own sees the requests
     * of both.
     */
    fetch: typeof fetch;
    /**
     * Looked up again for each question, so a test can replace it on a phone that is already in
     * use.
     */
    holder: Holder;
    /** Simulates an event on the phone: `phone.emit('AtoSmsReceived', { smsToken: '123456' })`. */
    emit(event: string, data?: unknown): void;
    /** Everything sent to the analytics services. Each entry starts with the name of the function. */
    reported: unknown[][];
  };

/**
 * Everything is optional. Without a socket function, `openSocket` stays undefined, while the
 * others have defaults.
 */
interface Options {
  platform?: 'android' | 'ios';
  fetch?: typeof fetch;
  openSocket?: Shell['openSocket'];
  holder?: Holder;
}

/** Where the browser stores what a phone would encrypt. */
export const SECRETS = 'sandbox:secret:';

/** Sends requests for the bank's servers to the sandbox. */
function besidePage(): typeof fetch {
  // Created once for each `besidePage`, so all diverted requests of a loaded page carry the same
  // id, and another tab's carry a different one.
  const tab = randomId();
  return (address, message) => {
    // A relative address is resolved against the page. It then has the page's host and normally
    // goes out unchanged.
    const { host, pathname, search } = new URL(String(address), window.location.href);
    // This `fetch` is the global one; the option of the same name only exists inside
    // `createPhone`.
    if (!Object.values(HOSTS).includes(host)) return fetch(address, message);
    // A copy, so that the caller's own headers don't get the extra one.
    const headers = new Headers(message?.headers);
    headers.set(TAB_HEADER, tab);
    return fetch(`${BANK_PATH}${host}${pathname}${search}`, { ...message, headers });
  };
}

/** A simulation of the native app and its phone, for the browser and for tests. */
export function createPhone({
  platform = 'android',
  fetch = besidePage(),
  openSocket,
  holder = browserHolder,
}: Options = {}): Phone {
  const listeners = new Map<string, Set<(data: any) => void>>();
  const addListener = (event: string, callback: (data: any) => void) => {
    // As the callbacks form a set, one that is added twice for an event is called once, and
    // removing either subscription ends both.
    const called = listeners.get(event) ?? new Set();
    listeners.set(event, called.add(callback));
    return { remove: () => void called.delete(callback) };
  };
  const emit = (event: string, data?: unknown) => {
    // Goes through a copy, because callbacks may add or remove listeners. Without it, one added
    // during the event would be called for that event too. An event without listeners does
    // nothing.
    for (const callback of [...(listeners.get(event) ?? [])]) callback(data);
  };

  // If nothing is stored, `recall` gives undefined and the map starts empty.
  const tokens = new Map(recall<[string, string][]>('tokens'));
  const deviceId = rememberedDeviceId();
  const clipboard = createClipboard();
  const reported: unknown[][] = [];
  // There is room for one operation: a later one replaces it.
  let pending: { operation: string; kind: string; params: object } | undefined;

  // Tells the bank about a release before the app hears of the return, so an app that then asks
  // for its status gets the new one. If the holder or the request fails, `OnResume` isn't sent.
  const visit = async (action: string, params?: object | null) => {
    const isReleased = await phone.holder.visitNativeScreen(action, params);
    if (isReleased) await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${RELEASE_PATH}`, { method: 'POST' });
    emit('OnResume');
  };
  /** Like the phone's own, it doesn't tell when the customer returns. */
  const leave = (action: string, params?: object | null) => void visit(action, params);
  /** The native app has no screen for pendencies of its own: it returns to the app with an operation that opens them. */
  const render = (action: string, params?: object | null) => {
    // `tela/Pendencias/entrada` takes the way below; all other actions lead to the holder.
    if (!action.includes('tela/Pendencias/')) return leave(action, params);
    pending = { operation: '', kind: 'ADDRESSED_TO_REACT_PENDING_OPERATION', params: { opr: PENDENCIES } };
    // Waits until the caller has finished. By then the operation is set, so whoever reacts to the
    // event finds it.
    setTimeout(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  // Calls back after a cancelled choice too, with an empty text and size 0, so callers must check
  // for that.
  const choose = async (kind: Parameters<Holder['chooseFile']>[0], callback: (base64: string, size: number) => void) => {
    const file = await phone.holder.chooseFile(kind);
    callback(file ? await toBase64(file) : '', file?.size ?? 0);
  };

  // The helpers above use `phone` only when they are called, so none of them may run while this
  // object is still being built.
  const phone: Phone = {
    fetch,
    openSocket,
    holder,
    emit,
    reported,
    NativeShell: createNativeShell(),
    KovRNRequestInterceptor: { isReady: async () => true, addListener },
    KovRNNativeConstants: HOSTS,
    KovRNRenderer: { execute: render },
    KovRNSettings: {
      getAppVersion: async () => APP_VERSION,
      getEnvironmentData: async () =>
        JSON.stringify({ environment: 'desenvolvimento', isReleaseBuild: false, localServer: 'localhost:8081' }),
      setStyle() {},
      openSettings: () => leave('Ajustes do telefone'),
      requestTracking: () => phone.holder.agree('Permitir que o Kov acompanhe sua atividade?'),
    },
    KovRNPlatform: { OS: 'web', getPlatform: () => platform },
    KovRNLoginManager: {
      addListener,
      getParameterLogin(account, onValues, onFail) {
        // An account without any fields gets no values, only the failure callback.
        if (Object.keys(account).length === 0) return onFail(); // they belong to an account
        const proof = randomId();
        // The id normally has four groups of eight digits: `slice(0, 8)` is the first group and
        // `slice(9)` the other three, without the hyphen between them.
        onValues(proof, `notification-${deviceId}`, deviceId, proof.slice(0, 8), proof.slice(9), '', JSON.stringify(account));
      },
      async adoptNewId() {}, // this phone never creates one
      // Only stores the operation. Nothing happens until the app asks for it.
      setPendingOperation(operation, params, kind) {
        pending = { operation, kind, params };
      },
      // Without a pending operation, the callback isn't called at all. The account makes no
      // difference here.
      checkAndExecutePendingOperationForAccount(_account, callback) {
        if (!pending) return;
        const { operation, kind, params } = pending;
        if (kind === 'OPEN_NATIVE_SCREEN') {
          // Cleared before leaving, so that the return doesn't open the same screen again. Other
          // kinds stay pending until `cleanPendingOperation` or until another one replaces them.
          pending = undefined;
          leave(operation);
        }
        callback(kind, params);
      },
      cleanPendingOperation() {
        pending = undefined;
      },
    },
    KovRNAccountManager: { setAccountList() {} },
    KovRNBiometry: {
      addListener,
      hasBiometry: platform === 'android',
      // The platform decides which of the two answers is true: `hasBiometry` on Android, this one
      // on iOS.
      isSupported: async () => platform === 'ios',
      // All fields except the token form the key, as JSON. `getToken` therefore has to receive the
      // same fields in the same order, or it won't find the token.
      async saveBiometry({ token, ...account }: { token?: string }) {
        if (token) tokens.set(JSON.stringify(account), token);
        else tokens.delete(JSON.stringify(account));
        // Stores the whole list after a deletion as well; otherwise the removed token would be
        // back after a reload.
        remember('tokens', [...tokens]);
        return true;
      },
      async getToken(account) {
        const token = tokens.get(JSON.stringify(account));
        // Rejects instead of returning undefined, so a missing token can't be mistaken for an
        // answer.
        if (!token) throw new Error('No token is kept for this account');
        return token;
      },
      async authenticate(description) {
        // Here a refusal is an error with a code, while `authenticateBiometry` resolves either way
        // and reports the outcome as an event.
        if (!(await phone.holder.agree(description))) throw Object.assign(new Error('Cancelled'), { code: '-1' });
      },
      async authenticateBiometry() {
        const recognised = await phone.holder.agree('Encoste o dedo no sensor. Reconhecer?');
        emit('UpdateBiometry', recognised ? { event: true } : { cancel: true });
      },
    },
    KovRNNotificationManager: {
      addListener,
      ...createInbox(fetch, () => emit('UpdateMessagesScreen')),
      // Unlike `leave`, this returns the visit, so the caller can wait until the customer is back.
      openNotification: (pushCode) => visit('Mensagem', { pushCode }),
      setNotificationStatus: (on, callback) => callback(on),
      showPreviews() {},
      showNotificationBadgeForLoggedUser: (callback) => callback(null, true),
      requestNotificationPermission: () => phone.holder.agree('Permitir notificações do Kov?'),
      requestNotificationPermissionOnSettings: () => phone.holder.agree('Permitir notificações do Kov?'),
    },
    KovRNEventEmitter: {
      addListener(event: string, callback: (data: any) => void) {
        const subscription = addListener(event, callback);
        if (event !== 'AAISMSEvent') return subscription;
        // Links come from here in addition to events from `emit`. Both have their own
        // subscription, so `remove` has to end the two.
        const stop = followSmsLinks(fetch, (url) => callback({ url }));
        return {
          remove() {
            subscription.remove();
            stop();
          },
        };
      },
      setIsReadyToReceive() {},
      closeNativeAppsFromConteiner() {},
    },
    KovRNFileSelector: {
      // The app passes a number: 0 is a photograph, 1 a picture and 2 a PDF. Another order in this
      // list would open the wrong choice.
      fileSelector: (kind, _options, callback) => choose((['photograph', 'picture', 'pdf'] as const)[kind], callback),
      camera: (_options, callback) => choose('photograph', callback),
    },
    KovRNPaymentPdf: {
      // Loads the PDF reader only when a bill is read. A PDF without a typed line gives "error"
      // instead of a rejection.
      read: async (uri, callback) => callback(await (await import('./pdf')).readBillPdf(uri)),
      simpleRead() {},
    },
    KovRNSelfie: {
      // A cancelled photograph arrives as an empty text and is passed on as undefined. The one
      // picture serves as the video too.
      selfie: (callback) => choose('photograph', (image) => callback(image ? { image, video: image } : undefined)),
    },
    KovRNCaptcha: { getToken: async (action) => ({ success: true, token: `${action}-${randomId()}` }) },
    KovRNKovCodeController: {
      initialize: async () => true,
      signTokenWithKey: async (text) => btoa(`${deviceId}:${text}`),
    },
    KovRNMarket: {
      openMarket: () => leave('Loja de aplicativos'),
      openMarketReview: () => leave('Avaliação na loja de aplicativos'),
    },
    KovRNGooglePay: createWallet(fetch, deviceId),
    KovRNApplePay: { canAddCard: async () => platform === 'ios' },
    KovRNTesvar: createFinances(fetch),
    KovRNUtils: {
      realWindowHeight: async () => window.innerHeight,
      forceChangeContextHM() {},
      clearContextHM() {},
      getCompleteURL: (uri, callback) => callback(uri),
      // Looks only at the first characters and expects Base64 without a `data:` prefix. Resolving
      // means yes, rejecting means no.
      async isImageValid(base64) {
        // The last one is SVG, which the sandbox's shops draw their pictures with.
        if (!/^(iVBOR|\/9j\/|R0lG|UklG|PHN2)/.test(base64)) throw new Error('The content is no image');
      },
      getNicknameAndDeviceId: async () => ({ idDispositivo: deviceId, apelido: 'Meu telefone' }),
      getTouchType: async () => 'FINGER',
      restartTouchTypeCapture() {},
      initializeVskSdk: async () => {},
      getIdSessionVsk: async () => `vsk-${deviceId}`,
      encryptPassword6: async (password) => `vsk:${btoa(password)}`,
      generateTokenForDeviceLogin: async () => {},
      initializaVskIncognia: async () => {},
      clearIncogniaAccountId() {},
    },
    KovRNLayoutUtils: {
      has_soft_keys: false,
      has_immersive: false,
      soft_bar_height: 0,
      calculateHeightForText: (text, fontSize, width, callback) => callback(textSize(text, fontSize, width).height),
      calculateWidthForText: (text, fontSize, width, callback) => callback(textSize(text, fontSize, width).width),
      getRealHeight: async () => window.innerHeight,
      getSoftMenuBarHeight: async () => 0,
    },
    KovRNCameraManagerWithResult: {
      // The callback may be missing. It runs after the return, when `OnResume` has already been
      // sent.
      async openAppSettings(callback) {
        await visit('Ajustes do telefone');
        callback?.();
      },
    },
    KovRNLocationManagerWithResult: {
      isLocationRelatedInfoAreAvailable: (callback) => callback(true),
      checkIsCameraAllowed: (callback) => callback(true),
      getLocation: async () => ({ latitude: -15.7975, longitude: -47.8919 }),
    },
    KovRNAccelerometer: { addListener: followMotion(addListener, platform) },
    KovRNLocationServiceBackground: { startBackgroundService() {}, stopBackgroundService() {} },
    // Log later, so that the browser's console doesn't delay drawing.
    KovRNLoggingUtil: { logEntry: (tag, text) => void setTimeout(() => console.debug(`[${tag}] ${text}`)) },
    KovRNVoiceAssistant: {
      // Passes on yes or no. If the browser has no speech recognition, the line below adds
      // nothing, and `listen` is missing.
      requestPermission: (callback) => void phone.holder.agree('Permitir o uso do microfone?').then(callback),
      ...createHearing(),
    },
    KovRNAppToApp: { sendResult: async () => true },
    // Don't show the parameters, because they contain a token.
    ContainerAppLauncher: { isAppInstalled: async () => true, openContainerAppWithParameters: async (app) => leave(app) },
    KovRNAnalyticsCentral: analytics(reported),
    KovRNSecureStorage: {
      // The prefix keeps these entries apart from the app's other texts in the same storage, so
      // all three functions must use it.
      get: (key) => deviceTexts.get(SECRETS + key),
      put: (key, value) => deviceTexts.put(SECRETS + key, value),
      remove: (key) => deviceTexts.remove(SECRETS + key),
    },
    KovRNContacts: createContacts((question) => phone.holder.agree(question)),
    KovRNConnection: { isOffline: async () => !navigator.onLine },
    KovRNClipboard: clipboard,
    KovRNFiles: createFiles(clipboard),
  };
  return phone;
}

// `crypto.randomUUID` only works on secure pages, but the sandbox is sometimes opened without HTTPS.
const randomId = () => Array.from({ length: 4 }, () => Math.random().toString(16).slice(2, 10)).join('-');

/** The bank recognises a phone by its id, so the browser stores it. */
function rememberedDeviceId(): string {
  // A stored id wins over a new one. If the browser refuses to store it, the phone has another id
  // after each reload.
  const id = recall<string>('device') ?? randomId().toUpperCase();
  remember('device', id);
  return id;
}

/**
 * Any name read from this object gives a function that notes its call: `logEvent('a', 1)` adds
 * `['logEvent', 'a', 1]`. So the functions needn't be listed here. They return nothing.
 */
function analytics(reported: unknown[][]) {
  return new Proxy({} as NativeModules['KovRNAnalyticsCentral'], {
    get:
      (_, operation) =>
      (...told: unknown[]) =>
        void reported.push([operation, ...told]),
  });
}
