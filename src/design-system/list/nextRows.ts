/** Neighbouring rows: from the first up to, but without, the end. */
export interface Span {
  first: number;
  end: number;
}

/** Rows kept ready beyond each edge of the screen. */
const READY = 4;

/** What to draw next: all that shows, and at each edge a few rows more than before, so that no frame takes long. */
export function nextRows(drawn: Span, shown: Span, count: number, more: number): Span {
  const meet = drawn.first < shown.end && drawn.end > shown.first;
  const { first, end } = meet ? { first: Math.min(drawn.first, shown.first), end: Math.max(drawn.end, shown.end) } : shown;
  return {
    first: Math.max(0, shown.first - READY, first - more),
    end: Math.min(count, shown.end + READY, end + more),
  };
}
