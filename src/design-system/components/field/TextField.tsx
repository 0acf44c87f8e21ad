import type { TextInputProps } from 'react-native';
import { type MaskType, useMask } from '../../masks';
import { useTokens } from '../../theme';
import { Icon } from '../icon/Icon';
import { Tooltip } from '../overlay/Tooltip';
import { IconButton, type IconButtonPropsType } from '../press/IconButton';
import { FieldInput, type TextFieldBaseProps } from './FieldInput';

export interface TextFieldPropsType extends TextFieldBaseProps {
  /** A mask: its name, its name with settings, or a ready one. */
  type?: MaskType;
  sufixIconButtonProps?: IconButtonPropsType;
  /** Explains the field behind an information icon. */
  tooltipMessage?: string;
}

function keyboardFor(type?: MaskType): TextInputProps {
  if (!type) return {};
  if (type === 'email') return { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false };
  return { keyboardType: 'number-pad' };
}

export function TextField({ type, sufixIconButtonProps, tooltipMessage, placeholder, ...props }: TextFieldPropsType) {
  const mask = useMask(type);
  const { ColorIconSoft } = useTokens();
  return (
    <FieldInput
      testID="TEXT_FIELD_FIELD_BASE_TEST_ID"
      {...props}
      placeholder={placeholder ?? mask?.getPlaceholder()}
      format={mask && ((text, shown) => mask.getValue(text, shown))}
      check={mask && ((text) => mask.getErrorMessage(text))}
      inputProps={{ testID: 'TEXT_FIELD_INPUT_TEST_ID', ...keyboardFor(type) }}
      suffix={
        sufixIconButtonProps ? (
          <IconButton {...sufixIconButtonProps} />
        ) : (
          tooltipMessage && (
            <Tooltip text={tooltipMessage} accessibilityLabel="Ajuda" testID="TEXT_FIELD_TOOLTIP_TEST_ID">
              <Icon name="ui-information" color={ColorIconSoft} />
            </Tooltip>
          )
        )
      }
    />
  );
}
