import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

export interface News {
  id?: string;
  icon?: string;
  lead?: string;
  title?: string;
  text?: string;
  /** The main button's label. */
  close?: string;
  /** Called when the main button is pressed. */
  onConfirm?(): void;
  /** A second button, which also closes the sheet. */
  other?: { label: string; onPress(): void };
  /** Called however the sheet is closed. */
  onClose?(): void;
  /** The sheet can only be closed with its buttons. */
  isNotDismissable?: boolean;
}

/** Informs the customer in a sheet. */
export function tellInSheet({ id, text, close = 'ENTENDI', onConfirm, other, onClose, ...sheet }: News) {
  const closing = (then?: () => void) => () => {
    closeSheet();
    then?.();
  };
  const main = <Button key="close" label={close} onPress={closing(onConfirm)} />;
  const second = other && <Button key="other" label={other.label} kind="secondary" onPress={closing(other.onPress)} />;
  const closeSheet = openBottomSheet({
    bottomSheetId: id,
    ...sheet,
    paragraph: text,
    onDismiss: onClose,
    buttonGroupProps: { children: second ? [main, second] : main },
  });
}
