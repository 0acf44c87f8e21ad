import { NavigationContext } from '@react-navigation/native';
import { Children, useContext, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { leafA11y } from '../../box';
import { startAt } from '../../overlay/start';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import { type TextProps, textStyleOf } from './text-props';

export interface TitlePropsType extends TextProps {
  /**
   * The small ones are for parts of a screen, the next two for what it asks or tells. The two largest are for amounts, and shrink so
   * that the amount stays on one line.
   */
  size?: 'xSmall' | 'small' | 'regular' | 'large' | 'display' | 'hero';
  /** Draws a short bar in this colour below the text. */
  highlightColor?: string;
  /** Makes the text wrap inside a row instead of running past the edge. */
  preventOverflow?: boolean;
  /** Screen readers go on here when this title appears. By default, they do so if it's what the screen asks or tells. */
  starts?: boolean;
}

export const TitleStyles = createStyles((tokens) => ({
  text: { color: tokens.ColorTextDefault },
  xSmall: textStyle(16, '600'),
  small: textStyle(18, '700'),
  regular: textStyle(22, '700'),
  large: textStyle(26, '700'),
  display: textStyle(34, '700'),
  hero: textStyle(40, '700'),
  preventOverflow: { flexShrink: 1 },
  highlight: { width: 40, height: 4, borderRadius: 2, marginTop: tokens.SizeSpaceSmall },
}));
export type TitleStylesType = ReturnType<typeof TitleStyles>;

/** An amount must stay on one line: 40 is too wide from a million on, 34 from a hundred million on or in a card, 26 from a billion on. */
function fittingSize(size: 'display' | 'hero', text: unknown) {
  if (typeof text !== 'string' || text.length < 'R$ 1.000.000,00'.length) return size;
  if (size === 'hero' && text.length < 'R$ 100.000.000,00'.length) return 'display';
  return /\d{3}\.\d{3}\.\d{3},\d\d$/.test(text) && text.length >= 'R$ 1.000.000.000,00'.length ? 'regular' : 'large';
}

/** Amounts are no headings for screen readers, which jump from one to the next. */
const AMOUNT = /^[-−+]?\s*(R\$|US\$|€|£)/;

/** Returns the ref for the title. */
function useStart(text: string | false) {
  const navigation = useContext(NavigationContext);
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (text && navigation?.isFocused()) void startAt({ element: heading, text });
  }, [text, navigation]);
  return heading;
}

export function Title({
  size = 'regular',
  color,
  highlightColor,
  preventOverflow,
  numberOfLines,
  starts = size === 'regular' || size === 'large',
  ...props
}: TitlePropsType) {
  const styles = useStyles(TitleStyles);
  const isAmount = size === 'display' || size === 'hero';
  const text = Children.toArray(props.children).join('');
  const { accessibilityRole = AMOUNT.test(text) ? undefined : 'header', accessibilityLabel = text } = props;
  const isHeading = accessibilityRole === 'header';
  const heading = useStart(starts && isHeading && accessibilityLabel);
  const own = styles[isAmount ? fittingSize(size, props.children) : size] ?? styles.regular;
  return (
    <View testID="TITLE_CONTAINER_TEST_ID" style={[preventOverflow && styles.preventOverflow, props.style]}>
      <Text
        ref={heading}
        {...leafA11y({ testID: 'TITLE_TEXT_TEST_ID', ...props, accessibilityRole })}
        aria-level={isHeading ? (starts ? 1 : 2) : undefined}
        numberOfLines={numberOfLines}
        // Amounts are already as large as the screen allows, and no title may become larger than they are.
        maxFontSizeMultiplier={isAmount ? 1 : 34 / Number(own.fontSize)}
        style={[styles.text, own, color !== undefined && { color }, textStyleOf(props.style)]}
      >
        {keepFiguresWhole(props.children)}
      </Text>
      {highlightColor && (
        <View testID="TITLE_HIGHLIGHT_TEST_ID" style={[styles.highlight, { backgroundColor: highlightColor }]} />
      )}
    </View>
  );
}
