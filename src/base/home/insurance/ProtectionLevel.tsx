/*
 * Draws the customer's owned and recommended products as a segmented bar, as tiles and as a
 * sentence. All three start from the same two lists, but the bar and the sentence count products,
 * whereas the tiles come from productTiles, which may shorten a list or add a tile of its own. A
 * press on a tile leads to the product's target, and the link at the foot appears only if the
 * insurance area can be opened.
 */
import { View } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { Card } from '@/design-system/components/card/Card';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Entry, EntryTiles, TILES_IN_A_ROW, useCanOpen } from '@/journeys/entries';
import type { ProtectionProduct } from './operations';
import { insuranceTab, productTarget, productTiles } from './targets';

interface Props {
  owned?: ProtectionProduct[];
  offered?: ProtectionProduct[];
  navigation: Navigation;
}

/** Shows how many of the recommended kinds of protection the customer has. */
export function ProtectionLevel({ owned = [], offered = [], navigation }: Props) {
  const styles = useStyles(ProtectionLevelStyles);
  const canOpen = useCanOpen(insuranceTab());
  // Owned products must come first, because the bar fills every part whose place is below
  // owned.length. With 2 owned and 3 offered, the first two of five parts are filled and the text
  // says 2 de 5.
  const all = [...owned, ...offered];
  // Takes the kind first, so that the result can be passed to map. The kind is part of the id,
  // which keeps entries of the two lists apart even if their keys are equal. Ownership is tested
  // by object identity, so a tile that productTiles adds itself doesn't count as owned.
  const entryOf =
    (kind: 'posse' | 'oferta') =>
    (product: ProtectionProduct): Entry => ({
      id: kind + product.key,
      label: product.title,
      iconName: bankIcon(product.iconName, 'ui-fave'),
      isOwned: owned.includes(product),
      target: productTarget(product),
      // The native side translates this name into the event's token.
      event: () => AnalyticsCentral.getInstance().sendAdjustEvent(kind + product.title),
    });
  // Shortened before the choice of layout below, which therefore depends on the number of tiles
  // and not of products.
  const mine = productTiles(owned, true).map(entryOf('posse'));
  const others = productTiles(offered, false).map(entryOf('oferta'));
  return (
    <Card contentStyle={styles.card}>
      <Title size="xSmall">Nível de proteção</Title>
      <View
        accessible
        role="progressbar"
        accessibilityLabel="Nível de proteção"
        accessibilityValue={{ min: 0, max: all.length, now: owned.length }}
        style={styles.bar}
      >
        {all.map((product, place) => (
          <View key={product.key} style={[styles.part, place < owned.length && styles.reached]} />
        ))}
      </View>
      {mine.length + others.length <= TILES_IN_A_ROW ? (
        <EntryTiles onCard entries={[...mine, ...others]} navigation={navigation} />
      ) : (
        <>
          <EntryTiles onCard title="Suas proteções" entries={mine} navigation={navigation} />
          <EntryTiles onCard title="Indicadas para você" entries={others} navigation={navigation} />
        </>
      )}
      <View style={styles.foot}>
        <Caption soft style={styles.text}>
          {`Você tem ${owned.length} de ${all.length} proteções indicadas.`}
        </Caption>
        {canOpen && (
          <LinkNavigation
            label="Saiba mais"
            size="small"
            accessibilityContext="Nível de proteção"
            onPress={() => void open(insuranceTab(), navigation)}
          />
        )}
      </View>
    </Card>
  );
}

const ProtectionLevelStyles = createStyles((tokens) => ({
  card: { gap: tokens.SizeSpaceSemiregular, paddingBottom: tokens.SizeSpaceSmall },
  bar: { flexDirection: 'row', gap: tokens.SizeSpaceXsmall, marginBottom: tokens.SizeSpaceXsmall },
  part: { flex: 1, height: 6, borderRadius: 3, backgroundColor: tokens.ColorBackgroundPressed },
  reached: { backgroundColor: tokens.ColorIconSuccess },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: tokens.SizeSpaceSemiregular },
  text: { flexGrow: 1, maxWidth: '100%' },
}));
