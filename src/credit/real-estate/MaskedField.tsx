/*
 * Wraps FieldInput with the format, length check and keyboard for one type of text.
 */
import { FieldInput, type TextFieldBaseProps } from '@/design-system/components/field/FieldInput';
import { keyboards, maskFor } from '@/design-system/masks';

/**
 * Validation can't be passed in, because the component derives it from the mask: an empty text and
 * one with a mask error both give the message in wrong.
 */
interface Props extends Omit<TextFieldBaseProps, 'customValidation'> {
  type: 'cpf' | 'cel-phone' | 'email';
  /** The error message, also used if the field is empty. */
  wrong: string;
}

export function MaskedField({ type, wrong, ...props }: Props) {
  const mask = maskFor(type);
  return (
    <FieldInput
      {...props}
      format={mask.format}
      isTooLong={mask.isTooLong}
      customValidation={(text: string) => (text && !mask.error(text) ? undefined : wrong)}
      inputProps={type === 'email' ? keyboards.email : keyboards.digits}
    />
  );
}
