// Stand-ins for the native modules of React Native, of its packages and of the bank's own shell.
import { SCALE } from './layout.mjs';

/** Does nothing when the app calls something other than what is given. */
export const quiet = (given = {}) =>
  new Proxy(
    { getConstants: () => ({}), ...given },
    { get: (module, name) => module[name] ?? (name === 'then' ? undefined : () => {}) },
  );

/** Animations end almost at once. */
function animations(attempt) {
  const running = new Map();
  const finish = (id, finished, value) => {
    const tell = running.get(id);
    running.delete(id);
    if (tell) attempt(() => tell({ finished, value }));
  };
  return quiet({
    startAnimatingNode(id, _node, { iterations, toValue = 0 }, tell) {
      running.set(id, tell);
      if (iterations !== -1) setTimeout(() => finish(id, true, toValue), 40);
    },
    stopAnimation: (id) => setTimeout(() => finish(id, false, 0), 0),
  });
}

/**
 * What React Native and packages need. `report` gets what the app throws, `say` what it tells the screen reader, `swipes` its gestures, and
 * `bars` what it wants of the phone's own bars.
 */
export function packageModules({ device, attempt, report, say, dom, swipes, bars }) {
  const { platform, insets, frame, fontScale } = device;
  const screen = { width: frame.width, height: frame.height, scale: SCALE, fontScale };
  const pixels = { ...screen, width: frame.width * SCALE, height: frame.height * SCALE, densityDpi: 160 * SCALE };
  const [stored, secrets] = [new Map(), new Map()];
  const answerNo = (answer) => answer(false);
  const answerYes = (answer) => answer(true);
  const accessibility = quiet({
    announceForAccessibility: say,
    isReduceMotionEnabled: answerNo,
    isTouchExplorationEnabled: answerYes,
    isAccessibilityServiceEnabled: answerNo,
    isInvertColorsEnabled: answerNo,
    isHighTextContrastEnabled: answerNo,
    isGrayscaleEnabled: answerNo,
    getCurrentBoldTextState: answerNo,
    getCurrentVoiceOverState: answerYes,
    getCurrentReduceMotionState: answerNo,
    getCurrentGrayscaleState: answerNo,
    getCurrentInvertColorsState: answerNo,
    getCurrentReduceTransparencyState: answerNo,
    getCurrentDarkerSystemColorsState: answerNo,
    getCurrentPrefersCrossFadeTransitionsState: answerNo,
    getRecommendedTimeoutMillis: (time, answer) => answer(time),
  });
  const links = quiet({ getInitialURL: async () => null, canOpenURL: async () => true, openURL: async () => {} });
  const animated = animations(attempt);
  return {
    PlatformConstants: quiet({
      getConstants: () => ({
        reactNativeVersion: { major: 0, minor: 0, patch: 0 },
        ...(platform === 'ios'
          ? { osVersion: '17.4', systemName: 'iOS', interfaceIdiom: 'phone' }
          : { Version: 34, Release: '14' }),
      }),
    }),
    DeviceInfo: quiet({
      getConstants: () => ({
        Dimensions:
          platform === 'ios' ? { window: screen, screen } : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      }),
    }),
    SourceCode: quiet({ getConstants: () => ({ scriptURL: 'file:///main.jsbundle' }) }),
    ExceptionsManager: quiet({ reportException: ({ message, stack }) => report(message, stack) }),
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask: (task) => queueMicrotask(() => attempt(task)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (task) => setTimeout(() => attempt(() => task({ didTimeout: false, timeRemaining: () => 20 })), 5),
      cancelIdleCallback: clearTimeout,
    },
    NativeDOMCxx: quiet(dom),
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    UIManager: quiet(),
    AppState: quiet({
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (answer) => answer({ app_state: 'active' }),
    }),
    Appearance: quiet({ getColorScheme: () => 'light' }),
    AccessibilityInfo: accessibility,
    AccessibilityManager: accessibility,
    StatusBarManager: quiet({
      getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      getHeight: (answer) => answer({ height: insets.top }),
      setStyle(style) {
        bars.clock = style;
      },
    }),
    KeyboardObserver: quiet(),
    DeviceEventManager: quiet(),
    I18nManager: quiet({ getConstants: () => ({ isRTL: false, localeIdentifier: 'pt_BR' }) }),
    ImageLoader: quiet({
      prefetchImage: async () => true,
      getSize: async () => ({ width: 100, height: 100 }),
      getSizeWithHeaders: async () => ({ width: 100, height: 100 }),
      queryCache: async () => ({}),
    }),
    LinkingManager: links,
    IntentAndroid: links,
    Clipboard: quiet({ getString: async () => '' }),
    PermissionsAndroid: quiet({
      checkPermission: async () => false,
      requestPermission: async () => 'denied',
      requestMultiplePermissions: async (names) => Object.fromEntries(names.map((name) => [name, 'denied'])),
    }),
    Vibration: quiet(),
    SoundManager: quiet(),
    DialogManagerAndroid: quiet(),
    WebSocketModule: quiet(),
    RNAsyncStorage: quiet({
      getValues: async (_, keys) => keys.map((key) => ({ key, value: stored.get(key) ?? null })),
      async setValues(_, entries) {
        for (const { key, value } of entries) stored.set(key, value);
        return entries;
      },
      removeValues: async (_, keys) => keys.forEach((key) => void stored.delete(key)),
      getKeys: async () => [...stored.keys()],
      clearStorage: async () => stored.clear(),
      legacy_multiGet: async () => [],
    }),
    RNKeychainManager: quiet({
      getGenericPasswordForOptions: async ({ service }) =>
        secrets.has(service) && { username: 'kov', password: secrets.get(service), service, storage: '' },
      async setGenericPasswordForOptions({ service }, _, password) {
        secrets.set(service, password);
        return { service, storage: '' };
      },
      resetGenericPasswordForOptions: async ({ service }) => secrets.delete(service),
      getSupportedBiometryType: async () => null,
    }),
    RNCNetInfo: quiet({ getCurrentState: async () => ({ type: 'wifi' }) }),
    RNCGeolocation: quiet({ getCurrentPosition: (_, found) => found({ coords: { latitude: -15.7975, longitude: -47.8919 } }) }),
    RNGestureHandlerModule: quiet({
      install: () => true,
      installUIRuntimeBindings: () => true,
      createGestureHandler: (_, id, { enabled = true }) => swipes.set(id, enabled),
      setGestureHandlerConfig: (id, { enabled = true }) => swipes.set(id, enabled),
      dropGestureHandler: (id) => swipes.delete(id),
    }),
    RNCameraKitModule: quiet({
      requestDeviceCameraAuthorization: async () => true,
      checkDeviceCameraAuthorizationStatus: async () => true,
    }),
    RNCWebViewModule: quiet({ isFileUploadSupported: async () => true }),
    RNSVGRenderableModule: quiet(),
    RNSVGSvgViewModule: quiet(),
    RNShare: quiet(),
    RNSModule: quiet(),
    RNCSafeAreaContext: quiet({
      getConstants: () => ({
        initialWindowMetrics: { insets, frame },
      }),
    }),
  };
}

/**
 * What the bank's own shell must have for customers to log in and pay. The app does without the rest, as it does with older shells.
 * `bundles` has `names`, the `routes` of each and a function to `run` one.
 */
export const shellModules = ({ device, hosts, bundles }) => ({
  NativeShell: {
    bundleServerInfos: async () => ({ versaoApp: '9.4.0' }),
    installedBundles: async () => bundles.names.map((name) => ({ name, version: '9.4.0', bundleLocation: 'REMOTE' })),
    async readBundleFile(name, file) {
      if (file !== 'routes.json') throw new Error(`${name} has no ${file}`);
      return JSON.stringify(bundles.routes(name));
    },
    installApp: async () => {},
    openBundle: async (name) => bundles.run(name),
    onFinishLoad() {},
    resetLogin: async () => {},
  },
  KovRNNativeConstants: { getConstants: () => hosts },
  KovRNRequestInterceptor: quiet({ isReady: async () => true }),
  KovRNLoginManager: quiet({
    getParameterLogin: (given, answer) => answer('idh', 'notification', 'PHONE-1', 'salt', 'text', '', JSON.stringify(given)),
    adoptNewId: async () => {},
  }),
  KovRNUtils: {
    getNicknameAndDeviceId: async () => ({ idDispositivo: 'PHONE-1', apelido: 'Meu telefone' }),
    getTouchType: async () => 'FINGER',
    restartTouchTypeCapture() {},
    initializeVskSdk: async () => {},
    getIdSessionVsk: async () => 'vsk-1',
    encryptPassword6: async (password) => `vsk:${btoa(password)}`,
    generateTokenForDeviceLogin: async () => {},
    initializaVskIncognia: async () => {},
    clearIncogniaAccountId() {},
    forceChangeContextHM() {},
    clearContextHM() {},
    getCompleteURL: (address, answer) => answer(address),
    isImageValid: async () => true,
    realWindowHeight: async () => device.frame.height,
  },
  KovRNSettings: {
    getAppVersion: async () => '9.4.0',
    getEnvironmentData: async () => '{}',
    setStyle() {},
    openSettings() {},
    requestTracking: async () => false,
  },
  KovRNEventEmitter: quiet(),
  KovRNAnalyticsCentral: quiet(),
  KovRNLoggingUtil: { logEntry() {} },
});
