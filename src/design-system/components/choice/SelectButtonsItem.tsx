/*
 * Draws one pill-shaped button that looks selected or not. It keeps no state: the caller passes
 * `selected` and reacts to the press.
 */
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import type { PressProps } from '../press/Touchable';
import { Label } from '../text/Label';

export interface SelectButtonsItemPropsType extends PressProps {
  label: string;
  selected?: boolean;
}

/**
 * The selected border has the same colour as the background, so the pill looks evenly filled
 * without changing its size.
 */
export const SelectButtonsItemStyles = createStyles((tokens) => ({
  button: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: tokens.SizeSpaceRegular,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  selected: { borderColor: tokens.ColorBorderSelected, backgroundColor: tokens.ColorBorderSelected },
  disabled: { borderColor: tokens.ColorBorderDisabled, backgroundColor: tokens.ColorBackgroundNeutralDisabled },
  color: tokens.ColorTextDefault,
  selectedColor: tokens.ColorTextOnHighlight,
  disabledColor: tokens.ColorTextSoft,
}));
export type SelectButtonsItemStylesType = ReturnType<typeof SelectButtonsItemStyles>;

export function SelectButtonsItem({ label, selected = false, disabled, ...props }: SelectButtonsItemPropsType) {
  const styles = useStyles(SelectButtonsItemStyles);
  // The caller's props can replace the test id, which stands before the spread, but not the
  // accessibility state, which stands after it. Their style is merged last and wins. A button that
  // is both selected and disabled looks disabled, in its box as well as its text.
  return (
    <PressArea
      testID="SELECT_BUTTONS_ITEM_CONTAINER_TEST_ID"
      {...props}
      disabled={disabled}
      accessibilityState={{ selected }}
      style={[styles.button, selected && styles.selected, disabled && styles.disabled, props.style]}
    >
      <Label
        size="small"
        testID="SELECT_BUTTONS_ITEM_LABEL_TEST_ID"
        color={disabled ? styles.disabledColor : selected ? styles.selectedColor : styles.color}
      >
        {label}
      </Label>
    </PressArea>
  );
}
