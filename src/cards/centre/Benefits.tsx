import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Card as Tile } from '@/design-system/components/card/Card';
import { CardImage } from '@/design-system/components/card/CardImage';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { createStyles, useStyles } from '@/design-system/theme';
import { useOpener } from '@/journeys/entries';
import { benefitsOf } from '../benefits/queries';
import type { Card } from '../store';

const WIDTH = 156;

/** What comes with a card. Nobody waits for it, so it is simply absent until it is there. */
export function Benefits({ card, navigation }: { card: Card; navigation: Navigation }) {
  const styles = useStyles(BenefitsStyles);
  const { data = [] } = useQuery(benefitsOf(card), queryClient);
  const openCoupon = useOpener({ type: NavigationTypes.SCREEN, target: 'CupomDetailScreen' }, navigation);
  if (!data.length) return null;
  return (
    <>
      <SectionHeading>Benefícios</SectionHeading>
      <ScrollView
        horizontal
        focusable
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        {data.map(({ codigoBeneficio: id, nomeBeneficio: title, textoDescricaoBeneficio: paragraph, imagemBase64: base64 }) => {
          const onPress = openCoupon && (() => openCoupon({ id, cameFromNewCentralCard: true }));
          return base64 ? (
            <CardImage
              key={id}
              neutral
              size="small"
              width={WIDTH}
              imageSource={{ uri: `data:image/png;base64,${base64}` }}
              {...{ title, paragraph, onPress }}
            />
          ) : (
            <Tile key={id} width={WIDTH} contentStyle={styles.tile} onPress={onPress}>
              <Icon name="rewards-gift" color={styles.icon} />
              <Label>{title}</Label>
              <Caption color={styles.soft}>{paragraph}</Caption>
            </Tile>
          );
        })}
      </ScrollView>
    </>
  );
}

const BenefitsStyles = createStyles((tokens) => ({
  row: { flexGrow: 0, marginHorizontal: -tokens.SizeSpaceRegular },
  tiles: { gap: tokens.SizeSpaceSmall, paddingHorizontal: tokens.SizeSpaceRegular },
  tile: { gap: tokens.SizeSpaceXsmall, padding: tokens.SizeSpaceRegular },
  icon: tokens.ColorIconHighlight,
  soft: tokens.ColorTextSoft,
}));
