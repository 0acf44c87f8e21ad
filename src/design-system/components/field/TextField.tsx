import { type TextInputProps, View } from 'react-native';
import { keyboards, type MaskType, useMask } from '../../masks';
import { createStyles, useStyles } from '../../theme';
import { Form } from '../../translations/shared';
import { Icon } from '../icon/Icon';
import { Tooltip } from '../overlay/Tooltip';
import { IconButton, type IconButtonPropsType } from '../press/IconButton';
import { FieldInput, type TextFieldBaseProps } from './FieldInput';

export interface TextFieldPropsType extends TextFieldBaseProps {
  /** A mask: its name, its name with options, or an object of your own. */
  type?: MaskType;
  /** By default it fits the mask. With "capitals", small letters become capitals too. */
  keyboard?: keyof typeof keyboards;
  sufixIconButtonProps?: IconButtonPropsType;
  /** Adds an information icon that shows this explanation. */
  tooltipMessage?: string;
}

export const TextFieldStyles = createStyles((tokens) => ({
  suffix: { flexDirection: 'row', gap: tokens.SizeSpaceRegular },
  // The touch area is larger than the icon.
  tooltip: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, margin: -10 },
  iconColor: tokens.ColorIconSoft,
}));
export type TextFieldStylesType = ReturnType<typeof TextFieldStyles>;

function keyboardFor(type?: MaskType): TextInputProps {
  const name = typeof type === 'string' ? type : type && 'name' in type ? type.name : undefined;
  if (!name) return keyboards.words; // for a custom mask we don't know which keyboard fits
  if (name === 'email') return keyboards.email;
  return name === 'account' || name === 'agency' ? keyboards.checkDigit : keyboards.digits;
}

export function TextField({ type, keyboard, sufixIconButtonProps, tooltipMessage, placeholder, ...props }: TextFieldPropsType) {
  const mask = useMask(type); // custom masks may have null in place of a function
  const styles = useStyles(TextFieldStyles);
  return (
    <FieldInput
      testID="TEXT_FIELD_FIELD_BASE_TEST_ID"
      insideTestID="TEXT_FIELD_ACCESSIBLE_VIEW_TEST_ID"
      maxLength={mask?.getMaxLength?.()}
      {...props}
      placeholder={placeholder ?? mask?.getPlaceholder?.()}
      format={(text, shown) => {
        const typed = keyboard === 'capitals' ? text.toUpperCase() : text; // for keyboards that ignore it, and for pasted text
        return mask?.getValue?.(typed, shown) ?? typed;
      }}
      isTooLong={(text) => mask?.isTooLong?.(text) ?? false}
      check={(text) => mask?.getErrorMessage?.(text) ?? ''}
      inputProps={{ testID: 'TEXT_FIELD_INPUT_TEST_ID', ...(keyboard ? keyboards[keyboard] : keyboardFor(type)) }}
      suffix={
        (tooltipMessage || sufixIconButtonProps) && (
          <View style={styles.suffix}>
            {tooltipMessage && (
              <Tooltip
                text={tooltipMessage}
                accessibilityLabel={Form.default.help}
                testID="TEXT_FIELD_TOOLTIP_TEST_ID"
                style={styles.tooltip}
              >
                <Icon name="ui-information" color={styles.iconColor} />
              </Tooltip>
            )}
            {sufixIconButtonProps && <IconButton disabled={props.disabled} {...sufixIconButtonProps} />}
          </View>
        )
      }
    />
  );
}
