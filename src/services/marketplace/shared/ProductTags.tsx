/*
 * Shows a product's promotions as tags that wrap onto further lines.
 */
import { View } from 'react-native';
import { Tag } from '@/design-system/components/tag/Tag';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { isSecondary } from '../../offers/cards';
import type { Promotion } from './records';

export function ProductTags({ promotions = [] }: { promotions?: Promotion[] }) {
  const labels = promotions.map(({ textoDescricaoPromocaoProduto }) => textoDescricaoPromocaoProduto);
  // Keeps the first promotion of each text and drops those without one: of "A", "", "A" and "B",
  // the first and the last remain. The texts also serve as keys below, so they must be unique.
  const shown = promotions.filter((_, place) => labels[place] && labels.indexOf(labels[place]) === place);
  // An empty row would still take up a gap in the column of `ProductRow`.
  if (shown.length === 0) return null;
  return (
    <View style={row}>
      {shown.map((promotion) => (
        <Tag
          key={promotion.textoDescricaoPromocaoProduto}
          type="highlight"
          label={promotion.textoDescricaoPromocaoProduto}
          iconName={promotion.textoIconePromocaoProduto && bankIcon(promotion.textoIconePromocaoProduto, 'fin-advantages')}
          light={isSecondary(promotion)}
        />
      ))}
    </View>
  );
}

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 4 } as const;
