/*
 * Draws text whose look is put together from boolean props, an optional `size` and the caller's
 * own style. Plain content goes through `keepFiguresWhole`, while HTML strings go through
 * `markup`, which gets the same variant styles. The styles are built from the theme's tokens, and
 * the variant names in them also define which props are accepted.
 */
import { Text, type TextProps, type TextStyle } from 'react-native';
import { type Box, leafA11y } from '@/design-system/box';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';
import { type Held, useElementRef } from '../held';
import { variantStyles } from '../variants';
import { markup } from './markup';

const KovTextStyles = createStyles((tokens) => {
  // The weights below take only the family from this text style. They set no font size, so a
  // weight such as `bold` can be combined with a size such as `small`.
  const { fontFamily } = textStyle(16);
  const soft = { color: tokens.ColorTextSoft };
  const critical = { color: tokens.ColorTextCritical };
  return {
    text: { ...textStyle(16), color: tokens.ColorTextDefault },
    tokenSizes: {
      TextstyleParagraphRegularSizeMobile: textStyle(tokens.TextstyleParagraphRegularSizeMobile),
      TextstyleParagraphLargeSizeMobile: textStyle(tokens.TextstyleParagraphLargeSizeMobile),
      TextstyleCaptionSmallSizeMobile: textStyle(tokens.TextstyleCaptionSmallSizeMobile),
    },
    variants: {
      // Sizes
      themed: {},
      tiny: textStyle(12),
      tinyText: textStyle(12),
      body3: textStyle(12),
      small: textStyle(14),
      smallText: textStyle(14),
      body2: textStyle(14),
      body: textStyle(16),
      regularText: textStyle(16),
      extraRegular: textStyle(16),
      largeText: textStyle(18),
      button: textStyle(16, '600'),
      section: textStyle(16, '600'),
      h4: textStyle(22, '600'),
      h5: textStyle(18, '600'),
      h6: textStyle(16, '600'),
      bigTitle: textStyle(34, '700'),
      largeTitle: textStyle(26, '700'),
      title: textStyle(22, '700'),
      regularTitle: textStyle(18, '600'),
      mediumTitle: textStyle(18, '600'),
      smallTitle: textStyle(16, '600'),
      smalltitle: textStyle(16, '600'),
      tinyTitle: textStyle(14, '600'),
      subtitle: { ...textStyle(16), ...soft },
      alertTitle: { ...textStyle(22, '700'), textAlign: 'left' },
      alertText: { ...textStyle(16), ...soft },
      // Weights
      book: { fontFamily, fontWeight: '400' },
      medium: { fontFamily, fontWeight: '500' },
      bold: { fontFamily, fontWeight: '700' },
      // Colours
      primary: { color: tokens.ColorTextHighlight },
      secondary: soft,
      secondaryText: soft,
      terciary: soft,
      tertiary: soft,
      lightOpacity: soft,
      disabledText: { color: tokens.ColorTextDisabled },
      link: { color: tokens.ColorLinkDefault, textDecorationLine: 'underline' },
      error: critical,
      negative: critical,
      positive: { color: tokens.ColorFinancialValuePositive },
    },
  };
});

/**
 * A new entry in `variants` becomes a boolean prop by itself. `regular` is accepted too, although
 * it has no style of its own.
 */
type Variant = keyof ReturnType<typeof KovTextStyles>['variants'] | 'regular';

export type KovTextProps = Box &
  Held<Text> & { [V in Variant]?: boolean } & Pick<
    TextProps,
    'numberOfLines' | 'maxFontSizeMultiplier' | 'ellipsizeMode' | 'textBreakStrategy' | 'onPress' | 'onLayout' | 'nativeID'
  > & {
    /**
     * Used as the `nativeID` if that one is absent.
     */
    id?: string;
    /** Not used any more. Older screens still pass it. */
    className?: string;
    /** One of the sizes above, or the name of a text size in the tokens. */
    size?: string;
    /** The text is HTML. Links, line breaks, bold, italic and colours are supported. */
    convertHtml?: boolean;
    /** The text is HTML, but only links and line breaks are supported. */
    convertHtmlLinks?: boolean;
  };

/**
 * Looks for a variant first and then for a token name. An unknown size gives `undefined`, which
 * React Native skips in a list of styles, so the text keeps its base size of 16. The casts are
 * needed because `size` can be any string.
 */
function sizeStyle({ variants, tokenSizes }: ReturnType<typeof KovTextStyles>, size = '') {
  return (variants as Record<string, TextStyle>)[size] ?? (tokenSizes as Record<string, TextStyle>)[size];
}

/** Draws nothing if the text is absent or false. */
export function KovText(props: KovTextProps) {
  const { children, numberOfLines, ellipsizeMode, textBreakStrategy, onPress, onLayout, nativeID, id, style } = props;
  // These hooks have to stay above the early return, since React needs the same hooks in each
  // render, even when the text comes and goes.
  const styles = useStyles(KovTextStyles);
  const ref = useElementRef<Text>(props);
  // The values are compared one by one because a simple test for falsy content would also drop the
  // number 0.
  if (children === undefined || children === null || children === false || children === '') return null;
  // HTML is only converted if it's a single string. Children such as `{a}{b}` arrive as a list and
  // are drawn as they are, even with `convertHtml`.
  const isMarkup = (props.convertHtml || props.convertHtmlLinks) && typeof children === 'string';
  // Later styles win: base, size, variants, then the caller's `style`. For HTML, `leafA11y` gets
  // no children, so it never sees the raw tags. `numberOfLines` 0 is passed as `undefined`. If
  // both HTML props are set, `convertHtml` wins, because the last argument of `markup` is then
  // `false`.
  return (
    <Text
      {...leafA11y(isMarkup ? { ...props, children: null } : props)}
      ref={ref}
      nativeID={nativeID ?? id}
      numberOfLines={numberOfLines || undefined}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier}
      ellipsizeMode={ellipsizeMode}
      textBreakStrategy={textBreakStrategy}
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.text, sizeStyle(styles, props.size), variantStyles(styles.variants, props), style]}
    >
      {isMarkup ? markup(children, styles.variants, !props.convertHtml) : keepFiguresWhole(children)}
    </Text>
  );
}
