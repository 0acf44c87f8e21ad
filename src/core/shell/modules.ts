import { absent } from './absent';
import { phoneShell } from './phone';
import type { NativeModules, Shell } from './port';
import { reliable } from './reliable';

let installed: Shell | undefined;
const shell = () => (installed ??= phoneShell());

/** Replaces the phone's native modules, in the sandbox and in tests. */
export function installShell(next: Shell): void {
  installed = next;
  reported.clear();
}

/** Every HTTP request of the application goes through this. */
export const shellFetch: typeof fetch = (...request) => shell().fetch(...request);

/** Every WebSocket goes through this. */
export const shellSocket = (url: string, protocols: string[]): WebSocket =>
  shell().openSocket?.(url, protocols) ?? new WebSocket(url, protocols);

/** Older shells don't have all operations. Check with this before using a newer one. */
export function shellHas<M extends keyof NativeModules>(module: M, operation: keyof NativeModules[M]): boolean {
  return (shell()[module] as Partial<NativeModules[M]> | undefined)?.[operation] !== undefined;
}

const reported = new Set<string>();
function reportAbsence(operation: string) {
  if (reported.has(operation)) return;
  reported.add(operation);
  (shell().KovRNLoggingUtil?.logEntry ?? absent.KovRNLoggingUtil.logEntry)('shell', `${operation} is not available`);
}

function wrap(name: keyof NativeModules) {
  const wrapper: Record<string, unknown> = {};
  const find = (member: string) => {
    const found = (shell()[name] as Record<string, any> | undefined)?.[member];
    if (found === undefined) reportAbsence(`${name}.${member}`);
    return found;
  };
  for (const [member, answer] of Object.entries(absent[name])) {
    if (typeof answer === 'function')
      wrapper[member] = (...values: unknown[]) => {
        const operation = find(member);
        return (operation ? reliable(name, member, operation, answer) : answer)(...values);
      };
    else Object.defineProperty(wrapper, member, { enumerable: true, get: () => find(member) ?? answer });
  }
  return wrapper;
}

export const nativeModules = Object.fromEntries(
  Object.keys(absent).map((name) => [name, wrap(name as keyof NativeModules)]),
) as unknown as NativeModules;
