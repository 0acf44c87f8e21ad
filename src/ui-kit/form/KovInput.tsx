import { TextEntry } from './TextEntry';
import type { TextEntryProps } from './text-entry';

/** A text field without a form: the screen validates it with `isValidItem` and `changeColorBorder`. A new `value` is masked. */
export function KovInput(props: TextEntryProps) {
  return <TextEntry {...props} component={KovInput} masksValue />;
}
