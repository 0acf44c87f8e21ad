/**
 * Chance for tests: the same numbers each time, so that a failure can be repeated. That only holds for the same code: if the bank then
 * refuses something else, for example, everything after it is different too. So a seed that passes again proves nothing.
 */
export function dice(seed: number) {
  let last = seed;
  const upTo = (most: number) => {
    last = (last * 1_103_515_245 + 12_345) % 2 ** 31;
    return 1 + Math.floor((last / 2 ** 31) * most);
  };
  return { upTo, pick: <T>(list: readonly T[]): T | undefined => list[upTo(list.length) - 1] };
}
