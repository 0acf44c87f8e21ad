import vm from 'node:vm';

/** Stands for everything of the native side: any member, any call and any answer is this again. */
const anything = new Proxy(() => {}, {
  get: (_, name) => {
    if (name === 'then') return undefined;
    if (name === Symbol.toPrimitive) return () => '';
    if (name === Symbol.iterator) return [][Symbol.iterator].bind([]);
    return anything;
  },
  apply: () => anything,
});

/** A phone's script runtime, as far as it takes to start bundles in it. */
export function startRuntime() {
  const ignore = () => 0;
  const context = vm.createContext({
    console,
    performance,
    queueMicrotask,
    setTimeout: ignore,
    clearTimeout: ignore,
    nativeModuleProxy: new Proxy({}, { get: () => anything }),
  });
  vm.runInContext('globalThis.global = globalThis.window = globalThis', context);
  // A phone reports a module that fails while it loads and goes on. Here it has to be seen.
  let errorUtils;
  Object.defineProperty(context, 'ErrorUtils', {
    get: () => errorUtils,
    set(given) {
      errorUtils = given;
      errorUtils.reportFatalError = (error) => {
        throw error;
      };
    },
  });
  return {
    run: (code, filename) => vm.runInContext(code, context, { filename }),
    /** What a module exports. */
    load: (id) => context.__r(id),
  };
}
