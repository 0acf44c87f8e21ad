import { useRef } from 'react';
import Svg, { Image } from 'react-native-svg';
import type { Region } from './crop';

export interface PictureCropProps {
  /** An upright photo of the front camera. */
  uri: string;
  /** The picture that the region was measured in. */
  picture: { width: number; height: number };
  region: Region;
  /** Gives nothing when the photo can't be read. */
  onEnd(uri?: string): void;
}

/** Cuts a region out of a photo, by drawing it out of sight. */
export function PictureCrop({ uri, picture, region, onEnd }: PictureCropProps) {
  const drawing = useRef<Svg>(null);
  const { left, top, width, height } = region;
  const finish = () =>
    drawing.current?.toDataURL((base64) => onEnd(base64 ? `data:image/png;base64,${base64}` : undefined), { width, height });
  return (
    <Svg
      ref={drawing}
      width={width}
      height={height}
      viewBox={`${left} ${top} ${width} ${height}`}
      style={{ position: 'absolute', left: -2 * picture.width }}
    >
      <Image
        href={{ uri }}
        width={picture.width}
        height={picture.height}
        preserveAspectRatio="xMidYMid slice"
        // The phone saves what others see; the region was measured in the mirror image.
        transform={`translate(${picture.width} 0) scale(-1 1)`}
        onLoad={finish}
      />
    </Svg>
  );
}
