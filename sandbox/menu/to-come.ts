import type { MenuEntry } from './menu';

/** Entries whose screens aren't built yet. Nobody sees them until their area moves them into its own `sandbox.ts`. */
// biome-ignore format: one entry a line, so that areas can take theirs out side by side
export const entriesToCome: MenuEntry[] = [
];
