import type { BarcodeDetector } from 'barcode-detector/ponyfill';
import type { CodeRead, CodeType } from './code-read';

const types = { qr_code: 'qr', itf: 'itf', code_128: 'code128' } as const satisfies Record<string, CodeType>;
const formats = Object.keys(types) as (keyof typeof types)[];

/** Uses the browser's own detector if it supports all formats, otherwise the one that ships with the application. */
async function createDetector(): Promise<BarcodeDetector> {
  const { BarcodeDetector: Own } = globalThis as { BarcodeDetector?: typeof BarcodeDetector };
  const known = (await Own?.getSupportedFormats().catch(() => [])) ?? [];
  if (Own && formats.every((format) => known.includes(format))) return new Own({ formats });

  const [{ BarcodeDetector: Brought, prepareZXingModule }, { default: file }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ]);
  // Otherwise the library would download this file from a third party's server.
  prepareZXingModule({ overrides: { locateFile: () => file } });
  return new Brought({ formats });
}

let detector: Promise<BarcodeDetector> | undefined;

/** Finds the codes in a picture, or in a video's current frame. */
export async function findCodes(source: ImageBitmapSource): Promise<CodeRead[]> {
  detector ??= createDetector();
  detector.catch(() => {
    detector = undefined; // so that the next picture tries again
  });
  const found = await (await detector).detect(source);
  return found.map(({ format, rawValue }) => ({ type: types[format as keyof typeof types], data: rawValue }));
}
