export { FormContext, useFormButtonBehavior, useFormField, useOwnForm, useScreenFormContext } from './context';
export {
  type Amounts,
  createForm,
  type FormCore,
  type FormField,
  type FormOwner,
  type ScreenElement,
  type ScreenForm,
  type Values,
} from './core';
export { FormScrollView } from './FormScrollView';
export { useValue } from './useValue';
