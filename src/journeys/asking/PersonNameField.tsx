import { hasLetter } from '@/core/text';
import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';

/** Some people have a single name, so it may be one word. Without a letter, it's a number that belongs into another field. */
export const PersonNameField = (props: TextFieldPropsType) => (
  <TextField
    required
    maxLength={60}
    hint="Como está no documento"
    customValidation={(name) => (hasLetter(name) ? undefined : 'Digite o nome.')}
    {...props}
  />
);
