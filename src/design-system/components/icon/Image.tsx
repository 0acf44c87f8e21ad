import { useEffect, useMemo, useState } from 'react';
import { type ImageResizeMode, type ImageSourcePropType, Image as PlatformImage, View } from 'react-native';
import { onLoginEnd } from '@/core/user';
import { a11y, type Box } from '../../box';
import { base64Uri, remoteAddress, SourceController } from '../../pictures';
import { createStyles, useStyles } from '../../theme';

interface Source {
  uri?: string;
  base64?: string;
  /** False downloads the picture each time anew. */
  cache?: boolean;
  /** From then on it is downloaded each time anew. */
  cacheExpiresAt?: Date | number | string;
}

/** A picture that says something needs an `accessibilityLabel`; without one it decorates. */
export interface ImagePropsType extends Box {
  source?: number | Source;
  /** Without width and height the picture fills the place that it is given. */
  width?: number;
  height?: number;
  resizeMode?: ImageResizeMode;
  /** Leaves the place empty until the picture is there. */
  hideLoading?: boolean;
}

export const ImageStyles = createStyles((tokens) => ({
  image: {},
  filling: { width: tokens.WidthBlocked, height: tokens.WidthBlocked },
  loading: { backgroundColor: tokens.ColorBackgroundPressed },
}));
export type ImageStylesType = ReturnType<typeof ImageStyles>;

export function Image({ source, width, height, resizeMode, hideLoading, style, ...props }: ImagePropsType) {
  const styles = useStyles(ImageStyles);
  const picture = usePicture(source);
  const place = [styles.image, width === undefined && height === undefined ? styles.filling : { width, height }];
  const spoken = a11y(props.accessibilityLabel ? { accessible: true, accessibilityRole: 'image', ...props } : props);
  if (!picture) return <View {...spoken} style={[place, !hideLoading && styles.loading, style]} />;
  return <PlatformImage {...spoken} source={picture} resizeMode={resizeMode} style={[place, style]} />;
}

const KEPT = 50;
/** The pictures shown last, by address, so that one that comes back into sight is there at once. */
const shown = new Map<string, string>();
onLoginEnd(() => shown.clear());

function keep(address: string, uri: string) {
  shown.set(address, uri);
  const [oldest] = shown.keys();
  if (shown.size > KEPT) shown.delete(oldest);
}

const isKept = ({ cache, cacheExpiresAt }: Source) =>
  cache !== false && !(cacheExpiresAt && new Date(cacheExpiresAt).getTime() < Date.now());

/** What the platform can draw; undefined while it is on its way, and when it doesn't come. */
function usePicture(source: ImagePropsType['source']): ImageSourcePropType | undefined {
  const address = remoteAddress(source);
  const kept = address && isKept(source as Source) ? shown.get(address) : undefined;
  const base64 = typeof source === 'object' ? source.base64 : undefined;
  const inline = useMemo(() => base64 && base64Uri(base64), [base64]);
  const [arrived, setArrived] = useState({ address, uri: kept });
  const uri = arrived.address === address ? arrived.uri : kept;

  useEffect(() => {
    if (!address || uri) return;
    let isWanted = true;
    SourceController.singleFetch(address).then(
      (picture) => {
        if (picture.status === 200) keep(address, picture.uri);
        if (isWanted) setArrived({ address, uri: picture.uri });
      },
      () => undefined, // Its place stays; the next time that it is drawn tries again.
    );
    return () => {
      isWanted = false;
    };
  }, [address, uri]);

  if (typeof source === 'number') return source;
  const drawn = address ? uri : inline || source?.uri;
  return drawn ? { uri: drawn } : undefined;
}
