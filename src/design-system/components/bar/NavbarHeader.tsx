import { Animated, View } from 'react-native';
import { pressBack } from '@/core/navigation';
import { a11y, type Box } from '../../box';
import { useConfig } from '../../config';
import { longestWord } from '../../narrow';
import { createStyles, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { IconButton } from '../press/IconButton';
import { LinkNavigation, type LinkNavigationPropsType } from '../press/LinkNavigation';
import { Title } from '../text/Title';
import { useEdgeSwipe } from './edge-swipe';
import { type NavbarButton, splitRightIconButtons } from './right-buttons';
import { OVERFLOW_MENU_TITLE, useOverflowMenu } from './useOverflowMenu';
import { useReportedTitle } from './useReportedTitle';

export interface NavbarHeaderPropsTypes extends Box {
  title?: string;
  /** The title is somebody's name, or one that the customer has chosen. Browsers keep titles in their history, so they don't get it. */
  isPersonal?: boolean;
  /** The route's parameters. Their `title` is used if the header has none of its own. */
  navigationParameters?: { title?: string };
  /** By default it does the same as the phone's back key. */
  onGoBack?(): void;
  /** Replaces "Voltar" for screen readers. */
  backLabel?: string;
  /** Adds a button that closes the whole journey. */
  onClose?(): void;
  /** Replaces "Fechar" for screen readers. */
  closeLabel?: string;
  showCloseButtonOnly?: boolean;
  /** Shows a house in front of the title, for screens without a way back. */
  home?: { label: string; onPress(): void };
  /** Buttons at the right, in this order. If there are too many, the rest goes into a menu. */
  rightIconButtons?: NavbarButton | (NavbarButton | false | null | undefined)[];
  rightLinkNavigationProps?: LinkNavigationPropsType;
  /** Scroll position of the content. A line appears under the bar once the content has been scrolled. */
  scrollAxisY?: Animated.Value;
  /** For `NavbarHeaderAnimated`: from 0 to 1, how far the large header is collapsed. The title fades in accordingly, in white. */
  folded?: Animated.AnimatedInterpolation<number>;
}

export const NAVBAR_HEIGHT = 56;

/** The classic header uses these styles too. */
export const NavbarHeaderStyles = createStyles((tokens) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceRegular,
    minHeight: NAVBAR_HEIGHT,
    paddingHorizontal: tokens.SizeSpaceRegular,
  },
  title: { flex: 1, paddingVertical: tokens.SizeSpaceSmall },
  // With enlarged text, the link goes below the title before a word is split.
  withLink: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  titleBesideLink: { minWidth: longestWord(72) },
  yielding: { flexShrink: 1, marginLeft: 'auto' },
  right: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  icon: { alignSelf: 'center' },
  line: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: tokens.SizeBorderWidthRegular,
    backgroundColor: tokens.ColorBorderDefault,
  },
  color: tokens.ColorTextDefault,
  iconColor: tokens.ColorBackgroundHighlightDefault,
  colorOnHighlight: tokens.ColorTextOnHighlight,
}));
export type NavbarHeaderStylesType = ReturnType<typeof NavbarHeaderStyles>;

/** The top bar of a screen, with the way back, the title and buttons. */
export function NavbarHeader(props: NavbarHeaderPropsTypes) {
  const {
    navigationParameters,
    title = navigationParameters?.title,
    backLabel = Common.default.back,
    onClose,
    closeLabel = Common.default.close,
    showCloseButtonOnly,
    rightIconButtons,
    rightLinkNavigationProps,
    scrollAxisY,
    folded,
  } = props;
  const styles = useStyles(NavbarHeaderStyles);
  const { globalNavbarHeaderGoBack } = useConfig();
  const openMenu = useOverflowMenu();
  useReportedTitle(title, props.accessibilityLabel, props.isPersonal);

  const goBack = () =>
    (props.onGoBack ?? (typeof globalNavbarHeaderGoBack === 'function' ? globalNavbarHeaderGoBack : pressBack))();
  const swipeHandlers = useEdgeSwipe(() => !showCloseButtonOnly && goBack());

  const color = folded ? styles.colorOnHighlight : styles.iconColor;
  const link = !showCloseButtonOnly && rightLinkNavigationProps;
  const fixed = [onClose, link].filter(Boolean).length;
  const { rightIconButtonsArray, overflowedButtons } = splitRightIconButtons(!showCloseButtonOnly && rightIconButtons, fixed);
  return (
    <View {...a11y(props)} {...swipeHandlers} style={[styles.bar, link && styles.withLink, props.style]}>
      {!showCloseButtonOnly && (
        <IconButton
          iconProps={{ name: 'ui-back', color }}
          accessibilityLabel={backLabel}
          // Some screens have steps of their own, and customers go back through several of them quickly.
          debounceTime={500}
          style={styles.icon}
          onPress={goBack}
        />
      )}
      {props.home && (
        <IconButton
          iconProps={{ name: 'ui-home', color }}
          accessibilityLabel={props.home.label}
          style={styles.icon}
          onPress={props.home.onPress}
        />
      )}
      {/* The large header has the title for screen readers. */}
      <Animated.View
        aria-hidden={folded && true}
        importantForAccessibility={folded ? 'no-hide-descendants' : undefined}
        style={[styles.title, link && styles.titleBesideLink, { opacity: folded ?? 1 }]}
      >
        {title && (
          <Title starts={!folded} size="small" color={folded ? color : styles.color}>
            {title}
          </Title>
        )}
      </Animated.View>
      <View testID={folded && 'NAVBAR_ANIMATED_ICONS_CONTAINER_TEST'} style={[styles.right, link && styles.yielding]}>
        {rightIconButtonsArray.map(({ overflowMenuLabel, overflowMenuChevron, ...button }, index) => (
          <IconButton
            key={index}
            {...button}
            iconProps={{ ...button.iconProps, color }}
            // A badge may overlap the next icon, so earlier icons must be on top.
            style={[styles.icon, button.iconProps.badgeProps && { zIndex: rightIconButtonsArray.length - index }]}
          />
        ))}
        {overflowedButtons.length > 0 && (
          <IconButton
            iconProps={{ name: 'ui-more-vert', color }}
            accessibilityLabel={OVERFLOW_MENU_TITLE}
            testID="MORE_VERT_ICON"
            debounceTime={500}
            style={styles.icon}
            onPress={() => openMenu(overflowedButtons)}
          />
        )}
        {link && <LinkNavigation {...link} style={[styles.icon, styles.yielding, link.style]} />}
        {onClose && (
          <IconButton
            iconProps={{ name: 'ui-close', color }}
            accessibilityLabel={closeLabel}
            style={styles.icon}
            onPress={onClose}
          />
        )}
      </View>
      {scrollAxisY && <ScrolledLine scrolled={scrollAxisY} style={styles.line} />}
    </View>
  );
}

function ScrolledLine({ scrolled, style }: { scrolled: Animated.Value; style: object }) {
  const opacity = scrolled.interpolate({ inputRange: [0, 16], outputRange: [0, 1], extrapolate: 'clamp' });
  return <Animated.View pointerEvents="none" style={[style, { opacity }]} />;
}
