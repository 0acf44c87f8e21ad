/** Storage for a feature's own data. `initial` creates it the first time. */
export type Records = <T>(name: string, initial: () => T) => T;

let created = 0;

/** How many features have created their data so far. */
export const pagesSoFar = () => created;

export function createRecords(): Records {
  const pages = new Map<string, unknown>();
  return <T>(name: string, initial: () => T) => {
    if (!pages.has(name)) {
      pages.set(name, initial());
      created += 1;
    }
    return pages.get(name) as T;
  };
}
