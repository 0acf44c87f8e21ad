/*
 * Draws one option as a pressable row: the mark, then the label with an optional value, then an
 * optional description and unit. It keeps no state. The caller says whether the option is chosen
 * and gets its id back on a press. Since the mark is hidden from screen readers, the row itself
 * carries the role, the checked state and one spoken text for everything in it.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, textStyle, useStyles } from '../../theme';
import { LineStyles } from '../line/line-styles';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Paragraph } from '../text/Paragraph';
import { ChoiceMark } from './ChoiceMark';
import type { Option } from './options';

interface Props {
  kind: 'radio' | 'checkbox';
  option: Option;
  chosen: boolean;
  disabled?: boolean;
  invalid?: boolean;
  borderless?: boolean;
  testID?: string;
  onPress(id: string): void;
}

/**
 * The states are applied in the order invalid, chosen, disabled. A chosen option that is disabled
 * therefore keeps the wide outline, but in the disabled colours.
 */
const OptionRowStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 44,
    paddingVertical: tokens.SizeSpaceXsmall,
  },
  box: {
    minHeight: 52,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingVertical: tokens.SizeSpaceSemiregular,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  chosen: {
    borderWidth: tokens.SizeBorderWidthLarge,
    // The outline is wider, but the texts stay where they are.
    paddingHorizontal: tokens.SizeSpaceRegular - 1,
    paddingVertical: tokens.SizeSpaceSemiregular - 1,
    borderColor: tokens.ColorBorderSelected,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  invalid: { borderColor: tokens.ColorTextCritical },
  disabled: { borderColor: tokens.ColorBorderDisabled, backgroundColor: tokens.ColorBackgroundNeutralDisabled },
  texts: { flex: 1 },
  priced: { justifyContent: 'center', minHeight: 42 }, // the box is 68 high
  first: { alignItems: 'baseline' },
  end: { marginLeft: 'auto' },
  value: textStyle(17, '700'),
  soft: tokens.ColorTextSoft,
  color: tokens.ColorTextDefault,
}));

/** An option in a group. The whole row reacts to a tap. */
export function OptionRow({ kind, option, chosen, invalid, borderless, testID, onPress, ...props }: Props) {
  const { id, label, description, value, unit } = option;
  // The group can disable all its rows, and an option can disable itself. Neither can enable what
  // the other has disabled.
  const disabled = props.disabled || option.disabled;
  const styles = useStyles(OptionRowStyles);
  const line = useStyles(LineStyles);
  const color = disabled ? styles.soft : styles.color;
  // With a value the label is drawn as a `Label` and spoken together with it, for example `Agora:
  // R$ 1.234.588,00`. Without one it is a plain `Paragraph`. `Name` needs its capital letter,
  // because JSX takes a lowercase tag for a built-in element.
  const [Name, spoken] = value ? [Label, `${label}: ${value}`] : [Paragraph, label];
  // The spoken parts that are missing are filtered out, so no stray commas remain. With all of
  // them it reads `Agora: R$ 1.234.588,00, Valor total, O valor sai da sua conta na hora`. An
  // option's own `accessibilityLabel` replaces the whole text. The value grows with the system's
  // font size only up to 1.5 times, which leaves room for the label beside it.
  return (
    <PressArea
      testID={testID}
      accessibilityRole={kind}
      accessibilityLabel={option.accessibilityLabel ?? [spoken, unit, description].filter(Boolean).join(', ')}
      accessibilityState={{ checked: chosen }}
      disabled={disabled}
      onPress={() => onPress(id)}
      style={[
        styles.row,
        !borderless && [styles.box, invalid && styles.invalid, chosen && styles.chosen, disabled && styles.disabled],
      ]}
    >
      <ChoiceMark kind={kind} chosen={chosen} disabled={disabled} invalid={invalid} />
      <View style={[styles.texts, value && styles.priced]}>
        <View style={value && [line.pair, styles.first]}>
          <Name color={color} style={value && line.yieldingLeft}>
            {label}
          </Name>
          {value ? (
            <Caption color={color} maxFontSizeMultiplier={1.5} style={[styles.value, styles.end]}>
              {value}
            </Caption>
          ) : null}
        </View>
        {description || unit ? (
          <View style={unit && [line.pair, styles.first]}>
            {description ? (
              <Caption soft style={unit && line.yieldingLeft}>
                {description}
              </Caption>
            ) : null}
            {unit ? (
              <Caption size="small" soft style={styles.end}>
                {unit}
              </Caption>
            ) : null}
          </View>
        ) : null}
      </View>
    </PressArea>
  );
}
