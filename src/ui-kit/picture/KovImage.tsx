import { useEffect, useMemo, useRef, useState } from 'react';
import { Image, type ImageResizeMode, View } from 'react-native';
import { a11y, type Box, leafA11y } from '@/design-system/box';
import { base64Uri, type Img } from '@/design-system/pictures';
import { addressOf, forgetPicture, loadPicture } from './loadPicture';

export interface KovImageProps extends Box {
  source?: Img;
  /** Shown until the picture has been loaded. */
  placeholder?: Img;
  /**
   * Stores the picture on the phone under this name, which no other picture of the whole application may have. Its address is a
   * good one. Without a name, the picture is downloaded every time.
   */
  cacheKey?: string;
  placeholderCacheKey?: string;
  resizeMode?: ImageResizeMode;
  /** Called if the picture can't be shown. */
  onError?(): void;
}

/** Give it an `accessibilityLabel`, unless the picture is only decoration. */
export function KovImage(props: KovImageProps) {
  const { source, cacheKey, placeholderCacheKey, resizeMode, onError, style } = props;
  const picture = usePicture(source, cacheKey, onError);
  // If the picture is already there, no placeholder is needed.
  const placeholder = usePicture(picture.isAtHand ? undefined : props.placeholder, placeholderCacheKey);
  const shown = picture.drawn ? picture : placeholder;

  const spoken = props.accessibilityLabel ? leafA11y({ accessibilityRole: 'image', ...props }) : a11y(props);
  if (!shown.drawn) return <View {...spoken} style={style} />;
  return (
    <Image
      // A new element, because the platform would otherwise keep showing the placeholder.
      key={shown === picture ? 'picture' : 'placeholder'}
      {...spoken}
      source={shown.drawn}
      resizeMode={resizeMode}
      onError={shown.fail}
      style={style}
    />
  );
}

interface Found {
  address?: string;
  uri?: string;
}

/** The picture in a form that the platform can draw. Undefined while it is loading, or if it can't be loaded. */
function usePicture(source?: Img, key?: string, onError?: () => void) {
  const address = addressOf(source);
  const [found, setFound] = useState<Found>({});
  const [retries, setRetries] = useState(0);
  const tell = useRef(onError);
  tell.current = onError;

  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    loadPicture(address, key).then(
      (uri) => isWanted && setFound({ address, uri }),
      () => isWanted && tell.current?.(),
    );
    return () => {
      isWanted = false;
    };
  }, [address, key, retries]);

  const { base64, uri: local } = typeof source === 'object' ? (source as { base64?: string; uri?: string }) : {};
  const inline = useMemo(() => base64 && base64Uri(base64), [base64]);
  const uri = address ? found.address === address && found.uri : inline || local;
  return {
    isAtHand: typeof source === 'number' || (!address && Boolean(uri)),
    drawn: typeof source === 'number' ? source : uri ? { uri } : undefined,
    /** Called if the picture can't be drawn. The stored copy may be damaged, so it is deleted and downloaded again, once. */
    fail() {
      setFound({});
      if (address && key && retries === 0) void forgetPicture(key).then(() => setRetries(1));
      else tell.current?.();
    },
  };
}
