import { NativeEventEmitter, NativeModules, Platform, Share } from 'react-native';
import { absent } from './absent';
import type { Shell } from './port';

// What React Native brings along: used where the phone's shell has no module of its own for it.
const builtIn: Shell = {
  fetch: (...request) => globalThis.fetch(...request),
  KovRNPlatform: {
    OS: Platform.OS as 'android' | 'ios' | 'web',
    getPlatform: () => (Platform.OS === 'ios' ? 'ios' : 'android'),
  },
  KovRNFiles: { shareText: async ({ dialogTitle, ...content }) => void (await Share.share(content, { dialogTitle })) },
  get KovRNClipboard() {
    return NativeModules.Clipboard;
  },
};

/** The shell that the phone's native modules make. Each module starts when it is first used. */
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
        // Depending on the phone's runtime, a module shows its constants or answers them when asked.
        return native[member] ?? native.getConstants?.()[member] ?? (builtIn[name] as any)?.[member];
      },
    },
  );
}
