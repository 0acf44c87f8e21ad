/*
 * Draws a rounded, pressable box with a padded content area. Press and accessibility props go
 * through to PressArea, while the caller's style is first reduced to size and flex settings, so
 * the colours, border and corners stay the same throughout the app.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import type { PressProps } from '../press/Touchable';

export interface CardPropsType extends PressProps {
  /** Less prominent than the white cards. */
  neutral?: boolean;
  width?: number;
  height?: number;
  /** Style of the padded box around the content. */
  contentStyle?: StyleProp<ViewStyle>;
}

export const CardStyles = createStyles((tokens) => ({
  card: { borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  neutral: {
    backgroundColor: 'transparent',
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderDefault,
  },
  content: { padding: 20, flexGrow: 1 },
}));
export type CardStylesType = ReturnType<typeof CardStyles>;

/** Callers may only set these styles: where the card is and how large it is. */
const CUSTOM_ALLOWED_STYLE_PROPS = [
  'width',
  'height',
  'minWidth',
  'minHeight',
  'maxWidth',
  'maxHeight',
  'flex',
  'flexGrow',
  'flexShrink',
  'justifyContent',
];

/**
 * Flattening first turns nested style arrays into one object, so that its keys can be filtered.
 * For example { width: 200, margin: 8 } becomes { width: 200 }.
 */
const allowedStyle = (style: CardPropsType['style']) =>
  Object.fromEntries(Object.entries(StyleSheet.flatten(style) ?? {}).filter(([key]) => CUSTOM_ALLOWED_STYLE_PROPS.includes(key)));

/**
 * The filtered style comes last, so a width given there wins over the width prop. A caller's
 * testID replaces the default one.
 */
export function Card({ neutral, width, height, contentStyle, style, children, ...props }: CardPropsType) {
  const styles = useStyles(CardStyles);
  return (
    <PressArea
      testID="CARD_TEST_ID_CONTAINER"
      {...props}
      style={[styles.card, neutral && styles.neutral, { width, height }, style && allowedStyle(style)]}
    >
      <View testID="CARD_TEST_ID_CONTENT_CONTAINER" style={[styles.content, contentStyle]}>
        {children}
      </View>
    </PressArea>
  );
}
