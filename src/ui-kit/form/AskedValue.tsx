import { type ReactNode, useRef } from 'react';
import { KovFormItem } from './KovFormItem';
import type { TextEntryProps, TextFieldHandle } from './text-entry';

interface Props extends TextEntryProps {
  /** Gets the value once; the field forgets it in the same moment. */
  onValue(text: string): void;
  /** Draws the button that calls `enter`. */
  button(enter: () => unknown): ReactNode;
}

/** The one field of a dialog that asks for a value. What is missing or wrong is said there, and the dialog stays. */
export function AskedValue({ onValue, button, ...props }: Props) {
  const field = useRef<TextFieldHandle>(null);

  function enter() {
    if (field.current?.isValidItem() !== true) return false;
    const { value } = field.current.state;
    field.current.clearValue();
    return onValue(value);
  }

  return (
    <>
      <KovFormItem required autoFocus resetMargins {...props} ref={field} onSubmitEditing={enter} />
      {button(enter)}
    </>
  );
}
