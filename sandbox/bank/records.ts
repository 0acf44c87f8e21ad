import { withState } from './undo';

/** Storage for a feature's own data. `initial` creates it the first time. */
export type Records = <T>(name: string, initial: () => T) => T;

const count = {
  /** How many features have created their data so far. */
  created: 0,
  /** How many are creating their samples at the moment. One may need those of another. */
  creating: 0,
};

export const pagesSoFar = () => count.created;
export const isCreatingSamples = () => count.creating > 0;

export function createRecords() {
  /** What features have created, by name. */
  const pages = new Map<string, unknown>();
  function records<T>(name: string, initial: () => T): T {
    if (!pages.has(name)) {
      pages.set(name, initial());
      count.created += 1;
    }
    return pages.get(name) as T;
  }
  // JSON.stringify would leave out a function.
  const toJSON = () => Object.fromEntries(pages);
  return withState(Object.assign(records, { toJSON }), pages);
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
      count.creating += 1;
      try {
        return initial();
      } finally {
        count.creating -= 1;
      }
    });
  }
  return withState(Object.assign(withSamples, { toJSON: records.toJSON }), records);
}
