export type { NumberFieldProps } from './AmountInput';
export {
  FieldBase,
  type FieldBasePropsType,
  FieldBaseStyles,
  FieldBaseStyles as MoneyFieldStyles,
  FieldBaseStyles as NumberFieldStyles,
  FieldBaseStyles as PasswordFieldStyles,
  type FieldBaseStylesType,
  type FieldBaseStylesType as MoneyFieldStylesType,
  type FieldBaseStylesType as NumberFieldStylesType,
  type FieldBaseStylesType as PasswordFieldStylesType,
  type FieldFrameProps,
} from './FieldBase';
export { FieldInput, type OnChange, type TextFieldBaseProps } from './FieldInput';
export { Form, type FormHandle, type FormPropsType, FormStyles, type FormStylesType } from './Form';
export { MoneyField, type MoneyFieldPropsType } from './MoneyField';
export { NumberField, type NumberFieldPropsType } from './NumberField';
export { PasswordField, type PasswordFieldPropsType } from './PasswordField';
export {
  CancelableSearchField,
  SearchField,
  type SearchFieldPropsType,
  SearchFieldStyles,
  type SearchFieldStylesType,
} from './SearchField';
export {
  TextAreaField,
  type TextAreaFieldPropsType,
  TextAreaFieldStyles,
  type TextAreaFieldStylesType,
} from './TextAreaField';
export { TextField, type TextFieldPropsType, TextFieldStyles, type TextFieldStylesType } from './TextField';
export {
  type FormComponentReturnType,
  useComponentForm,
  useFormComponentWithoutValidation,
} from './useComponentForm';
export {
  useField,
  // These names are all the same hook, because every kind of field joins the form in the same way.
  useField as useTextFieldForm,
  useField as useTextAreaForm,
  useField as useNumberFieldForm,
  useField as useMoneyFieldForm,
  useField as usePasswordFieldForm,
  useField as useSelectFieldForm,
  useField as useDateFieldForm,
  useField as useSwitchForm,
} from './useField';
