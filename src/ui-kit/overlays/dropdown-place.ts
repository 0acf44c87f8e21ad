export interface Deltas {
  /** Where the banner starts. A negative value means just above the screen, one larger than the window just below it. */
  startDelta: number;
  /** The banner's final position. */
  endDelta: number;
}

/** Calculates both positions from the banner's actual height, so that it starts outside of the screen and ends inside it. */
export function placeBanner(height: number, windowHeight: number, { startDelta, endDelta }: Deltas): Deltas {
  const start = startDelta < 0 ? -height : startDelta > windowHeight ? windowHeight + height : startDelta;
  const reachesOut = endDelta + height > windowHeight;
  return { startDelta: start, endDelta: reachesOut ? windowHeight - height : Math.max(0, endDelta) };
}
