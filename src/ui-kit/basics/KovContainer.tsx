/*
 * Lays out a classic screen from top to bottom: a strip behind the status bar, the content, an
 * optional sticky footer and a strip behind the bottom edge. The screen's background is chosen
 * first, because `barColours` needs it to colour the strips for the given template. The top colour
 * then decides whether the status bar's text is light or dark.
 */
import { StatusBar, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { useInsets } from '@/design-system/components/screen/insets';
import type { Palette } from '@/design-system/theme';
import { usePalette } from '../theme/usePalette';
import { type FooterConfig, KovStickyFooter } from './KovStickyFooter';

/**
 * `as const` keeps the literal names, from which the `SafeAreaTemplate` type is derived. A new
 * template is added here first.
 */
const templates = [
  'SAFE_AREA_TEMPLATE_ONLY_NAVIGATION',
  'SAFE_AREA_TEMPLATE_DEFAULT_BUTTON_SCREEN',
  'SAFE_AREA_TEMPLATE_LIGHT_SECONDARY_BUTTON',
  'SAFE_AREA_TEMPLATE_GRAY_BUTTON_SCREEN',
  'SAFE_AREA_TEMPLATE_ONLY_BOTTOM_BAR',
  'SAFE_AREA_TEMPLATE_EVEN_BARS',
  'SAFE_AREA_TEMPLATE_HOME',
  'SAFE_AREA_TEMPLATE_NEW_HOME',
  'SAFE_AREA_TEMPLATE_NAVIGATION_SUCCESS',
  'TEMPLATE_SUCCESS_BUTTON_SCREEN',
] as const;

export type SafeAreaTemplate = (typeof templates)[number];

/**
 * Maps each name to itself, so that screens can write a property instead of a string. The cast is
 * needed because `Object.fromEntries` forgets the individual keys.
 */
const SAFE_AREA_TEMPLATE = Object.fromEntries(templates.map((name) => [name, name])) as { [T in SafeAreaTemplate]: T };

export const KovSafeBarsColorsTemplates = { SAFE_AREA_TEMPLATE };

interface Props extends Box {
  secondary?: boolean;
  brandColor?: boolean;
  /**
   * Leaves out both strips, so the content reaches the edges of the phone. The template still
   * determines the status bar's text colour.
   */
  noSafeArea?: boolean;
  collapsable?: boolean;
  accessibilityViewIsModal?: boolean;
  /** Colours of the areas behind the phone's own bars. */
  safebarTemplate?: SafeAreaTemplate;
  nativeID?: string;
  showStickyFooter?: boolean;
  /** The values that the footer shows. */
  kovStickyFooterConfig?: FooterConfig | FooterConfig[];
}

/**
 * `screen` is the background already resolved by the container. It is used wherever a strip should
 * blend into the content.
 */
function barColours(template: SafeAreaTemplate, palette: Palette, screen: string): { top: string; bottom: string } {
  // Needs both the theme flag and a light colour in the palette. If either is missing, the value
  // is falsy and the two lines below use their own header colours; otherwise header and home share
  // the light one.
  const light = palette.mobile35Theme && palette.navigationHeaderLightBackgroundColor;
  const header = light || palette.navigationHeaderDefaultBackgroundColor;
  const home = light || palette.navigationHeaderHomeBackgroundColor;
  const success = palette.navigationHeaderSuccessBackgroundColor;
  const colours: Partial<Record<SafeAreaTemplate, { top: string; bottom: string }>> = {
    SAFE_AREA_TEMPLATE_DEFAULT_BUTTON_SCREEN: { top: header, bottom: palette.backgroundContainer },
    SAFE_AREA_TEMPLATE_LIGHT_SECONDARY_BUTTON: { top: header, bottom: palette.Secondary_Background },
    SAFE_AREA_TEMPLATE_GRAY_BUTTON_SCREEN: { top: header, bottom: palette.backgroundContainer },
    SAFE_AREA_TEMPLATE_ONLY_BOTTOM_BAR: { top: screen, bottom: screen },
    SAFE_AREA_TEMPLATE_EVEN_BARS: { top: header, bottom: header },
    SAFE_AREA_TEMPLATE_HOME: { top: home, bottom: screen },
    SAFE_AREA_TEMPLATE_NEW_HOME: { top: home, bottom: screen },
    SAFE_AREA_TEMPLATE_NAVIGATION_SUCCESS: { top: success, bottom: screen },
    TEMPLATE_SUCCESS_BUTTON_SCREEN: { top: success, bottom: palette.backgroundContainer },
  };
  // Reached by `SAFE_AREA_TEMPLATE_ONLY_NAVIGATION`, the one template without an entry above,
  // which is also the container's default.
  return colours[template] ?? { top: header, bottom: screen };
}

/** The outermost component of a classic screen. */
function Container(props: Props) {
  const { secondary, brandColor, noSafeArea, safebarTemplate = 'SAFE_AREA_TEMPLATE_ONLY_NAVIGATION', style, children } = props;
  const palette = usePalette();
  const insets = useInsets();
  // `brandColor` takes precedence if `secondary` is set as well.
  const background = brandColor ? palette.brandPrimary : secondary ? palette.Secondary_Background : palette.Default_Background;
  const bars = barColours(safebarTemplate, palette, background);
  // Decided by comparing colour values and not by measuring brightness: the top strip counts as
  // dark only if it equals the brand or success colour. Another dark header colour would get dark
  // text until it is added to this list.
  const isDark = [palette.brandPrimary, palette.navigationHeaderSuccessBackgroundColor].includes(bars.top);
  return (
    <View
      {...a11y(props)}
      role="main"
      nativeID={props.nativeID}
      collapsable={props.collapsable}
      accessibilityViewIsModal={props.accessibilityViewIsModal}
      style={[{ flex: 1, backgroundColor: background }, style]}
    >
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      {!noSafeArea && <View style={{ height: insets.top, backgroundColor: bars.top }} />}
      {children}
      {props.showStickyFooter && <KovStickyFooter config={props.kovStickyFooterConfig} />}
      {!noSafeArea && <View style={{ height: insets.bottom, backgroundColor: bars.bottom }} />}
    </View>
  );
}

/**
 * Attaches the names to the component too, so screens can read them from `KovContainer` or from
 * `KovSafeBarsColorsTemplates`. Both lead to the same object.
 */
export const KovContainer = Object.assign(Container, { SAFE_AREA_TEMPLATE });
