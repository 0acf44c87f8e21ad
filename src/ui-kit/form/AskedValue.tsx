import { type ReactNode, useRef } from 'react';
import { KovFormItem } from './KovFormItem';
import type { TextEntryProps, TextFieldHandle } from './text-entry';

interface Props extends TextEntryProps {
  /** Called once with the value, which the field then clears. */
  onValue(text: string): void;
  /** Draws the button, which has to call `enter`. */
  button(enter: () => unknown): ReactNode;
}

/** The only field of a dialog that asks for a value. If the value is missing or invalid, the dialog stays open and shows why. */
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
