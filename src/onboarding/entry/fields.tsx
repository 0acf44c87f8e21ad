import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';

export const CpfField = (props: TextFieldPropsType) => <TextField type="cpf" required {...props} />;

/** Some people have a single name, so it may be one word. */
export const NameField = (props: TextFieldPropsType) => (
  <TextField required maxLength={60} hint="Como está no documento" {...props} />
);
