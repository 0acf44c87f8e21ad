import { withState } from './undo';

/** Storage for a feature's own data. `initial` creates it the first time. */
export type Records = <T>(name: string, initial: () => T) => T;

/** What features have created, by name. */
export class Pages extends Map<string, unknown> {}

let created = 0;

/** How many features have created their data so far. */
export const pagesSoFar = () => created;

export function createRecords(): Records {
  const pages = new Pages();
  function records<T>(name: string, initial: () => T): T {
    if (!pages.has(name)) {
      pages.set(name, initial());
      created += 1;
    }
    return pages.get(name) as T;
  }
  return withState(records, pages);
}

/** How many features are creating their samples at the moment. One may need those of another. */
let creating = 0;

export const isCreatingSamples = () => creating > 0;

/**
 * Records that begin with samples. While these are created, the bank's clock shows the moment when the bank started, so they have
 * the same dates whenever somebody looks at them for the first time.
 */
export function createSampleRecords(): Records {
  const records = createRecords();
  function withSamples<T>(name: string, initial: () => T): T {
    return records(name, () => {
      creating += 1;
      try {
        return initial();
      } finally {
        creating -= 1;
      }
    });
  }
  return withState(withSamples, records);
}
