import vm from 'node:vm';
import { BASE } from '../phone/bundles.mjs';
import { findFaults } from './faults.mjs';
import { drawPhone } from './html.mjs';
import { packageModules, shellModules } from './native-modules.mjs';
import { createNetwork } from './network.mjs';
import { createScreen } from './screen.mjs';
import { isInput, isPressable } from './views.mjs';
import { pause, until, untilStill } from './wait.mjs';

/** The key under which the base bundle registers the app. */
const APP = 'yxofacedetectorcustom';

/** Node has these, but Hermes, the runtime on phones, doesn't. The app must do without them. */
const WITHOUT = `
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'Segmenter', 'ListFormat', 'DisplayNames', 'Locale']) delete Intl[name];
  for (const name of ['union', 'intersection', 'difference', 'isSubsetOf', 'isSupersetOf']) delete Set.prototype[name];
  for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator']) delete globalThis[name];
  for (const [owner, name] of [[Object, 'groupBy'], [Map, 'groupBy'], [Promise, 'withResolvers'], [Array, 'fromAsync']]) delete owner[name];
`;

/**
 * Runs the bundles as a phone does: with React Native itself, but with stand-ins for all native code. Everything that the app throws or
 * reports as an error counts as a problem.
 */
export function startPhone({ device, scripts, routes, hosts, addressOf }) {
  const problems = [];
  const report = (message, stack = []) => {
    const places = stack.slice(0, 5).map(({ methodName }) => methodName);
    problems.push([message, ...places].join('\n    at '));
  };
  process.on('unhandledRejection', (reason) => report(`Nothing handles this rejection: ${reason?.stack ?? reason}`));
  const attempt = (task) => {
    try {
      return task();
    } catch (problem) {
      if (context.ErrorUtils) context.ErrorUtils.reportFatalError(problem);
      else throw problem;
    }
  };
  const emit = (event, ...data) => attempt(() => context.__rctDeviceEventEmitter.emit(event, ...data));
  const screen = createScreen(device, attempt);
  const bars = {};
  const run = (name) => attempt(() => vm.runInContext(scripts[name], context, { filename: name }));
  const bundles = { names: Object.keys(scripts).filter((name) => name !== BASE), routes, run };
  const network = createNetwork(device.platform, addressOf, emit);
  /** Whether each gesture is on, by its id. The last one belongs to the screen in front. */
  const swipes = new Map();
  const modules = {
    ...packageModules({ device, attempt, report, dom: screen.dom, swipes, bars, say: (text) => screen.said.push(text) }),
    ...network.modules,
    ...shellModules({ device, hosts, bundles }),
  };

  // The app expects numbers, but Node returns objects.
  const timers = [undefined];
  const timer =
    (start) =>
    (task, time, ...values) =>
      timers.push(start(() => attempt(() => task(...values)), time)) - 1;
  const stopTimer = (id) => clearTimeout(timers[id]);
  const callable = {};
  const context = vm.createContext({
    console: {
      ...console,
      log() {},
      info() {},
      debug() {},
      warn() {},
      error: (...told) => report(told.map((it) => it?.stack ?? it).join(' ')),
    },
    setTimeout: timer(setTimeout),
    setInterval: timer(setInterval),
    requestAnimationFrame: (task) => timer(setTimeout)(() => task(performance.now()), 16),
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
    cancelAnimationFrame: stopTimer,
    performance: { now: () => performance.now() },
    nativePerformanceNow: () => performance.now(),
    btoa,
    atob,
    nativeModuleProxy: new Proxy(modules, { get: (_, name) => modules[name] ?? null }),
    nativeFabricUIManager: screen.manager,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, load) => {
      callable[name] = load;
    },
  });
  vm.runInContext(`globalThis.global = globalThis.window = globalThis; ${WITHOUT}`, context);
  run(BASE);
  attempt(() => {
    const registry = callable.AppRegistry?.() ?? context.RN$AppRegistry;
    registry.runApplication(APP, { rootTag: 1, initialProps: {}, fabric: true }, 0);
  });

  async function wait(label, accepts) {
    const view = await until(() => screen.find(label, accepts));
    if (view) return view;
    throw new Error(`"${label}" isn't on the screen. It shows:\n${screen.read()}`);
  }

  return {
    /** What has gone wrong since the last call. */
    takeProblems: () => problems.splice(0),
    read: screen.read,
    findFaults: () => findFaults(device, screen.shownNow()),
    /** Returns the screen as HTML. */
    draw: () => drawPhone(device, screen.shownNow(), bars),
    shows: (label) => screen.find(label) !== undefined,
    wait,
    /** Waits until the phone's screen reader says this. */
    async hear(text) {
      if (!(await until(() => screen.said.includes(text))))
        throw new Error(`The screen reader only says: ${screen.said.join(', ')}`);
    },
    settle: () => untilStill(screen.read, network.isWaiting),
    async press(label) {
      screen.press(await wait(label, isPressable));
      await pause(300);
    },
    /** With Android's back key, or an iPhone's swipe from the left edge. */
    async goBack() {
      if (device.platform === 'android') emit('hardwareBackPress');
      else {
        const [handlerTag] = [...swipes].findLast(([, isOn]) => isOn) ?? [];
        emit('onGestureHandlerStateChange', { handlerTag, oldState: 4, state: 5, translationX: 300, velocityX: 500 });
      }
      await pause(300);
    },
    async scroll() {
      screen.scroll();
      await pause(100);
    },
    async type(label, text) {
      await screen.type(await wait(label, isInput), text);
      await pause(100);
    },
    /** Returns what a module of the app exports. */
    load: (id) => context.__r(id),
  };
}
