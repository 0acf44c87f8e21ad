import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

export const PhoneField = (props: TextFieldPropsType) => (
  <TextField name="cell_phone" label="Celular com DDD" type="mobile" required {...props} />
);

export const EmailField = (props: TextFieldPropsType) => (
  <TextField name="email" label="E-mail" type="email" required {...props} />
);

/**
 * Tells the applicant if the two addresses differ. Capital letters don't matter, since the bank gets the address in lower case.
 */
export function validateEmail(email: string, emailConfirmation: string): boolean {
  const isSame = email.trim().toLowerCase() === emailConfirmation.trim().toLowerCase();
  if (!isSame) KovAlert.alert('Escreva o mesmo e-mail nos dois campos.');
  return isSame;
}
