/**
 * Knows the position of every row in a list. Rows that haven't been drawn yet are assumed to be as large as the first ones. Sizes
 * are heights or, in horizontal lists, widths.
 */
export function createPlaces() {
  const sizes: number[] = [];
  /** Start positions, calculated only as far as needed. */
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

    /** The row at this position, or the first or last one if the position is outside of the list. */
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

    /** Stores the sizes of rows that have been drawn. */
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
