/*
 * Draws short text in weight 500, in one of two sizes. The props pass through `leafA11y`, with a
 * default test ID that a caller can replace, and the styles are merged so that `color` wins over
 * the theme's colour and the caller's `style` wins over both.
 */
import { Text } from 'react-native';
import { leafA11y } from '../../box';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import type { TextProps } from './text-props';

export interface LabelPropsType extends TextProps {
  size?: 'small' | 'regular';
}

export const LabelStyles = createStyles((tokens) => ({
  text: { color: tokens.ColorTextDefault },
  small: textStyle(14, '500'),
  regular: textStyle(16, '500'),
}));
export type LabelStylesType = ReturnType<typeof LabelStyles>;

/** With `accessible={false}`, screen readers skip it. */
export function Label({ size = 'regular', color, numberOfLines, ...props }: LabelPropsType) {
  const styles = useStyles(LabelStyles);
  // `accessible={false}` overrides the caller's own `importantForAccessibility`; otherwise that
  // value is kept. It is spread after `props` below, or the original value would win.
  const importantForAccessibility = props.accessible === false ? 'no-hide-descendants' : props.importantForAccessibility;
  return (
    <Text
      {...leafA11y({ testID: 'LABEL_CONTAINER_TEST_ID', ...props, importantForAccessibility })}
      numberOfLines={numberOfLines}
      style={[styles.text, styles[size] ?? styles.regular, color !== undefined && { color }, props.style]}
    >
      {keepFiguresWhole(props.children)}
    </Text>
  );
}
