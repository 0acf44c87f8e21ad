import { useRef } from 'react';
import { PixelRatio, Platform } from 'react-native';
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

/**
 * The size of a pixel. On iPhones the drawing has two or three pixels per unit, on Android always one. And iPhones only turn a
 * photo upright if they also have to shrink it, so it must never be asked for in its full size.
 */
const sizeOfPixel = () => (Platform.OS === 'ios' ? 1 / PixelRatio.get() : 1);

/** Crops a photo by drawing the region invisibly. */
export function PictureCrop({ uri, picture, region, onEnd }: PictureCropProps) {
  const drawing = useRef<Svg>(null);
  const pixel = sizeOfPixel();
  const photo = { width: picture.width * pixel, height: picture.height * pixel };
  const size = { width: region.width * pixel, height: region.height * pixel };
  const finish = () =>
    drawing.current?.toDataURL((base64) => onEnd(base64 ? `data:image/png;base64,${base64}` : undefined), size);
  return (
    <Svg
      ref={drawing}
      {...size}
      viewBox={`${region.left * pixel} ${region.top * pixel} ${size.width} ${size.height}`}
      style={{ position: 'absolute', left: -2 * photo.width }}
    >
      <Image
        href={{ uri }}
        {...photo}
        preserveAspectRatio="xMidYMid slice"
        // The region was measured in a mirrored picture, but the photo isn't mirrored.
        transform={`translate(${photo.width} 0) scale(-1 1)`}
        onLoad={finish}
      />
    </Svg>
  );
}
