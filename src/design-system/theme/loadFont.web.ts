import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?url';

let loaded = false;

/** Called after the first drawing, so that no text waits for it. */
export function loadFont() {
  if (typeof FontFace === 'undefined' || loaded) return;
  loaded = true;
  const font = new FontFace('KovaraTextos', `url(${figtree})`, { weight: '300 900', display: 'swap' });
  document.fonts.add(font);
  font.load().catch(() => undefined); // The browser's own typeface stays.
}
