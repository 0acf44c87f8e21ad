export { KovCheckBox, type KovCheckBoxProps } from './KovCheckBox';
export { KovCheckBoxGroup, type KovCheckBoxGroupProps } from './KovCheckBoxGroup';
export { KovOptionList, type KovOptionListHandle, type KovOptionListProps } from './KovOptionList';
export { KovRadioButton, type KovRadioButtonProps } from './KovRadioButton';
export { KovRadioGroup, type KovRadioGroupProps } from './KovRadioGroup';
export { KovSwitch, type KovSwitchProps } from './KovSwitch';
export type { ListOption, OptionSection } from './option-sections';
export type { RadioOption } from './radio-choice';
export type { OptionSearchHandle } from './useOptionSearch';
