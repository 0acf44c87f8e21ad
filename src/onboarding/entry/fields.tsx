import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';

export const CpfField = (props: TextFieldPropsType) => <TextField type="cpf" required {...props} />;

const isFullName = (name: string) => /\p{L}\S*\s+\S*\p{L}/u.test(name);

export const NameField = (props: TextFieldPropsType) => (
  <TextField
    required
    maxLength={60}
    customValidation={(name) => (isFullName(name) ? undefined : 'Digite nome e sobrenome.')}
    {...props}
  />
);
