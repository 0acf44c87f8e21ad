import { useEffect, useMemo, useState } from 'react';
import { type ImageResizeMode, type ImageSourcePropType, Image as PlatformImage, View } from 'react-native';
import { momentOf } from '@/core/date';
import { newDate } from '@/core/date/read';
import { onLoginEnd } from '@/core/user';
import { a11y, type Box, leafA11y } from '../../box';
import { base64Uri, remoteAddress, SourceController } from '../../pictures';
import { createStyles, useStyles } from '../../theme';

interface Source {
  uri?: string;
  base64?: string;
  /** If false, the picture is downloaded every time. */
  cache?: boolean;
  /** After this time the picture is downloaded again. */
  cacheExpiresAt?: Date | number | string;
}

/** Give it an `accessibilityLabel`, unless the picture is only decoration. */
export interface ImagePropsType extends Box {
  source?: number | Source;
  /** Without width and height, the picture fills the available space. */
  width?: number;
  height?: number;
  resizeMode?: ImageResizeMode;
  /** Shows nothing instead of a placeholder while the picture loads. */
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
  const spoken = props.accessibilityLabel ? leafA11y({ accessibilityRole: 'image', ...props }) : a11y(props);
  if (!picture) return <View {...spoken} style={[place, !hideLoading && styles.loading, style]} />;
  return <PlatformImage {...spoken} source={picture} resizeMode={resizeMode} style={[place, style]} />;
}

const KEPT = 50;
/** Recently shown pictures by address, so that they appear at once when they are drawn again. */
const shown = new Map<string, string>();
onLoginEnd(() => shown.clear());

function keep(address: string, uri: string) {
  shown.set(address, uri);
  const [oldest] = shown.keys();
  if (shown.size > KEPT) shown.delete(oldest);
}

const isKept = ({ cache, cacheExpiresAt }: Source) =>
  cache !== false && !(cacheExpiresAt && momentOf(newDate(cacheExpiresAt)) < Date.now());

/** The picture in a form that the platform can draw. Undefined while it is loading, or if it can't be loaded. */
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
      () => undefined, // shows an empty space, and tries again next time
    );
    return () => {
      isWanted = false;
    };
  }, [address, uri]);

  if (typeof source === 'number') return source;
  const drawn = address ? uri : inline || source?.uri;
  return drawn ? { uri: drawn } : undefined;
}
