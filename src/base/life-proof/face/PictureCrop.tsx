import { useRef } from 'react';
import Svg, { Image } from 'react-native-svg';
import type { Region } from './crop';

export interface PictureCropProps {
  /** A portrait photo from the front camera. */
  uri: string;
  /** Size of the picture in which the region was measured. */
  picture: { width: number; height: number };
  region: Region;
  /** Called without an argument if the photo can't be read. */
  onEnd(uri?: string): void;
}

/** Crops a photo by drawing the region invisibly. */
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
        // The region was measured in a mirrored picture, but the photo isn't mirrored.
        transform={`translate(${picture.width} 0) scale(-1 1)`}
        onLoad={finish}
      />
    </Svg>
  );
}
