/** Storage for a feature's own data. `initial` creates it the first time. */
export type Records = <T>(name: string, initial: () => T) => T;

export function createRecords(): Records {
  const pages = new Map<string, unknown>();
  return <T>(name: string, initial: () => T) => {
    if (!pages.has(name)) pages.set(name, initial());
    return pages.get(name) as T;
  };
}
