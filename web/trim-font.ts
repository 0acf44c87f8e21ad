import { createRequire } from 'node:module';
import type { Plugin } from 'vite';

const between = (first: number, last: number) =>
  String.fromCharCode(...Array.from({ length: last - first + 1 }, (_, at) => first + at));

/** Any other character is drawn in the browser's own typeface. */
const CHARACTERS = `${between(0x20, 0x7e)}${between(0xa0, 0xff)}‐‑–—−‘’“”‹›•…€™↑↓`;

/** The typeface is a tenth of the login's bytes. A build keeps of it the characters and weights that the kits write with. */
export const trimFont: Plugin = {
  name: 'trim-font',
  async generateBundle(_, files) {
    for (const file of Object.values(files)) {
      if (file.type !== 'asset' || !file.fileName.endsWith('.woff2')) continue;
      file.source = await createRequire(import.meta.url)('subset-font')(Buffer.from(file.source), CHARACTERS, {
        targetFormat: 'woff2',
        variationAxes: { wght: { min: 400, max: 700, default: 400 } },
        keepFeatures: ['kern', 'liga', 'tnum'],
      });
    }
  },
};
