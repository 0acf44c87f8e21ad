/*
 * Draws the header of a classic screen: buttons on both sides, and between them a greeting, a
 * title or search field, and a subtitle. The given buttons are first arranged into icons or a
 * single text, and the colours are worked out once for the whole header and handed to each part.
 * The title is also reported to analytics and serves as the target for the screen reader's focus.
 * An extended title moves out of the bar to a place below it.
 */
import { Animated, StatusBar, View } from 'react-native';
import { pressBack } from '@/core/navigation';
import { a11y, type Box } from '@/design-system/box';
import { NAVBAR_HEIGHT, NavbarHeaderStyles } from '@/design-system/components/bar/NavbarHeader';
import { useReportedTitle } from '@/design-system/components/bar/useReportedTitle';
import { Badge } from '@/design-system/components/icon/Badge';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { IconButtonStyles } from '@/design-system/components/press/IconButton';
import { useInsets } from '@/design-system/components/screen/insets';
import { createStyles, hexToRgba, textStyle, useStyles } from '@/design-system/theme';
import { Common } from '@/design-system/translations/shared';
import { inSentenceCase } from '@/design-system/writing/sentenceCase';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovSearchBar } from '../form/KovSearchBar';
import { type Held, useHandle } from '../held';
import { useNewerLook } from '../theme/usePalette';
import { arrangeButtons, type HeaderButton, type HeaderButtons, type ShownButton } from './header-buttons';
import { headerColours } from './header-colours';
import { useTitleFocus } from './useTitleFocus';

/**
 * Also the distance over which `KovCollapsibleHeaderList` folds, so a change here affects its
 * animation too.
 */
export const HEADER_HEIGHT = NAVBAR_HEIGHT;

type Switches = Record<
  | 'centerTitle'
  | 'collapsible'
  | 'search'
  | 'extended'
  | 'success'
  | 'light'
  | 'transparentBackground'
  | 'home'
  | 'is35Style'
  | 'is35Home'
  | 'secondaryBottomBorder',
  boolean
>;

export interface KovNavigationHeaderProps extends Box, Partial<Switches>, Held<{ setAccessibilityFocus(): void }> {
  title?: string;
  /**
   * Without it, the default arrow calls `pressBack`.
   */
  navigation?: any;
  /** By default there is an arrow that goes back. */
  leftButtons?: HeaderButtons;
  /**
   * Nothing is drawn here by default, unlike at the left.
   */
  rightButtons?: HeaderButtons;
  /**
   * 'collapsible' and 'search' work like the switches with the same names. 'extended' puts the
   * title below the bar, and 'value-proposition' changes the colours.
   */
  type?: 'centerTitle' | 'collapsible' | 'search' | 'extended' | 'value-proposition';
  /** Turns the header into a search field, and receives the typed text. The title becomes the placeholder. */
  performSearch?(text: string): void;
  /**
   * Limits the title to one line, unless it is extended. It also makes `KovCollapsibleHeaderList`
   * treat the title as a customer's name.
   */
  greeting?: string;
  /** How the screen is reported to analytics, if not by the header's title. */
  reported?: { title?: string; accessibilityLabel?: string };
  /** A small line below the title. */
  subtitle?: string;
  /** Scales the icons while the list below scrolls. */
  iconScaleAnimation?: any;
  /**
   * Receives the title and its drawn element.
   */
  accessibilityFocusCallback?(title: string, element: any): void;
}

const KovNavigationHeaderStyles = createStyles((tokens) => ({
  header: { zIndex: 2 }, // above the loading layer of a screen
  title: textStyle(18, '700'),
  extendedTitle: { ...textStyle(26, '700'), paddingHorizontal: tokens.SizeSpaceRegular, paddingBottom: tokens.SizeSpaceRegular },
  greeting: textStyle(14),
  text: { minHeight: 44, justifyContent: 'center' },
  label: textStyle(16, '500'),
  above: { position: 'absolute', left: 0, right: 0 },
}));

/**
 * In a modal, `navigation` may be a simple object that only has `goBack`. On a screen, the screen's own back handler has to run.
 */
function goBack(navigation: any) {
  if (navigation?.goBack && !navigation.dispatch) navigation.goBack();
  else pressBack();
}

/** The header of classic screens. Like the newer one, it has its title at the left and no line below, whatever its `type`. */
export function KovNavigationHeader(props: KovNavigationHeaderProps) {
  const { title, type, greeting, is35Home, iconScaleAnimation, navigation, style } = props;
  const styles = useStyles(KovNavigationHeaderStyles);
  const bar = useStyles(NavbarHeaderStyles);
  const newerLook = useNewerLook(props.is35Style || undefined);
  const insets = useInsets();
  const titleFocus = useTitleFocus(props);
  // `reported` replaces the header's title and label as a pair. If it has only a `title`, the
  // header's `accessibilityLabel` isn't used in its place.
  const { reported = props } = props;
  useReportedTitle(reported.title, reported.accessibilityLabel);
  useHandle(props, { setAccessibilityFocus: titleFocus.focus });

  // The spread comes first so that the computed values below win over properties with the same
  // name.
  const colours = headerColours({
    ...props,
    newerLook,
    collapsible: props.collapsible || type === 'collapsible',
    valueProposition: type === 'value-proposition',
  });
  const back: HeaderButton = {
    imageName: 'arrow-back',
    accessibilityLabel: Common.default.back,
    onPress: () => goBack(navigation),
  };
  // `false` and `null` lead to the arrow as well. Only an empty list, or one without anything to
  // draw, leaves this side empty.
  const left = arrangeButtons(props.leftButtons || back, 'left');
  const right = arrangeButtons(props.rightButtons, 'right');
  const isExtended = type === 'extended';
  const searches = props.search || type === 'search';

  // Built once and placed either in the bar or below it. The ref has to stay on this text, since
  // `titleFocus` moves the screen reader's focus to it. An extended title may take any number of
  // lines, which is what 0 means.
  const shownTitle = (
    <KovText
      ref={titleFocus.heading}
      accessibilityRole="header"
      accessibilityLabel={props.accessibilityLabel}
      accessibilityHint={props.accessibilityHint}
      numberOfLines={isExtended ? 0 : greeting ? 1 : 2}
      style={[isExtended ? styles.extendedTitle : styles.title, { color: colours.title }]}
    >
      {title}
    </KovText>
  );

  // An empty side draws no container. The index is good enough as a key while the buttons keep
  // their order; otherwise they need their own `key`.
  const side = (buttons: ShownButton[]) =>
    buttons.length > 0 && (
      <View style={bar.right}>
        {buttons.map((button, index) => (
          <Button key={button.key ?? index} button={button} colour={colours.icon} scale={iconScaleAnimation} />
        ))}
      </View>
    );

  // Only the `testID` goes to the outer view, because the label and the hint already belong to the
  // title. On the newer home, a strip continues the background behind the status bar: with an
  // inset of 44 it starts at -44 and ends where the header begins.
  return (
    <View {...a11y({ testID: props.testID })} style={[styles.header, { backgroundColor: colours.background }, style]}>
      {is35Home && (
        <>
          <StatusBar barStyle="light-content" />
          <View style={[styles.above, { top: -insets.top, height: insets.top, backgroundColor: colours.background }]} />
        </>
      )}
      <View style={bar.bar}>
        {side(left)}
        <View style={bar.title}>
          <KovText style={[styles.greeting, { color: colours.title }]}>{greeting}</KovText>
          {searches && <KovSearchBar placeholder={title} performSearch={(text) => props.performSearch?.(text)} />}
          {!isExtended && !searches && shownTitle}
          <KovText maxFontSizeMultiplier={1.3} style={[styles.greeting, { color: colours.title, opacity: 0.8 }]}>
            {props.subtitle}
          </KovText>
        </View>
        {side(right)}
      </View>
      {isExtended && shownTitle}
    </View>
  );
}

/**
 * In points. Any other size, or none, gives 24.
 */
const sizes: Record<string, number> = { small: 20, large: 32 };
/**
 * Spoken names for icons whose button has no `accessibilityLabel`. Other icons need their own
 * label.
 */
const labels: Record<string, string> = { 'arrow-back': 'Voltar', close: 'Fechar' };

/**
 * Draws an arranged button as a text, as the brand mark or as an icon. A button that was accepted
 * only for its `animationJson` has no `imageName`, and gets the default icon.
 */
function Button({ button, colour, scale }: { button: ShownButton; colour: string; scale?: any }) {
  const { look, imageName = 'interface-information', labelName, selected, size = '' } = button;
  const styles = useStyles(KovNavigationHeaderStyles);
  const icon = useStyles(IconButtonStyles);
  // Wrapped so that a button without `onPress` can be pressed without an error, and so that the
  // press event isn't passed on.
  const press = { type: 'opacity', onPress: () => button.onPress?.() } as const;
  if (look === 'text') {
    return (
      <KovTouchable {...press} accessibilityLabel={button.accessibilityLabel ?? labelName} style={styles.text}>
        <KovText style={[styles.label, { color: colour }]}>{inSentenceCase(labelName)}</KovText>
      </KovTouchable>
    );
  }
  // The brand mark keeps its own size and colours: `scale`, `selected` and `count` have no effect
  // on it.
  if (imageName === 'rel-kov-icon') {
    return (
      <KovTouchable {...press} accessibilityLabel={button.accessibilityLabel}>
        <View aria-hidden>
          <BrandMark size={44} />
        </View>
      </KovTouchable>
    );
  }
  // The badge is outside the animated view, so it keeps its size while the icon shrinks. A `count`
  // of 0 draws no badge. The background of a selected button is a faint tint of the icon's colour.
  return (
    <KovTouchable
      {...press}
      accessibilityLabel={button.accessibilityLabel ?? labels[imageName]}
      style={[icon.button, selected && { backgroundColor: hexToRgba(colour, 0.12) }]}
    >
      <Animated.View style={scale && { transform: [{ scale }] }}>
        <KovIcon name={imageName} size={sizes[size] ?? 24} customColor={colour} />
      </Animated.View>
      {button.count ? <Badge label={button.count} style={icon.badge} /> : null}
    </KovTouchable>
  );
}
