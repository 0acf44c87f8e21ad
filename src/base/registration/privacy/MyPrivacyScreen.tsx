/*
 * Shows the privacy page: slides about the use of personal data on top, and below them a grid of
 * options that each open their target. The customer's requests are loaded only to count those with
 * a result, and that number appears on the option for requests. The page doesn't wait for them, so
 * slides and options are there at once, and the number joins when the answer arrives.
 */
import { View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { countOf, isYes } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { createStyles, useStyles } from '@/design-system/theme';
import { goHome } from '@/journeys/flow/goHome';
import { KovContainer } from '@/ui-kit/basics/KovContainer';
import { KovScrollView } from '@/ui-kit/basics/KovScrollView';
import { KovStatusBar } from '@/ui-kit/basics/KovStatusBar';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovCarrossel } from '@/ui-kit/list/KovCarrossel';
import { KovFlatList } from '@/ui-kit/list/KovFlatList';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { findRequests } from './operations';
import { listCarrousel, listOptions, MY_REQUESTS, type PrivacyOption } from './options';

/** Explains how the bank uses personal data, and what rights customers have. */
export default function MyPrivacyScreen({ navigation }: ScreenProps) {
  const styles = useStyles(MyPrivacyStyles);
  // While loading or after a failure the list is empty, which means a count of 0 and no badge, not
  // an error page.
  const { data: requests = [] } = useAnswer(findRequests);
  // Of three requests, two with a result give a badge of 2.
  const countNotificationConsultResult = requests.filter(({ indicadorResultado }) => isYes(indicadorResultado)).length;

  // The options never change, so extraData carries the count: without it the list could keep its
  // rows as first drawn, without the badge. The lists inside don't scroll themselves, because the
  // scroll view around them does.
  return (
    <KovContainer safebarTemplate="SAFE_AREA_TEMPLATE_ONLY_NAVIGATION">
      <KovStatusBar translucent backgroundColor="transparent" />
      <KovNavigationHeader
        title="Minha privacidade"
        rightButtons={{ imageName: 'close', accessibilityLabel: 'fechar', onPress: goHome }}
      />
      <KovScrollView contentContainerStyle={styles.page}>
        <Carrousel />
        <View style={styles.options}>
          <SectionHeading>Você no Kov</SectionHeading>
          <KovFlatList
            data={listOptions}
            numColumns={2}
            scrollEnabled={false}
            extraData={countNotificationConsultResult}
            keyExtractor={({ id }: PrivacyOption) => id}
            columnWrapperStyle={styles.row}
            contentContainerStyle={styles.rows}
            renderItem={({ item }: { item: PrivacyOption }) => (
              <Option
                option={item}
                count={item.id === MY_REQUESTS ? countNotificationConsultResult : 0}
                onPress={() => void open(item.target, navigation)}
              />
            )}
          />
        </View>
      </KovScrollView>
    </KovContainer>
  );
}

/** With a screen reader this is a simple list, in which all entries can be reached. */
function Carrousel() {
  const styles = useStyles(MyPrivacyStyles);
  // Both forms of the list draw their entries with this, so they show the same content.
  const draw = ({ item }: { item: (typeof listCarrousel)[number] }) => (
    <View style={styles.slide}>
      <Card style={styles.card}>
        <View style={styles.news}>
          <Icon name={item.iconName} color={styles.iconColor} />
          <View style={styles.texts}>
            <Label>{item.title}</Label>
            <Caption soft>{item.text}</Caption>
          </View>
        </View>
      </Card>
    </View>
  );
  // Asked at each drawing, so switching the screen reader on takes effect the next time this is
  // drawn.
  if (AccessibilityUtil.sharedInstance.isScreenReaderEnabled()) {
    return <KovFlatList data={listCarrousel} scrollEnabled={false} renderItem={draw} keyExtractor={({ id }) => id} />;
  }
  return (
    <KovCarrossel
      data={listCarrousel}
      renderItem={draw}
      enableSnap
      paginationStyle={{ mode: 'rectangle', selectedColor: KovColors.Blue, unselectedColor: KovColors.BlackInactive }}
    />
  );
}

/**
 * With a count of 0 there is neither a badge nor a hint. Otherwise the hint says the number in
 * words, so that it doesn't depend on seeing the badge.
 */
function Option({ option, count, onPress }: { option: PrivacyOption; count: number; onPress(): void }) {
  const styles = useStyles(MyPrivacyStyles);
  return (
    <View style={styles.option}>
      <Card accessibilityHint={count ? countOf(count, 'resultado') : undefined} onPress={onPress} style={styles.card}>
        <View style={styles.tile}>
          <Icon name={option.iconName} color={styles.iconColor} badgeProps={count ? { label: count } : null} />
          <Label size="small">{option.label}</Label>
        </View>
      </Card>
    </View>
  );
}

/**
 * Shared by the page, the slides and the options. In a row of the grid, flex: 1 on each option
 * divides the width equally, and flexGrow on the card lets it fill the height its neighbour needs.
 * iconColor is a plain colour for the icons, not a style.
 */
const MyPrivacyStyles = createStyles((tokens) => ({
  page: { paddingVertical: tokens.SizeSpaceRegular },
  slide: { flexGrow: 1, paddingHorizontal: tokens.SizeSpaceRegular, paddingBottom: tokens.SizeSpaceSmall },
  news: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceRegular },
  texts: { flex: 1, gap: 2 },
  options: { gap: tokens.SizeSpaceSemiregular, paddingHorizontal: tokens.SizeSpaceRegular },
  rows: { gap: tokens.SizeSpaceSemiregular },
  row: { gap: tokens.SizeSpaceSemiregular },
  option: { flex: 1 },
  card: { flexGrow: 1 },
  tile: { alignItems: 'flex-start', gap: tokens.SizeSpaceSemiregular },
  iconColor: tokens.ColorIconHighlight,
}));
