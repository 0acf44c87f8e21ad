export { CheckboxGroup, type CheckboxGroupPropsType } from './CheckboxGroup';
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
