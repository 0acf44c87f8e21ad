// For `KOV_LEAN_ANSWERS=phone`: each thing that the app asks of the phone fails once, and so does its storage.
import { vi } from 'vitest';

interface Change {
  path: string;
  what: string;
}

/** Customers mustn't read it. */
const FAULT = 'Native fault 0x8';
export const FAULT_ON_PAGE = /(undefined|NaN|Invalid Date|Native fault).{0,20}/;
const REFUSES = 'refuses';
const NEVER_ANSWERS = 'never answers';
const NEVER_CALLS_BACK = 'never calls back';

let current: Change | undefined;
let plan: (change: Change) => void = () => {};
export function handOut(change: Change | undefined, planNext: typeof plan): void {
  current = change;
  plan = planNext;
}

/** The app also keeps the accounts in memory. The next run would begin with what this one has changed. */
export async function forgetAccounts() {
  current = undefined;
  const { clearClients, isDataLoaded } = await import('@/core/accounts/store');
  if (isDataLoaded()) await clearClients();
}

const fault = (path: string) => (current?.path === path ? current.what : undefined);

/** All limits are shorter here (see below). Whoever still waits would do so for ever, and the test with them. */
const FOR_EVER = 10_000;
const later = globalThis.setTimeout; // some tests replace it
const silence = () => new Promise<never>((_, reject) => later(() => reject(new Error('Waits for ever')), FOR_EVER));

vi.mock('@/core/shell/reliable', async (original) => {
  const module = await original<typeof import('@/core/shell/reliable')>();
  const reliable: typeof module.reliable = (name, member, operation, absent) => {
    const path = `${name}.${member}`;
    const failing = (...values: unknown[]) => {
      const what = fault(path);
      if (what === REFUSES) return Promise.reject(new Error(FAULT));
      if (what === NEVER_ANSWERS) return silence();
      if (what === NEVER_CALLS_BACK) return undefined;
      const answer = operation(...values);
      if (typeof answer?.then === 'function') for (const what of [REFUSES, NEVER_ANSWERS]) plan({ path, what });
      else if (member !== 'addListener' && values.some((value) => typeof value === 'function'))
        plan({ path, what: NEVER_CALLS_BACK });
      return answer;
    };
    return module.reliable(name, member, failing, absent);
  };
  return { ...module, reliable };
});

vi.mock('@/core/storage/device', async (original) => {
  const { deviceTexts } = await original<typeof import('@/core/storage/device')>();
  const failing =
    <Values extends [string, ...string[]], T>(kind: string, task: (...values: Values) => Promise<T>) =>
    async (...values: Values) => {
      const entry = `stored ${values[0].replace(/\d{3,}/g, '#')}`;
      for (const path of ['every entry', entry]) {
        if (fault(path) === kind) throw new Error(FAULT);
        plan({ path, what: kind });
      }
      return task(...values);
    };
  return {
    deviceTexts: {
      get: failing("can't be read", deviceTexts.get),
      put: failing("can't be written", deviceTexts.put),
      remove: failing("can't be removed", deviceTexts.remove),
    },
  };
});

// A test can't wait as long for a silent phone as customers do.
vi.mock('@/core/date/whenLate', async (original) => {
  const { whenLate } = await original<typeof import('@/core/date/whenLate')>();
  return {
    whenLate: (ms: number, end: () => void) =>
      whenLate(current?.what === NEVER_ANSWERS || current?.what === NEVER_CALLS_BACK ? ms / 50 : ms, end),
  };
});
