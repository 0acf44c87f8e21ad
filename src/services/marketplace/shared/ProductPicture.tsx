import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { createStyles, useStyles } from '@/design-system/theme';
import type { MarketProduct } from './records';

/** A product without a picture keeps its place. */
export function ProductPicture({ product, width }: { product: MarketProduct; width?: number }) {
  const styles = useStyles(ProductPictureStyles);
  const uri = product.textoUniversalResourceLocatorImagemProduto;
  const place = [styles.picture, { width: width ?? ('100%' as const) }];
  if (uri) return <Image source={{ uri }} resizeMode="cover" style={place} />;
  return (
    <View style={place}>
      <Icon name="photo-gallery" color={styles.soft} />
    </View>
  );
}

const ProductPictureStyles = createStyles((tokens) => ({
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    height: undefined,
    aspectRatio: 160 / 122,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundPressed,
  },
  soft: tokens.ColorIconSoft,
}));
