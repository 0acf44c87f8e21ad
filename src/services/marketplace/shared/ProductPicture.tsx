/*
 * Shows a product's picture, or an icon on the same background if it has none. The frame's size
 * never depends on the image, so the layout doesn't move when it loads.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { createStyles, useStyles } from '@/design-system/theme';
import type { Product } from './records';

/**
 * Width divided by height, about 1.31. A width of 96 gives a height of 73.2, rounded to 73.
 */
const PROPORTION = 160 / 122;

/** Without a width, the picture is as wide as the line. Products without a picture keep the space. */
export function ProductPicture({ product, width }: { product: Product; width?: number }) {
  const styles = useStyles(ProductPictureStyles);
  const uri = product.textoUniversalResourceLocatorImagemProduto;
  // Without a width, the layout decides it and the height follows from the proportion.
  const place = width ? { width, height: Math.round(width / PROPORTION) } : { aspectRatio: PROPORTION };
  return (
    <View style={[styles.picture, place]}>
      {uri ? <Image source={{ uri }} /> : <Icon name="photo-gallery" color={styles.soft} />}
    </View>
  );
}

const ProductPictureStyles = createStyles((tokens) => ({
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundPressed,
  },
  soft: tokens.ColorIconSoft,
}));
