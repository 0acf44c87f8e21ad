/** Chance for tests: the same numbers each time, so that a failure can be repeated. */
export function dice(seed: number) {
  let last = seed;
  const upTo = (most: number) => {
    last = (last * 1_103_515_245 + 12_345) % 2 ** 31;
    return 1 + Math.floor((last / 2 ** 31) * most);
  };
  return { upTo, pick: <T>(list: readonly T[]): T | undefined => list[upTo(list.length) - 1] };
}
