import { KovError } from '@/core/errors';
import { json, persisted } from '@/core/storage';
import { customerKey } from '@/core/user';

/**
 * A chain of requests that goes on after its last good step when it is tried again, also on another day.
 * The results are kept under the customer until the chain is done: `clear()`.
 */
export function resumable(name: string) {
  const results = persisted(`@RESUMABLE:${name}`, json<Record<string, unknown>>({}), 'customer');

  return {
    /** Gives what the step gave before, or takes it now. A failure keeps nothing. */
    async step<T>(step: string, take: () => Promise<T>): Promise<T> {
      const customer = customerKey();
      const known = await results.get();
      if (step in known) return known[step] as T;
      const result = await take();
      // Whoever logged in meanwhile must not go on with somebody else's results.
      if (customerKey() !== customer) throw new KovError('Entre de novo para continuar de onde parou.');
      await results.set({ ...(await results.get()), [step]: result ?? true });
      return result;
    },
    /** The names of the steps that are done. */
    done: async (): Promise<string[]> => Object.keys(await results.get()),
    /** These are taken again: what they were taken for has changed. */
    async forget(...steps: string[]): Promise<void> {
      const known = Object.entries(await results.get());
      await results.set(Object.fromEntries(known.filter(([step]) => !steps.includes(step))));
    },
    clear: () => results.remove(),
  };
}
