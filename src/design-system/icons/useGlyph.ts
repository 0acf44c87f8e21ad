import { useEffect, useState } from 'react';
import { firstGlyphs } from './first-glyphs';
import type { GlyphNode } from './glyph-node';

let known = firstGlyphs;
let loading: Promise<typeof known> | undefined;

/** Brings the drawings that the start doesn't need. A screen may call it ahead, so that its icons are there at once. */
export function loadGlyphs() {
  loading ??= import('./glyphs').then(
    ({ glyphs }) => {
      known = glyphs;
      return glyphs;
    },
    () => {
      loading = undefined; // The next icon tries again.
      return known;
    },
  );
  return loading;
}

/** "calendar-1" and "home-solid" are variants of one drawing. */
const withoutVariant = (name: string) => name.replace(/(-?\d+|-solid)+$/, '');

/** The drawing of a name. Undefined while it is on its way, null when there is none. */
export function useGlyph(name = ''): GlyphNode | null | undefined {
  const [table, setTable] = useState(known);
  const glyph = table[name] ?? table[withoutVariant(name)];
  const isWaiting = !glyph && table === firstGlyphs;
  useEffect(() => {
    if (isWaiting) loadGlyphs().then(setTable);
  }, [isWaiting]);
  return glyph ?? (isWaiting ? undefined : null);
}
