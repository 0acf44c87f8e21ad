import { type ReactNode, useState } from 'react';
import { Animated, Platform, StatusBar, View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { NavbarButton } from '@/design-system/components/bar/right-buttons';
import { useInsets } from '@/design-system/components/screen/insets';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { usePullDown } from '@/journeys/pages/usePullDown';

interface Props {
  buttons?: NavbarButton[];
  /** Below the title, on the brand colour. */
  top?: ReactNode;
  /** Keeps the large title in place. */
  isFixed?: boolean;
  onRefresh?(): Promise<unknown>;
  children?: ReactNode;
}

/** Distance after which the large title is hidden and the small one visible. */
const TITLE_HEIGHT = 40;

/** A frame like that of the home: a title on the brand colour, which collapses into the header, and a light area below. */
export function HubFrame({ buttons, top, isFixed, onRefresh, children }: Props) {
  const styles = useStyles(HubFrameStyles);
  const { bottom } = useInsets();
  const [scrolled] = useState(() => new Animated.Value(0));
  const refreshControl = usePullDown(onRefresh, styles.color);
  const folded = scrolled.interpolate({ inputRange: [0, TITLE_HEIGHT], outputRange: [0, isFixed ? 0 : 1], extrapolate: 'clamp' });

  const title = (
    <Title size="large" color={styles.color}>
      Pix
    </Title>
  );

  return (
    <ListScreen style={styles.screen} header={<NavbarHeader title="Pix" folded={folded} rightIconButtons={buttons} />}>
      <StatusBar barStyle="light-content" />
      {isFixed && <View style={styles.top}>{title}</View>}
      <Animated.ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
          useNativeDriver: Platform.OS !== 'web',
        })}
        refreshControl={refreshControl}
        // The light area continues below the phone's own bar.
        style={{ marginBottom: -bottom }}
        contentContainerStyle={styles.content}
      >
        <View style={styles.top}>
          {!isFixed && title}
          {top}
        </View>
        <View style={[styles.sheet, { paddingBottom: 32 + bottom }]}>{children}</View>
      </Animated.ScrollView>
    </ListScreen>
  );
}

const HubFrameStyles = createStyles((tokens) => ({
  screen: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  content: { flexGrow: 1 },
  top: { gap: tokens.SizeSpaceRegular, paddingHorizontal: tokens.SizeSpaceRegular, paddingBottom: 20 },
  sheet: {
    flexGrow: 1,
    gap: tokens.SizeSpaceSemiregular,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingTop: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
  color: tokens.ColorTextOnHighlight,
}));
