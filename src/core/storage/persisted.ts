import { type Scope, scopedStore } from '@/core/state';
import { clone } from '@/core/text/clone';
import { customerKey } from '@/core/user';
import { deviceTexts } from './device';
import { oneAtATime, type TextStore } from './text-store';

export interface Codec<T> {
  initial: T;
  /** Must throw if the text can't be read. */
  read(text: string): T;
  write(value: T): string;
}

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value);

/**
 * Stores a value as JSON. If the stored value has another type than `initial`, it counts as unreadable. A record that an earlier
 * version has stored may lack members or have others of another type, which then have their initial value.
 */
export const json = <T>(initial: T): Codec<T> => ({
  initial,
  read(text) {
    const value = JSON.parse(text);
    if (initial != null && kindOf(value) !== kindOf(initial)) throw new TypeError(`Expected a ${kindOf(initial)}`);
    if (kindOf(initial) !== 'object') return value;
    const complete = { ...clone(initial) } as Record<string, unknown>;
    for (const [name, member] of Object.entries(value)) {
      if (complete[name] == null || kindOf(member) === kindOf(complete[name])) complete[name] = member;
    }
    return complete as T;
  },
  write: (value) => JSON.stringify(value ?? null),
});

/** Stores a text as it is. */
export const plain: Codec<string> = { initial: '', read: String, write: String };

// Session values are only kept in memory, so that nothing stays on the phone even after a crash.
const sessionTexts = scopedStore('session', () => ({}) as Record<string, string | undefined>);
const session: TextStore = {
  get: async (key) => sessionTexts.getState()[key] ?? null,
  put: async (key, text) => sessionTexts.setState({ [key]: text }),
  remove: async (key) => sessionTexts.setState({ [key]: undefined }),
};

/** By entry: what the phone couldn't store, for example because it's full. */
const unstored = scopedStore('session', () => ({}) as Record<string, string | undefined>);

/** Declares a stored value, which belongs to the phone, to each customer or to a single login. */
export function persisted<T>(key: string, codec: Codec<T>, scope: Scope) {
  const texts = scope === 'session' ? session : deviceTexts;
  const readable = new Set<string>();
  /** What the phone failed to read isn't overwritten before it can be read again. */
  const unread = new Set<string>();
  const entryNow = () => (scope === 'device' ? key : `${key}:${customerKey()}`);
  const read = (text: string) => {
    try {
      return { value: codec.read(text) };
    } catch {
      return undefined;
    }
  };

  /** Rejects if the phone fails to read. Returns the initial value if nothing readable is stored. */
  async function load(): Promise<T> {
    const entry = entryNow();
    const text = await oneAtATime(entry, async () => {
      const kept = unstored.getState()[entry];
      if (kept !== undefined) return kept;
      unread.add(entry);
      return texts.get(entry);
    });
    // Not before: if the phone only reads it after the time limit, the caller has gone on without it.
    if (unstored.getState()[entry] === undefined) unread.delete(entry);
    const found = text === null ? undefined : read(text);
    if (found) {
      if (unstored.getState()[entry] === undefined) readable.add(entry);
      return found.value;
    }
    if (text !== null) console.error(`The stored text of ${entry} can't be read`);
    return clone(codec.initial);
  }

  async function write(entry: string, text: string) {
    if (scope === 'customer' && entry === `${key}:`) throw new Error(`Nobody is logged in to whom ${key} could belong`);
    if (unread.has(entry)) throw new Error(`${entry} couldn't be read`);
    if (!readable.has(entry)) {
      // An unreadable text may still contain somebody's accounts. So it is moved to another key, not overwritten.
      const former = await texts.get(entry);
      if (former !== null && !read(former)) await texts.put(`${entry}:unreadable:${Date.now()}`, former);
    }
    await texts.put(entry, text);
    readable.add(entry);
    unstored.setState({ [entry]: undefined });
  }

  return {
    load,
    /** Returns the initial value if the phone fails to read. */
    get: () => load().catch(() => clone(codec.initial)),

    /** Never rejects. What the phone can't store is kept until the logout, so customers can go on. */
    async set(value: T): Promise<void> {
      const [entry, text] = [entryNow(), codec.write(value)];
      await oneAtATime(entry, () => write(entry, text)).catch(() => unstored.setState({ [entry]: text }));
    },

    /** Rejects if the phone can't store the value, for what would be wrong after the next start without it. */
    async store(value: T): Promise<void> {
      const [entry, text] = [entryNow(), codec.write(value)];
      await oneAtATime(entry, () => write(entry, text));
    },

    /** Never rejects. What the phone can't remove counts as removed until the logout. */
    async remove(): Promise<void> {
      const entry = entryNow();
      const removal = oneAtATime(entry, async () => {
        await texts.remove(entry);
        unread.delete(entry);
        unstored.setState({ [entry]: undefined });
      });
      await removal.catch(() => unstored.setState({ [entry]: codec.write(codec.initial) }));
    },
  };
}
