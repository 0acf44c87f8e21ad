import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';

export const CpfField = (props: TextFieldPropsType) => <TextField type="cpf" required {...props} />;
