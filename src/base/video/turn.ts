/** Position of the video. If it fills the screen, `side` is the direction in which the phone's top points. */
export interface Lying {
  side?: 'left' | 'right';
  /** The full screen was opened with the button, and has to be closed with it too. */
  byButton?: boolean;
}

/** The video's new position after a reading of the accelerometer along the phone's short side. */
export function turn(lying: Lying, reading: number): Lying {
  const { side, byButton } = lying;
  if (!side && Math.abs(reading) > 5) return { side: reading > 0 ? 'left' : 'right' };
  if (side && !byButton && Math.abs(reading) < 4) return {};
  return lying;
}
