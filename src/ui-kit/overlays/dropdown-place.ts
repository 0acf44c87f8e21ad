export interface Deltas {
  /** Where the banner comes from. Less than 0 is just above the screen, more than the window just below it. */
  startDelta: number;
  /** Where it rests. */
  endDelta: number;
}

/** A banner starts its own height outside the screen and rests inside it, whatever its text needs. */
export function placeBanner(height: number, windowHeight: number, { startDelta, endDelta }: Deltas): Deltas {
  const start = startDelta < 0 ? -height : startDelta > windowHeight ? windowHeight + height : startDelta;
  const reachesOut = endDelta + height > windowHeight;
  return { startDelta: start, endDelta: reachesOut ? windowHeight - height : Math.max(0, endDelta) };
}
