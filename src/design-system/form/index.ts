export { FormContext, useFormButtonBehavior, useFormField, useOwnForm, useScreenFormContext } from './context';
export {
  type Amounts,
  createForm,
  type FormCore,
  type FormField,
  type FormOwner,
  type OwnForm,
  type ScreenElement,
  type Values,
} from './core';
export { FormScrollView } from './FormScrollView';
export { useValue } from './useValue';
