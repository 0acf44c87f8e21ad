/*
 * Draws the welcome page: a coloured greeting, then products, partner services and contacts. The
 * scroll position is kept in one animated value, which the scroll view writes and StretchingHeader
 * reads. The blocks below the greeting are nested, not listed side by side, because
 * ImportantBanner and PartnerServices each hold back what they contain until their own optional
 * part is settled.
 */
import { useState } from 'react';
import { Animated, View, type ViewStyle } from 'react-native';
import { usePendingOperation } from '@/base/operations/usePendingOperation';
import type { ScreenProps } from '@/core/navigation';
import { KovRNPlatform } from '@/core/shell';
import { useInsets } from '@/design-system/components/screen/insets';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { EntryList } from '@/journeys/entries';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { AtendimentoArray } from './attendance';
import { ImportantBanner } from './ImportantBanner';
import { askForServices, PartnerServices } from './PartnerServices';
import { productsData } from './products';

/**
 * The background's height while the list isn't pulled. It lies behind the greeting, which has the
 * same colour.
 */
const AT_REST = 96;
/**
 * The greatest height, reached after a pull of 800. It must stay above AT_REST, or the input range
 * below would no longer ascend.
 */
const STRETCHED = 896;

/** On iPhones a list can be pulled down at its top. This background grows with it, so that no gap appears in the header. */
function StretchingHeader({ scrollY, style }: { scrollY: Animated.Value; style: ViewStyle }) {
  if (KovRNPlatform.getPlatform() !== 'ios') return null;
  // Both ranges span 800, so the background grows by exactly as much as the list is pulled: at
  // -100 it's 196 high. Clamping keeps it at 96 when scrolling down, for example at 50, and at 896
  // for pulls beyond -800.
  const height = scrollY.interpolate({
    inputRange: [AT_REST - STRETCHED, 0],
    outputRange: [STRETCHED, AT_REST],
    extrapolate: 'clamp',
  });
  // Positioned absolutely so that its changing height doesn't move the list. It's drawn before the
  // scroll view and therefore lies behind it.
  return <Animated.View style={[{ position: 'absolute', top: 0, left: 0, right: 0, height }, style]} />;
}

/** The services are further down, and drawn after the banner. */
export const askAhead = askForServices;

/** Products for people who aren't customers yet. */
export default function ServicesAndProductsScreen({ navigation }: ScreenProps) {
  const styles = useStyles(ServicesAndProductsStyles);
  const insets = useInsets();
  // The function creates the value once; it must stay the same object for as long as the screen
  // exists. Scrolling changes it through setValue, without drawing the whole screen again.
  const [scrollY] = useState(() => new Animated.Value(0));
  usePendingOperation(navigation);

  // PartnerServices isn't mounted before ImportantBanner shows its children, so the two delays add
  // up: with 2 seconds each, the contacts may take about 4 seconds to appear. Requesting the
  // services through askAhead shortens the second wait.
  return (
    <View role="main" style={[styles.screen, { paddingTop: insets.top }]}>
      <KovNavigationHeader is35Style is35Home title="Abra sua conta" />
      <View style={styles.fill}>
        <StretchingHeader scrollY={scrollY} style={styles.brand} />
        <Animated.ScrollView
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
        >
          <View style={[styles.brand, styles.welcome]}>
            <Title size="large" color={styles.onBrand}>
              Venha para o Kov
            </Title>
            <Paragraph color={styles.onBrand}>Conta, Pix e cartão em um só aplicativo.</Paragraph>
          </View>
          <View style={[styles.content, { marginBottom: insets.bottom }]}>
            <ImportantBanner navigation={navigation}>
              <EntryList title="O que você procura?" entries={productsData} navigation={navigation} />
              <PartnerServices entryPoint="welcome" navigation={navigation}>
                <EntryList title="Abra sua conta falando com a gente" entries={AtendimentoArray} navigation={navigation} />
              </PartnerServices>
            </ImportantBanner>
          </View>
        </Animated.ScrollView>
      </View>
    </View>
  );
}

/**
 * StretchingHeader and the greeting share brand, so no edge shows between them. content needs a
 * background of its own to cover the strip behind the list when it's scrolled up.
 */
const ServicesAndProductsStyles = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundDefault },
  fill: { flex: 1 },
  brand: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  welcome: { gap: tokens.SizeSpaceSmall, padding: tokens.SizeSpaceRegular, paddingBottom: tokens.SizeSpaceXlarge },
  content: { gap: tokens.SizeSpaceSemiregular, padding: tokens.SizeSpaceRegular, backgroundColor: tokens.ColorBackgroundDefault },
  onBrand: tokens.ColorTextOnHighlight,
}));
