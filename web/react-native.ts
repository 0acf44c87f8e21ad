// In a browser, this replaces `react-native`: it exports react-native-web, and adds what is missing there or doesn't really work.
export * from 'react-native-web';
export { BackHandler } from './back-key';
export { Dimensions, useWindowDimensions } from './column';
export { AccessibilityInfo } from './speech';
export { TextInput } from './TextInput';

/**
 * What is exported by name here takes precedence over the same name from `export *`.
 */
export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing(name: string): never {
    throw new Error(`The browser has no native module ${name}`);
  },
};

export const InteractionManager = {
  createInteractionHandle: () => 0,
  clearInteractionHandle() {},
  // The task runs in a timer, once the current code has finished, and doesn't wait for any handle.
  // `cancel` only helps until then.
  runAfterInteractions(task?: (() => void) | { run?: () => void }) {
    const run = typeof task === 'function' ? task : task?.run;
    const timer = setTimeout(() => run?.(), 0);
    return { cancel: () => clearTimeout(timer), done: Promise.resolve() };
  },
};

/**
 * React takes a string as the name of an HTML element, so such a component becomes an unknown,
 * empty tag.
 */
export const codegenNativeComponent = (name: string) => name;
export const requireNativeComponent = (name: string) => name;
/**
 * Importing these two works, but using a member of them throws.
 */
export const PermissionsAndroid = undefined;
export const ToastAndroid = undefined;
