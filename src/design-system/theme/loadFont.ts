/** Phones use their own typeface, so there is nothing to load. */
export function loadFont() {}
