import { Text } from 'react-native';
import { leafA11y } from '../../box';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import type { TextProps } from './text-props';

export interface CaptionPropsType extends TextProps {
  size?: 'small' | 'regular' | 'large';
  /** In the secondary colour. */
  soft?: boolean;
  /** Makes the text wrap inside a row instead of running past the edge. */
  preventOverflow?: boolean;
  /** How much phones may enlarge the text, where there is no space for more. */
  maxFontSizeMultiplier?: number;
}

export const CaptionStyles = createStyles((tokens) => ({
  soft: { color: tokens.ColorTextSoft },
  text: { color: tokens.ColorTextDefault, letterSpacing: tokens.TextstyleCaptionRegularLetterspaceMobile },
  small: textStyle(tokens.TextstyleCaptionSmallSizeMobile),
  regular: textStyle(14),
  large: textStyle(16),
  preventOverflow: { flexShrink: 1 },
}));
export type CaptionStylesType = ReturnType<typeof CaptionStyles>;

export function Caption({
  size = 'regular',
  soft,
  color,
  preventOverflow,
  numberOfLines,
  maxFontSizeMultiplier,
  ...props
}: CaptionPropsType) {
  const styles = useStyles(CaptionStyles);
  return (
    <Text
      {...leafA11y(props)}
      numberOfLines={numberOfLines}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[
        styles.text,
        styles[size] ?? styles.regular,
        preventOverflow && styles.preventOverflow,
        soft && styles.soft,
        color !== undefined && { color },
        props.style,
      ]}
    >
      {keepFiguresWhole(props.children)}
    </Text>
  );
}
