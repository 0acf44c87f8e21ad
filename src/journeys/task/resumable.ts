import { inLogin } from '@/core/request';
import type { Scope } from '@/core/state';
import { json, persisted } from '@/core/storage';

/** `of` marks the content that the step worked on. */
type Results = Record<string, { result: unknown; of: string }>;

const SAMPLES = 5000;

/** Tells one content from another without keeping it. Of a long one samples do: a phone would take seconds to read a video. */
function markOf(content: string): string {
  const distance = Math.ceil(content.length / SAMPLES) || 1;
  let sum = 0;
  for (let place = 0; place < content.length; place += distance) sum = (Math.imul(sum, 31) + content.charCodeAt(place)) | 0;
  return `${content.length} ${sum}`;
}

/**
 * A chain of requests that goes on after its last good step when it is tried again, also on another day.
 * The results are kept under the customer (before a login: on the `device`) until the chain is done: `clear()`.
 */
export function resumable(name: string, scope: Scope = 'customer') {
  const results = persisted(`@RESUMABLE:${name}`, json<Results>({}), scope);
  // Steps may run side by side. Each notes its result after the other's, or one would overwrite it.
  let noted: Promise<unknown> = Promise.resolve();

  return {
    /** Gives what the step gave before, or takes it: for the first time, again after a failure, or because `content` is another now. */
    async step<T>(step: string, take: () => Promise<T>, content = ''): Promise<T> {
      const of = markOf(content);
      const known = (await inLogin(results.get()))[step];
      if (known?.of === of) return known.result as T;
      // Whoever logged in meanwhile must not go on with somebody else's results.
      const result = await inLogin(take());
      const before = noted.catch(() => {});
      noted = inLogin(before).then(async () => results.set({ ...(await inLogin(results.get())), [step]: { result, of } }));
      await inLogin(noted);
      return result;
    },
    /** What a step gave, if it is behind the customer. */
    result: async <T>(step: string): Promise<T | undefined> => (await results.get())[step]?.result as T | undefined,
    clear: () => results.remove(),
  };
}
