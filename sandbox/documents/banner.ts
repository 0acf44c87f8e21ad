import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?inline';

interface Banner {
  title: string;
  text: string;
  ground: string;
  accent: string;
}

/** A drawing that contains text. Images can't use the page's font, so it's embedded. */
export const drawWithTexts = (width: number, height: number, shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" font-family="Figtree, sans-serif" fill="#10282F">
    <style>@font-face { font-family: Figtree; font-weight: 300 900; src: url(${figtree}) }</style>${shapes}</svg>`;

/** The address of a banner's image. */
export function drawBanner({ title, text, ground, accent }: Banner): string {
  const picture = drawWithTexts(
    328,
    120,
    `<rect width="328" height="120" fill="${ground}"/><circle cx="306" cy="64" r="48" fill="${accent}"/>
    <text x="20" y="54" font-size="18" font-weight="700">${title}</text>
    <text x="20" y="80" font-size="14">${text}</text>`,
  );
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}
