import { createRequire } from 'node:module';
import type { Plugin } from 'vite';

const between = (first: number, last: number) =>
  String.fromCharCode(...Array.from({ length: last - first + 1 }, (_, at) => first + at));

/** Other characters are shown in the browser's default font. */
const CHARACTERS = `${between(0x20, 0x7e)}${between(0xa0, 0xff)}‐‑–—−‘’“”‹›•…€™↑↓`;

/** A build only keeps the characters and weights that the kits use. This makes the font, which every login loads, a fifth smaller. */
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
