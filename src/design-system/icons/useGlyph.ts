import { useEffect, useState } from 'react';
import { untilLoaded } from '@/core/state';
import { firstGlyphs } from './first-glyphs';
import type { GlyphNode } from './glyph-node';

let known = firstGlyphs;
let loading: Promise<typeof known> | undefined;

/** Loads the icons that aren't needed at the start. A screen can call this early, so that its icons appear at once. */
export function loadGlyphs() {
  loading ??= untilLoaded(() => import('./glyphs')).then(({ glyphs }) => {
    known = glyphs;
    return glyphs;
  });
  return loading;
}

/** "calendar-1" and "home-solid" use the same icon as "calendar" and "home". */
const withoutVariant = (name: string) => name.replace(/(-?\d+|-solid)+$/, '');

/**
 * Undefined while the icons are loading, null if there is no icon with this name. If it consists of several names (`bankIcon`), the
 * first that exists counts.
 */
export function useGlyph(name = ''): GlyphNode | null | undefined {
  const [table, setTable] = useState(known);
  const names = name.split(' ');
  // Until all icons are loaded, nobody knows whether the first one exists.
  const possible = table === firstGlyphs ? names.slice(0, 1) : names;
  const glyph = possible.map((each) => table[each] ?? table[withoutVariant(each)]).find(Boolean);
  const isWaiting = !glyph && table === firstGlyphs;
  useEffect(() => {
    if (isWaiting) void loadGlyphs().then(setTable);
  }, [isWaiting]);
  return glyph ?? (isWaiting ? undefined : null);
}
