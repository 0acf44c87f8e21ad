import { useContext, useEffect } from 'react';
import { FormContext } from '@/design-system/form';
import { throwWarning } from '@/design-system/log';
import { TextEntry } from './TextEntry';
import type { TextEntryProps } from './text-entry';

/** The text field of a classic form. A new `value` is displayed as it is, without the mask. */
export function KovFormItem(props: TextEntryProps) {
  const { formID } = props;
  const form = useContext(FormContext);
  useEffect(() => {
    if (form && !formID) throwWarning({ origin: 'KovFormItem', description: 'Form id é obrigatório' });
  }, [form, formID]);
  return <TextEntry {...props} component={KovFormItem} />;
}
