/**
 * Inline SVG that becomes a data URI, so it needs no request. Encoding matters: a bare "#" in the
 * colors would end the URI.
 */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 80"><rect width="120" height="80" fill="#BFE0DE"/>
  <circle cx="92" cy="22" r="10" fill="#FFB938"/><path d="M0 80 40 34l26 30 18-16 36 32z" fill="#0E6B78"/></svg>`;

/** A sample picture of mountains. */
export const photo = { uri: `data:image/svg+xml,${encodeURIComponent(drawing)}` };
