import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { type Entry, EntryTiles } from '@/journeys/entries';
import { KovProgressBar } from '@/ui-kit/chart/KovProgressBar';
import type { ProtectionProduct } from './operations';
import { productTarget, productTiles } from './targets';

interface Props {
  owned: ProtectionProduct[];
  offered: ProtectionProduct[];
  navigation: Navigation;
}

const entryOf = (product: ProtectionProduct): Entry => ({
  id: product.key,
  label: product.title,
  iconName: product.iconName,
  target: productTarget(product),
});

/** How much of what the bank would protect is protected. */
export function ProtectionLevel({ owned, offered, navigation }: Props) {
  const { ColorTextSoft } = useTokens();
  const all = owned.length + offered.length;
  return (
    <Card contentStyle={{ gap: 16 }}>
      <View>
        <Title size="xSmall">Nível de proteção</Title>
        <KovProgressBar
          value={owned.length}
          maxValue={all}
          accessibilityLabel="Nível de proteção"
          style={{ marginTop: 12, marginBottom: 8 }}
        />
        <Caption color={ColorTextSoft}>{`Você tem ${owned.length} de ${all} proteções indicadas para você.`}</Caption>
      </View>
      <EntryTiles onCard title="Você já tem" entries={productTiles(owned, true).map(entryOf)} navigation={navigation} />
      <EntryTiles
        onCard
        title="Indicadas para você"
        entries={productTiles(offered, false).map(entryOf)}
        navigation={navigation}
      />
    </Card>
  );
}
