/*
 * Cuts the region out on a canvas once after mounting, and shows nothing itself.
 */
import { useEffect, useEffectEvent } from 'react';
import type { PictureCropProps } from './PictureCrop';

/** Cuts a region out of a photo. */
export function PictureCrop({ uri, region: { left, top, width, height }, onEnd }: PictureCropProps) {
  const cut = useEffectEvent(async () => {
    const photo = await createImageBitmap(await (await fetch(uri)).blob());
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width, height });
    // Source and target sizes are equal, so nothing is scaled.
    canvas.getContext('2d')?.drawImage(photo, left, top, width, height, 0, 0, width, height);
    return canvas.toDataURL('image/jpeg', 0.92);
  });
  const end = useEffectEvent(onEnd);
  // A failure at any step ends in a call without an argument. A later change of `uri` starts no
  // new cut.
  useEffect(() => void cut().then(end, () => end()), []);
  return null;
}
