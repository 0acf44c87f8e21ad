import { Linking, NativeEventEmitter, NativeModules, Platform, Share } from 'react-native';
import { absent } from './absent';
import { packages } from './packages';
import type { Shell } from './port';

const openSettings = () => Linking.openSettings().catch(() => {});

// Features of React Native and of packages, for shells that have no module of their own for them.
const builtIn: Shell = {
  ...packages,
  fetch: (...request) => globalThis.fetch(...request),
  KovRNPlatform: {
    OS: Platform.OS as 'android' | 'ios' | 'web',
    getPlatform: () => (Platform.OS === 'ios' ? 'ios' : 'android'),
  },
  KovRNFiles: {
    ...packages.KovRNFiles,
    shareText: async ({ dialogTitle, ...content }) => void (await Share.share(content, { dialogTitle })),
  },
  KovRNSettings: { openSettings: () => void openSettings() },
  KovRNCameraManagerWithResult: { openAppSettings: (callback) => void openSettings().then(callback) },
  get KovRNClipboard() {
    return NativeModules.Clipboard;
  },
};

/** Builds the shell from the phone's native modules. Each module is only started on first use. */
export function phoneShell(): Shell {
  const shell = {} as Record<string, unknown>;
  for (const name of Object.keys(absent)) {
    let module: unknown;
    Object.defineProperty(shell, name, {
      get: () => (module ??= nativeModule(name as keyof typeof absent)),
    });
  }
  return Object.assign(shell, { fetch: builtIn.fetch }) as unknown as Shell;
}

function nativeModule(name: keyof typeof absent) {
  const native = NativeModules[name];
  if (!native) return builtIn[name];
  const events = 'addListener' in absent[name] && new NativeEventEmitter(native);
  return new Proxy(
    {},
    {
      get(_, member: string) {
        if (events && member === 'addListener') return events.addListener.bind(events);
        // Depending on the runtime, constants are members of the module or come from `getConstants`.
        return native[member] ?? native.getConstants?.()[member] ?? (builtIn[name] as any)?.[member];
      },
    },
  );
}
