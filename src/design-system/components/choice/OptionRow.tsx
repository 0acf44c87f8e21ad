import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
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
  chosen: { borderColor: tokens.ColorBorderSelected },
  invalid: { borderColor: tokens.ColorTextCritical },
  disabled: { borderColor: tokens.ColorBorderDisabled, backgroundColor: tokens.ColorBackgroundNeutralDisabled },
  texts: { flex: 1 },
  soft: tokens.ColorTextSoft,
  color: tokens.ColorTextDefault,
}));

/** An option in a group. The whole row reacts to a tap. */
export function OptionRow({ kind, option, chosen, invalid, borderless, testID, onPress, ...props }: Props) {
  const { id, label, description } = option;
  const disabled = props.disabled || option.disabled;
  const styles = useStyles(OptionRowStyles);
  return (
    <PressArea
      testID={testID}
      accessibilityRole={kind}
      accessibilityLabel={option.accessibilityLabel ?? (description ? `${label}, ${description}` : label)}
      accessibilityState={{ checked: chosen }}
      disabled={disabled}
      onPress={() => onPress(id)}
      style={[
        styles.row,
        !borderless && [styles.box, invalid && styles.invalid, chosen && styles.chosen, disabled && styles.disabled],
      ]}
    >
      <ChoiceMark kind={kind} chosen={chosen} disabled={disabled} invalid={invalid} />
      <View style={styles.texts}>
        <Paragraph color={disabled ? styles.soft : styles.color}>{label}</Paragraph>
        {description ? <Caption soft>{description}</Caption> : null}
      </View>
    </PressArea>
  );
}
