/**
 * Where the rows of a list stand. Most were never drawn: they count as large as the first ones were.
 * Sizes are heights, in a horizontal list widths.
 */
export function createPlaces() {
  const sizes: number[] = [];
  /** Where rows start, worked out as far as somebody asked. */
  let starts = [0];
  let usualSize = 64;

  function startOf(row: number): number {
    if (row > sizes.length) return startOf(sizes.length) + (row - sizes.length) * usualSize;
    for (let next = starts.length; next <= row; next++) starts[next] = starts[next - 1] + (sizes[next - 1] ?? usualSize);
    return starts[row];
  }

  return {
    startOf,
    isMeasured: () => sizes.length > 0,

    /** The row at a position, of so many; the first or last one for a position outside of them. */
    rowAt(position: number, count: number) {
      let first = 0;
      let last = Math.max(0, count - 1);
      while (first < last) {
        const middle = Math.ceil((first + last) / 2);
        if (startOf(middle) <= position) first = middle;
        else last = middle - 1;
      }
      return first;
    },

    /** Takes the sizes of drawn rows. */
    measure(measured: Map<number, number>) {
      if (sizes.length === 0) {
        usualSize = [...measured.values()].reduce((sum, size) => sum + size) / measured.size;
        starts = [0];
      }
      for (const [row, size] of measured) {
        if (sizes[row] === size) continue;
        sizes[row] = size;
        starts.length = Math.min(starts.length, row + 1);
      }
    },
  };
}
