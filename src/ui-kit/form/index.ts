export { KovForm, type KovFormHandle, type KovFormProps } from './KovForm';
export { KovFormItem } from './KovFormItem';
export { KovInput } from './KovInput';
export { KovModalInput, type KovModalInputProps } from './KovModalInput';
export { KovPasswordInput, type KovPasswordInputProps } from './KovPasswordInput';
export { KovPicker, type KovPickerProps, type PickerItem } from './KovPicker';
export { KovTextModal, type KovTextModalOptions } from './KovTextModal';
export type { CheckResult, TextEntryProps, TextFieldHandle } from './text-entry';
