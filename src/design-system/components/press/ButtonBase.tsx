/*
 * Draws a button's surface, icon and label, and leaves the handling of presses to `PressArea`. The
 * theme's tokens give one set of colours for each kind, and `ButtonBase` combines the chosen set
 * with the styles for size, icon and disabled state. A text label exists in two forms, as written
 * for accessibility and in sentence case for display. Any other label is drawn as it is.
 */
import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { PressArea, type PressAreaProps } from '../../press/PressArea';
import { createStyles, defaultTokens, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import { sentenceCase } from '../../writing/sentenceCase';
import { Icon } from '../icon/Icon';

/**
 * Each name needs an entry in `kinds` below, where `ButtonBase` looks up its colours.
 */
export type ButtonKind =
  | 'primary'
  | 'secondary'
  | 'transparent'
  | 'critical'
  | 'criticalSecondary'
  | 'informative'
  | 'informativeSecondary'
  | 'light'
  | 'transparentLight';

interface Props extends PressAreaProps {
  /** A text, or an element to draw instead. */
  label: ReactNode;
  /**
   * Besides choosing the colours, a name that starts with "transparent" keeps the button without a
   * surface when it is disabled.
   */
  kind: ButtonKind;
  /**
   * Also the name of the style that sets the minimum height.
   */
  size: 'small' | 'regular' | 'large';
  /** In front of the label. */
  iconName?: string;
  /**
   * Used only if the label is a text. An element brings its own style and test ID.
   */
  labelProps?: Pick<TextProps, 'style' | 'testID'>;
}

/**
 * `surface` and `label` are style objects, while `pressed` is a bare colour, because `PressArea`
 * takes it as a prop.
 */
const look = (backgroundColor: string, color: string, pressed: string) => ({
  surface: { backgroundColor },
  label: { color },
  pressed,
});

export const ButtonStyles = createStyles((tokens) => {
  const { ColorTextOnHighlight: white, ColorTextHighlight: action, ColorBackgroundPressed: pressed } = tokens;
  const { ColorBackgroundEmphasisDefault, ColorBackgroundHighlightDefault, ColorBackgroundHighlightSoft } = defaultTokens;
  const kinds = {
    primary: look(tokens.ColorButtonPrimaryDefault, white, tokens.ColorBackgroundHighlightDefault),
    secondary: look(tokens.ColorBackgroundHighlightSoft, action, pressed),
    transparent: look('transparent', action, pressed),
    critical: look(tokens.ColorTextCritical, white, '#8C281B'),
    criticalSecondary: look(tokens.ColorBackgroundCriticalSoft, tokens.ColorTextCritical, pressed),
    // For sheets that only tell something. These are the same in every theme.
    informative: look(ColorBackgroundEmphasisDefault, ColorBackgroundHighlightDefault, '#F0A51A'),
    informativeSecondary: look(ColorBackgroundHighlightSoft, ColorBackgroundHighlightDefault, pressed),
    // For use on the brand colour.
    transparentLight: look('transparent', white, 'rgba(255, 255, 255, 0.16)'),
    light: look(tokens.ColorBackgroundNeutralDefault, action, pressed),
  };
  // The heights are minimums, so a label that wraps makes the button grow instead of being cut
  // off. `kinds` is a lookup table returned along with the styles, so its colours follow the theme
  // too.
  return {
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      maxWidth: '100%',
      paddingHorizontal: tokens.SizeSpaceLarge,
      paddingVertical: 10,
      borderRadius: 16,
    },
    withIcon: { flexDirection: 'row', gap: tokens.SizeSpaceSmall },
    small: { minHeight: 44, paddingHorizontal: tokens.SizeSpaceRegular },
    regular: { minHeight: 52 },
    large: { minHeight: 56 },
    disabled: { backgroundColor: tokens.ColorBackgroundNeutralDisabled },
    label: { ...textStyle(16, '600'), textAlign: 'center' },
    labelWithIcon: { flexShrink: 1 },
    smallLabel: textStyle(14, '600'),
    disabledLabel: { color: tokens.ColorTextDisabled },
    kinds,
  };
});
export type ButtonStylesType = ReturnType<typeof ButtonStyles>;

/** Draws the buttons of both kits. The label may be drawn in another case, but screen readers get it as it is written. */
export function ButtonBase({ label, kind, size, iconName, labelProps, style, ...props }: Props) {
  // Read without being removed from `props`, because `PressArea` needs it as well.
  const { disabled } = props;
  const styles = useStyles(ButtonStyles);
  const colours = styles.kinds[kind];
  // Undefined for an element, which therefore gives the button no purpose or accessibility label
  // of its own.
  const written = typeof label === 'string' ? label : undefined;
  // An undefined or empty label skips the conversion.
  const drawn = written && sentenceCase(written);
  // In the style lists later entries win: `small` narrows the padding of `button`, the disabled
  // surface replaces the kind's colour, and the caller's style comes last. The props are spread
  // first, so a caller can't replace the purpose or the pressed colour. The written label is
  // passed on only if sentence case changed it and the caller gave no accessibility label.
  return (
    <PressArea
      {...props}
      purpose={written}
      accessibilityLabel={props.accessibilityLabel ?? (drawn === written ? undefined : written)}
      underlayColor={colours.pressed}
      style={[
        styles.button,
        styles[size],
        iconName && styles.withIcon,
        colours.surface,
        disabled && !kind.startsWith('transparent') && styles.disabled,
        style,
      ]}
    >
      {iconName && <Icon name={iconName} color={colours.label.color} />}
      {written === undefined ? (
        label
      ) : (
        <Text
          testID={labelProps?.testID}
          style={[
            styles.label,
            iconName && styles.labelWithIcon,
            size === 'small' && styles.smallLabel,
            colours.label,
            disabled && styles.disabledLabel,
            labelProps?.style,
          ]}
        >
          {keepFiguresWhole(drawn)}
        </Text>
      )}
    </PressArea>
  );
}
