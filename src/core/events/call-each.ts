/** Calls all in order. One that fails is logged and doesn't stop the others. */
export function callEach(what: string, calls: Iterable<() => void>) {
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      console.error(`${what}: a callback failed`, error);
    }
  }
}
