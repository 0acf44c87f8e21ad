/*
 * Keeps the older component working by passing its props unchanged to `RadioButtonGroup`.
 */
import { reportDeprecation } from '../../log';
import { createTranslationGettersByNamespace } from '../../translations';
import { RadioButtonGroup, type RadioButtonGroupPropsType } from './RadioButtonGroup';

/** @deprecated Use `RadioButtonGroup`. */
export function RadioButton(props: RadioButtonGroupPropsType) {
  // This runs during rendering, so it is called again on every render.
  reportDeprecation('RadioButton', createTranslationGettersByNamespace('RadioButtonGroup').default.deprecation_warning);
  return <RadioButtonGroup {...props} />;
}
