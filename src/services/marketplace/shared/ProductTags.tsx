import { View } from 'react-native';
import { Tag } from '@/design-system/components/tag/Tag';
import type { Promotion } from './records';

const TAG_SECONDARY_NAME = 'secundario';

export function ProductTags({ promotions = [] }: { promotions?: Promotion[] }) {
  if (promotions.length === 0) return null;
  return (
    <View style={row}>
      {promotions.map(({ textoDescricaoPromocaoProduto, textoTipoPromocaoProduto, textoIconePromocaoProduto }) => (
        <Tag
          key={textoDescricaoPromocaoProduto}
          type="highlight"
          label={textoDescricaoPromocaoProduto}
          iconName={textoIconePromocaoProduto}
          light={textoTipoPromocaoProduto === TAG_SECONDARY_NAME}
        />
      ))}
    </View>
  );
}

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 4 } as const;
