export { KovCheckBox, type KovCheckBoxProps } from './KovCheckBox';
export { KovCheckBoxGroup, type KovCheckBoxGroupProps } from './KovCheckBoxGroup';
export { KovRadioButton, type KovRadioButtonProps } from './KovRadioButton';
export { KovRadioGroup, type KovRadioGroupProps } from './KovRadioGroup';
export { KovSwitch, type KovSwitchProps } from './KovSwitch';
export type { RadioOption } from './radio-choice';
