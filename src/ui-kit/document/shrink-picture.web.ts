import type { SelectorOptions } from './KovDocumentSelector';

const LARGEST = 2000;

/** Browsers return photos in full size, which servers don't accept. This scales them down and returns a JPEG. */
export async function shrinkPicture(base64: string, { maximumDimension = LARGEST, grayScale }: SelectorOptions): Promise<string> {
  const picture = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${base64}`)).blob());
  const scale = Math.min(1, maximumDimension / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.fillStyle = 'white'; // JPEG has no transparency
  context.fillRect(0, 0, canvas.width, canvas.height);
  if (grayScale) context.filter = 'grayscale(1)';
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.8).split(',')[1];
}
