import { View } from 'react-native';
import { Image } from '@/design-system/components/icon/Image';
import { createStyles, useStyles } from '@/design-system/theme';
import type { Product } from './records';

const PROPORTION = 160 / 122;

/** Without a width, the picture is as wide as the line. */
export function ProductPicture({ product, width }: { product: Product; width?: number }) {
  const styles = useStyles(ProductPictureStyles);
  const source = { uri: product.textoUniversalResourceLocatorImagemProduto };
  if (width) return <Image source={source} width={width} height={Math.round(width / PROPORTION)} style={styles.picture} />;
  return (
    <View style={[styles.picture, { aspectRatio: PROPORTION }]}>
      <Image source={source} />
    </View>
  );
}

const ProductPictureStyles = createStyles((tokens) => ({
  picture: {
    overflow: 'hidden',
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundPressed,
  },
}));
