import { absent } from './absent';
import { phoneShell } from './phone';
import type { NativeModules, Shell } from './port';

let installed: Shell | undefined;
const shell = () => (installed ??= phoneShell());

/** Puts a stand-in in the place of the phone's native modules. */
export function installShell(next: Shell): void {
  installed = next;
  reported.clear();
}

/** The way out for every request of the application. */
export const shellFetch: typeof fetch = (...request) => shell().fetch(...request);

/** The same for a line that stays open. */
export const shellSocket = (url: string, protocols: string[]): WebSocket =>
  shell().openSocket?.(url, protocols) ?? new WebSocket(url, protocols);

/** Whether this shell has the operation: older shells lack some. */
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
    if (typeof answer === 'function') wrapper[member] = (...values: unknown[]) => (find(member) ?? answer)(...values);
    else Object.defineProperty(wrapper, member, { enumerable: true, get: () => find(member) ?? answer });
  }
  return wrapper;
}

export const nativeModules = Object.fromEntries(
  Object.keys(absent).map((name) => [name, wrap(name as keyof NativeModules)]),
) as unknown as NativeModules;
