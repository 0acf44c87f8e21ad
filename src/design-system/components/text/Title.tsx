import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { a11y } from '../../box';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import { type TextProps, textStyleOf } from './text-props';

export interface TitlePropsType extends TextProps {
  /** The two largest are for amounts, and shrink so that the amount stays on one line. */
  size?: 'xSmall' | 'small' | 'regular' | 'large' | 'display' | 'hero';
  /** Draws a short bar in this colour below the text. */
  highlightColor?: string;
  /** Makes the text wrap inside a row instead of running past the edge. */
  preventOverflow?: boolean;
  /** The text itself, which can get the screen reader's focus. */
  ref?: Ref<Text>;
}

export const TitleStyles = createStyles((tokens) => ({
  text: { color: tokens.ColorTextDefault },
  xSmall: textStyle(16, '600'),
  small: textStyle(18, '600'),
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

export function Title({
  size = 'regular',
  color,
  highlightColor,
  preventOverflow,
  numberOfLines,
  ref,
  ...props
}: TitlePropsType) {
  const styles = useStyles(TitleStyles);
  const isAmount = size === 'display' || size === 'hero';
  const own = styles[isAmount ? fittingSize(size, props.children) : size] ?? styles.regular;
  return (
    <View testID="TITLE_CONTAINER_TEST_ID" style={[preventOverflow && styles.preventOverflow, props.style]}>
      <Text
        ref={ref}
        {...a11y({ testID: 'TITLE_TEXT_TEST_ID', accessibilityRole: 'header', ...props })}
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
