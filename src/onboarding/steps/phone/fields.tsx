import { kit } from '@/core/ports';
import { splitPhone } from '@/core/text/phone-number';
import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';

function mobileError(text: string) {
  const { ddd, phoneNumber } = splitPhone(text);
  return ddd && /^9\d{8}$/.test(phoneNumber) ? undefined : 'Informe o DDD e os 9 dígitos do celular';
}

export const PhoneField = (props: TextFieldPropsType) => (
  <TextField name="cell_phone" label="Celular com DDD" type="phone" required customValidation={mobileError} {...props} />
);

export const EmailField = (props: TextFieldPropsType) => (
  <TextField name="email" label="E-mail" type="email" required {...props} />
);

/**
 * Tells the applicant if the two addresses differ. Capital letters don't matter, since the bank gets the address in lower case.
 */
export function validateEmail(email: string, emailConfirmation: string): boolean {
  const isSame = email.trim().toLowerCase() === emailConfirmation.trim().toLowerCase();
  if (!isSame) kit().KovAlert.alert('Escreva o mesmo e-mail nos dois campos.');
  return isSame;
}
