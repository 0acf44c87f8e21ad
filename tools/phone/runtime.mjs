import vm from 'node:vm';

/** Replaces all native code: reading a property, calling it and using the result always returns this object again. */
const anything = new Proxy(() => {}, {
  get: (_, name) => {
    if (name === 'then') return undefined;
    if (name === Symbol.toPrimitive) return () => '';
    if (name === Symbol.iterator) return [][Symbol.iterator].bind([]);
    return anything;
  },
  apply: () => anything,
});

/** A simplified version of a phone's JavaScript runtime, which is enough to start bundles. */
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
  // On a phone, a module that fails to load is only reported. Here it must stop the build.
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
    /** Returns what a module exports. */
    load: (id) => context.__r(id),
  };
}
