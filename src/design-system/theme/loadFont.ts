/** The phone's own typeface is already there. */
export function loadFont() {}
