import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?inline';
import { answer } from '@/sandbox';
import { findBanners } from './operations';

// A picture can't use the page's typeface, so it brings its own copy.
const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 328 120" font-family="Figtree, sans-serif">
  <style>@font-face { font-family: Figtree; font-weight: 300 900; src: url(${figtree}) }</style>
  <rect width="328" height="120" fill="#FFF3DA"/><circle cx="306" cy="64" r="48" fill="#FFB938"/>
  <text x="20" y="54" font-size="18" font-weight="700" fill="#10282F">Dinheiro parado?</text>
  <text x="20" y="80" font-size="14" fill="#10282F">Veja onde ele está e o que rende.</text></svg>`;

export const answers = [
  answer(findBanners, ({ customer }) => ({
    banners:
      customer.mode === 'PF'
        ? [
            {
              id: '4711',
              link: '{"type": 1, "target": "Balance"}',
              imagem: `data:image/svg+xml,${encodeURIComponent(picture)}`,
              textoAlternativo: 'Dinheiro parado? Veja onde ele está e o que rende.',
            },
          ]
        : [],
  })),
];
