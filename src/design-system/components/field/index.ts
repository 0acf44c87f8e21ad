export {
  FieldBase,
  type FieldBasePropsType,
  FieldBaseStyles,
  type FieldBaseStylesType,
  type FieldFrameProps,
} from './FieldBase';
export { FieldInput, type OnChange, type TextFieldBaseProps } from './FieldInput';
export { PasswordField, type PasswordFieldPropsType } from './PasswordField';
export { TextField, type TextFieldPropsType } from './TextField';
export { useField } from './useField';
