import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?url';

let loaded = false;

/** Called after the first render, so that no text has to wait for the font. */
export function loadFont() {
  if (typeof FontFace === 'undefined' || loaded) return;
  loaded = true;
  const font = new FontFace('KovaraTextos', `url(${figtree})`, { weight: '300 900', display: 'swap' });
  document.fonts.add(font);
  font.load().catch(() => undefined); // the browser's own typeface remains
}
