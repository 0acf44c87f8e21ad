/*
 * Shows a picture in a rounded frame of fixed proportions, filling and cropping it unless the
 * caller asks for the whole picture.
 */
import { View } from 'react-native';
import { Image } from '@/design-system/components/icon/Image';

/** A picture, cropped the way it will be printed. */
export const CardPicture = ({ uri, whole = false }: { uri?: string; whole?: boolean }) => (
  <View aria-hidden style={frame}>
    <Image source={{ uri }} resizeMode={whole ? 'contain' : 'cover'} />
  </View>
);

/**
 * At the full width of 360, the height is 360 / 1.586, about 227.
 */
const frame = {
  width: '100%',
  maxWidth: 360,
  aspectRatio: 1.586,
  alignSelf: 'center',
  borderRadius: 12,
  overflow: 'hidden',
} as const;
