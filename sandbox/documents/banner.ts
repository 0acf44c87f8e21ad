import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?inline';

interface Banner {
  title: string;
  text: string;
  ground: string;
  accent: string;
}

/** The address of a banner's picture. A picture can't use the page's typeface, so it brings its own copy. */
export function drawBanner({ title, text, ground, accent }: Banner): string {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 328 120" font-family="Figtree, sans-serif" fill="#10282F">
    <style>@font-face { font-family: Figtree; font-weight: 300 900; src: url(${figtree}) }</style>
    <rect width="328" height="120" fill="${ground}"/><circle cx="306" cy="64" r="48" fill="${accent}"/>
    <text x="20" y="54" font-size="18" font-weight="700">${title}</text>
    <text x="20" y="80" font-size="14">${text}</text></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}
