import { inLogin } from '@/core/request';
import type { Scope } from '@/core/state';
import { json, persisted } from '@/core/storage';

/** `of` identifies the content for which the result is valid. */
type Results = Record<string, { result: unknown; of: string }>;

const SAMPLES = 5000;

/**
 * A checksum, so that the content itself isn't stored. For long contents it only uses samples, because reading a whole video
 * would take seconds.
 */
function markOf(content: string): string {
  const distance = Math.ceil(content.length / SAMPLES) || 1;
  let sum = 0;
  for (let place = 0; place < content.length; place += distance) sum = (Math.imul(sum, 31) + content.charCodeAt(place)) | 0;
  return `${content.length} ${sum}`;
}

/**
 * A series of requests that can be resumed after a failure, even days later. Steps that have succeeded aren't repeated. The
 * results belong to the customer (before a login, use the scope `device`) and are kept until `clear()` is called. If the phone can't
 * store them, the series still goes on, and can be resumed until the logout.
 */
export function resumable(name: string, scope: Scope = 'customer') {
  const results = persisted(`@RESUMABLE:${name}`, json<Results>({}), scope);

  // Steps may run at the same time. Writing their results one after the other keeps one from overwriting the other.
  let noted: Promise<unknown> = Promise.resolve();

  /** Waits until the results of other steps have been written. */
  function change(update: (known: Results) => Results) {
    const before = noted.catch(() => {});
    noted = inLogin(before).then(async () => {
      await results.set(update(await inLogin(results.get())));
    });
    return inLogin(noted);
  }

  return {
    /** Returns the stored result or, if there is none, runs the step. A different `content` also runs it again. */
    async step<T>(step: string, take: () => Promise<T>, content = ''): Promise<T> {
      const of = markOf(content);
      const known = (await inLogin(results.get()))[step];
      if (known?.of === of) return known.result as T;
      // If another customer has logged in, these results must not be used.
      const result = await inLogin(take());
      await change((others) => ({ ...others, [step]: { result, of } }));
      return result;
    },
    /** The stored result of a step, if there is one. */
    result: async <T>(step: string): Promise<T | undefined> => (await results.get())[step]?.result as T | undefined,
    /** Forgets the steps whose names begin with this. */
    forget: (start: string) =>
      change((known) => Object.fromEntries(Object.entries(known).filter(([step]) => !step.startsWith(start)))),
    clear: () => results.remove(),
  };
}
