/** How the video lies: over the screens, or filling the phone, whose top then points to that side. */
export interface Lying {
  side?: 'left' | 'right';
  /** The customer has pressed for the full screen, and leaves it in the same way. */
  byButton?: boolean;
}

/** What turning the phone does to the video. The reading is the pull along the phone's short side. */
export function turn(lying: Lying, reading: number): Lying {
  const { side, byButton } = lying;
  if (!side && Math.abs(reading) > 5) return { side: reading > 0 ? 'left' : 'right' };
  if (side && !byButton && Math.abs(reading) < 4) return {};
  return lying;
}
