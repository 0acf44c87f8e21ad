/*
 * Works out the background, title and icon colours of a header from its switches. Several switches
 * may be on together, and each of the three colours has its own order of precedence, in which the
 * first match wins. For example, `success` with `light` gives the success background, the light
 * title and black icons.
 */
import { KovColors } from '../theme/KovColors';

/** The properties that influence a header's colours. */
export interface HeaderLook {
  newerLook?: boolean;
  success?: boolean;
  light?: boolean;
  valueProposition?: boolean;
  transparentBackground?: boolean;
  is35Home?: boolean;
  collapsible?: boolean;
}

export function headerColours(look: HeaderLook) {
  const { newerLook, success, light, valueProposition, transparentBackground, is35Home } = look;
  // Read on each call rather than when the module loads, so the colours follow the theme that
  // `KovColors` holds at that moment.
  const { CurrentTheme: palette, VIZCurrentTheme: tokens } = KovColors;

  function background() {
    if (transparentBackground) return 'transparent';
    if (success) return palette.navigationHeaderSuccessBackgroundColor;
    if (valueProposition || light) return palette.navigationHeaderLightBackgroundColor;
    if (newerLook && is35Home) return palette.navigationHeaderHomeBackgroundColor;
    if (newerLook) return palette.navigationHeaderLightBackgroundColor;
    return look.collapsible ? palette.Terciary_Cell_Background : palette.navigationHeaderDefaultBackgroundColor;
  }

  // Matters only in the newer look. The older look takes its title colour from the palette, even
  // with `is35Home`.
  const ownTitle = is35Home ? KovColors.White : tokens.ColorTextDefault;
  const ordinary = newerLook ? ownTitle : palette.navigationHeaderDefaultTitleColor;

  function title() {
    if (valueProposition) return KovColors.KovBlue;
    if (light) return palette.navigationHeaderLightTitleColor;
    if (success) return palette.navigationHeaderSuccessTitleColor;
    return ordinary;
  }

  // Here `transparentBackground` comes before `success`, unlike in the title: both together give
  // the success title, but ordinary icons.
  function icon() {
    if (light) return KovColors.Black;
    if (transparentBackground) return ordinary;
    if (success) return palette.navigationHeaderSuccessTitleColor;
    if (valueProposition) return KovColors.KovBlue;
    // On the home, the icons would have the same colour as the background.
    return newerLook && !is35Home ? palette.navigationHeaderDefaultBackgroundColor : ordinary;
  }

  return { background: background(), title: title(), icon: icon() };
}
