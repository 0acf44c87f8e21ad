import { useEffect, useMemo, useRef, useState } from 'react';
import { Image, type ImageResizeMode, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { base64Uri, type Img } from '@/design-system/pictures';
import { addressOf, forgetPicture, loadPicture } from './loadPicture';

export interface KovImageProps extends Box {
  source?: Img;
  /** Shown until the picture is there. */
  placeholder?: Img;
  /** Keeps a downloaded picture on the phone under this name. Without it the picture is downloaded each time. */
  cacheKey?: string;
  placeholderCacheKey?: string;
  resizeMode?: ImageResizeMode;
  /** There is no picture to show. */
  onError?(): void;
}

/** A picture that says something needs an `accessibilityLabel`; without one it decorates. */
export function KovImage(props: KovImageProps) {
  const { source, cacheKey, placeholderCacheKey, resizeMode, onError, style } = props;
  const picture = usePicture(source, cacheKey, onError);
  // What is at hand needs no placeholder.
  const placeholder = usePicture(picture.isAtHand ? undefined : props.placeholder, placeholderCacheKey);
  const shown = picture.drawn ? picture : placeholder;

  const spoken = a11y(props.accessibilityLabel ? { accessible: true, accessibilityRole: 'image', ...props } : props);
  if (!shown.drawn) return <View {...spoken} style={style} />;
  return (
    <Image
      // The picture is drawn afresh in the placeholder's place.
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

/** What the platform can draw of a source; nothing while it is on its way or when it doesn't come. */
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
    /** The platform can't draw it. What is stored may be broken, so it is forgotten and loaded anew, once. */
    fail() {
      setFound({});
      if (address && key && retries === 0) void forgetPicture(key).then(() => setRetries(1));
      else tell.current?.();
    },
  };
}
