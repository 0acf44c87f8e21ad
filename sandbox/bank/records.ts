import { withState } from './undo';

/** Storage for a feature's own data. `initial` creates it the first time. */
export type Records = <T>(name: string, initial: () => T) => T;

/** How many features are creating their samples at the moment. One may need those of another. */
let creating = 0;

export const isCreatingSamples = () => creating > 0;

export function createRecords() {
  /** What features have created, by name. */
  const pages = new Map<string, unknown>();
  function records<T>(name: string, initial: () => T): T {
    if (!pages.has(name)) pages.set(name, initial());
    return pages.get(name) as T;
  }
  return withState(records, pages);
}

/**
 * A number that nobody else has, for what a customer asks the bank for. Whoever calls can then quote it. The first one is the next after
 * `last`, so that it differs from those of the samples.
 */
export const numberFor = ({ records }: { records: Records }, what: string, last: number): number =>
  ++records(`numbers: ${what}`, () => ({ last })).last;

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
