/*
 * Draws body text in one of five sizes, from 12 for `xSmall` to 20 for `xLarge`, with `regular`
 * and `large` taken from the theme's tokens. The children go through `keepFiguresWhole` before
 * they are drawn.
 */
import { Text } from 'react-native';
import { leafA11y } from '../../box';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import type { TextProps } from './text-props';

export interface ParagraphPropsType extends TextProps {
  size?: 'xSmall' | 'small' | 'regular' | 'large' | 'xLarge';
  /** In the secondary colour. */
  soft?: boolean;
}

export const ParagraphStyles = createStyles((tokens) => ({
  text: { color: tokens.ColorTextDefault },
  soft: { color: tokens.ColorTextSoft },
  xSmall: textStyle(12),
  small: textStyle(14),
  regular: textStyle(tokens.TextstyleParagraphRegularSizeMobile),
  large: textStyle(tokens.TextstyleParagraphLargeSizeMobile),
  xLarge: textStyle(20),
}));
export type ParagraphStylesType = ReturnType<typeof ParagraphStyles>;

export function Paragraph({ size = 'regular', soft, color, numberOfLines, ...props }: ParagraphPropsType) {
  const styles = useStyles(ParagraphStyles);
  // In a style array the later entry wins, so `color` beats `soft`, and the caller's `style` beats
  // both. A size outside the union, from untyped code for example, falls back to `regular`.
  return (
    <Text
      {...leafA11y(props)}
      numberOfLines={numberOfLines}
      style={[styles.text, styles[size] ?? styles.regular, soft && styles.soft, color !== undefined && { color }, props.style]}
    >
      {keepFiguresWhole(props.children)}
    </Text>
  );
}
