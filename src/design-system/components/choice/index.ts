export {
  PickerBoxStyles as SelectFieldStyles,
  type PickerBoxStylesType as SelectFieldStylesType,
} from '../field/PickerBox';
export { CheckboxGroup, type CheckboxGroupPropsType } from './CheckboxGroup';
export {
  ChoiceGroupStyles as CheckboxGroupStyles,
  ChoiceGroupStyles as RadioButtonGroupStyles,
  type ChoiceGroupStylesType as CheckboxGroupStylesType,
  type ChoiceGroupStylesType as RadioButtonGroupStylesType,
} from './ChoiceGroup';
export { ChoiceMark } from './ChoiceMark';
export type { GroupProps, Option } from './options';
export { RadioButton } from './RadioButton';
export { RadioButtonGroup, type RadioButtonGroupPropsType } from './RadioButtonGroup';
export {
  SelectButtons,
  type SelectButtonsPropsType,
  SelectButtonsStyles,
  type SelectButtonsStylesType,
} from './SelectButtons';
export {
  SelectButtonsItem,
  type SelectButtonsItemPropsType,
  SelectButtonsItemStyles,
  type SelectButtonsItemStylesType,
} from './SelectButtonsItem';
export { SelectField, type SelectFieldPropsType } from './SelectField';
export { Switch, type SwitchPropsType, SwitchStyles, type SwitchStylesType } from './Switch';
export {
  useChoice as useCheckboxForm,
  useChoice as useRadioButtonGroupForm,
  useChoice as useSelectableCardsForm,
} from './useChoice';
