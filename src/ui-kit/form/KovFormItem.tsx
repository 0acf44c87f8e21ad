import { TextEntry } from './TextEntry';
import type { TextEntryProps } from './text-entry';

/** The text field of a classic form. A new `value` is shown as it is given. */
export function KovFormItem(props: TextEntryProps) {
  return <TextEntry {...props} component={KovFormItem} />;
}
