import { Text, type TextProps } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { type Held, useElementRef } from '../held';
import { variantStyles } from '../variants';
import { markup } from './markup';

const KovTextStyles = createStyles((tokens) => {
  const { fontFamily } = textStyle(16);
  const soft = { color: tokens.ColorTextSoft };
  const critical = { color: tokens.ColorTextCritical };
  return {
    text: { ...textStyle(16), color: tokens.ColorTextDefault },
    variants: {
      // Sizes.
      themed: {},
      body: textStyle(16),
      body2: textStyle(14),
      regularText: textStyle(16),
      extraRegular: textStyle(16),
      largeText: textStyle(18),
      small: textStyle(14),
      smallText: textStyle(14),
      tiny: textStyle(12),
      largeTitle: textStyle(26, '700'),
      title: textStyle(22, '700'),
      mediumTitle: textStyle(18, '600'),
      smallTitle: textStyle(16, '600'),
      tinyTitle: textStyle(14, '600'),
      subtitle: { ...textStyle(16), ...soft },
      alertTitle: { ...textStyle(22, '700'), textAlign: 'left' },
      alertText: { ...textStyle(16), ...soft },
      // Weights.
      book: { fontFamily, fontWeight: '400' },
      medium: { fontFamily, fontWeight: '500' },
      bold: { fontFamily, fontWeight: '700' },
      // Colours.
      primary: { color: tokens.ColorTextHighlight },
      secondary: soft,
      secondaryText: soft,
      lightOpacity: soft,
      disabledText: { color: tokens.ColorTextDisabled },
      link: { color: tokens.ColorLinkDefault, textDecorationLine: 'underline' },
      error: critical,
      negative: critical,
      positive: { color: tokens.ColorFinancialValuePositive },
    },
  };
});

type Variant = keyof ReturnType<typeof KovTextStyles>['variants'] | 'regular';

export type KovTextProps = Box &
  Held<Text> & { [V in Variant]?: boolean } & Pick<
    TextProps,
    'numberOfLines' | 'ellipsizeMode' | 'textBreakStrategy' | 'onPress' | 'onLayout' | 'nativeID'
  > & {
    id?: string;
    /** The text is markup, of which links, bold and line breaks are drawn. */
    convertHtml?: boolean;
    convertHtmlLinks?: boolean;
  };

/** Draws nothing for an absent or false text. */
export function KovText(props: KovTextProps) {
  const { children, numberOfLines, ellipsizeMode, textBreakStrategy, onPress, onLayout, nativeID, id, style } = props;
  const styles = useStyles(KovTextStyles);
  const ref = useElementRef<Text>(props);
  if (children === undefined || children === null || children === false || children === '') return null;
  const isMarkup = (props.convertHtml || props.convertHtmlLinks) && typeof children === 'string';
  return (
    <Text
      {...a11y({ accessible: true, ...props })}
      ref={ref}
      nativeID={nativeID ?? id}
      numberOfLines={numberOfLines || undefined}
      ellipsizeMode={ellipsizeMode}
      textBreakStrategy={textBreakStrategy}
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.text, variantStyles(styles.variants, props), style]}
    >
      {isMarkup ? markup(children, styles.variants) : children}
    </Text>
  );
}
