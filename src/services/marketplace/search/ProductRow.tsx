/*
 * Draws one product of a list as a single press area: the picture at the start, then a column with
 * the name, the promotions and the price. The caller decides what a press does.
 */
import { Text, View } from 'react-native';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { PressArea } from '@/design-system/press/PressArea';
import { useStyles } from '@/design-system/theme';
import { Price } from '../shared/Price';
import { ProductPicture } from '../shared/ProductPicture';
import { ProductTags } from '../shared/ProductTags';
import type { Product } from '../shared/records';

const MAX_TITLE_LINES = 2;

/** Uses few views, because lists can have thousands of rows. */
export function ProductRow({ product, onPress }: { product: Product; onPress(): void }) {
  // Only the styles that depend on the theme come from hooks. `row` and `texts` are constants
  // outside the component, so all rows share the same objects.
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label } = useStyles(LineStyles);
  return (
    <PressArea onPress={onPress} style={[inside, semiRegular, row]}>
      <ProductPicture product={product} width={96} />
      <View style={texts}>
        <Text numberOfLines={MAX_TITLE_LINES} style={label}>
          {product.textoNomeProduto}
        </Text>
        <ProductTags promotions={product.listaPromocaoProduto} />
        <Price product={product} />
      </View>
    </PressArea>
  );
}

/**
 * Comes last in the style array, so these values win over the same properties in the line's
 * styles.
 */
const row = { flexBasis: 'auto', alignItems: 'center', gap: 12 } as const;
/**
 * Takes the width that the picture leaves, so long names wrap within the row.
 */
const texts = { flex: 1, gap: 4 };
