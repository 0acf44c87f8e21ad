import { View } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { Card } from '@/design-system/components/card/Card';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { useTokens } from '@/design-system/theme';
import { type Entry, EntryTiles, useCanOpen } from '@/journeys/entries';
import { KovProgressBar } from '@/ui-kit/chart/KovProgressBar';
import type { ProtectionProduct } from './operations';
import { insuranceTab, productTarget, productTiles } from './targets';

interface Props {
  owned?: ProtectionProduct[];
  offered?: ProtectionProduct[];
  navigation: Navigation;
}

const entryOf =
  (kind: 'posse' | 'oferta') =>
  (product: ProtectionProduct): Entry => ({
    id: product.key,
    label: product.title,
    iconName: bankIcon(product.iconName, 'ui-fave'),
    target: productTarget(product),
    // The native side translates this name into the event's token.
    event: () => AnalyticsCentral.getInstance().sendAdjustEvent(kind + product.title),
  });

/** Shows how many of the recommended kinds of protection the customer has. */
export function ProtectionLevel({ owned = [], offered = [], navigation }: Props) {
  const { ColorTextSoft } = useTokens();
  const canOpen = useCanOpen(insuranceTab());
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
      <EntryTiles
        onCard
        title="Suas proteções"
        entries={productTiles(owned, true).map(entryOf('posse'))}
        navigation={navigation}
      />
      <EntryTiles
        onCard
        title="Indicadas para você"
        entries={productTiles(offered, false).map(entryOf('oferta'))}
        navigation={navigation}
      />
      {canOpen && (
        <LinkNavigation
          label="Saiba mais"
          size="small"
          accessibilityContext="Nível de proteção"
          onPress={() => void open(insuranceTab(), navigation)}
        />
      )}
    </Card>
  );
}
