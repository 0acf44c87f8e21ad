import { FieldInput } from '@/design-system/components/field/FieldInput';
import { keyboards } from '@/design-system/masks';

const LENGTH = 4;

/** Identifies a card or phone by the last digits of its number. */
export const LastDigitsField = ({ name }: { name: string }) => (
  <FieldInput
    name={name}
    label="Quatro últimos números"
    maxLength={LENGTH}
    format={(text) => text.replace(/\D/g, '')}
    customValidation={(digits) => (digits.length < LENGTH ? 'Digite os quatro últimos números' : '')}
    inputProps={keyboards.digits}
  />
);
