/** Calls all functions in order. If one throws, the failure is logged and the others still run. */
export function callEach(what: string, calls: Iterable<() => void>) {
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      console.error(`${what}: a callback failed`, error);
    }
  }
}
