import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

interface News {
  id: string;
  icon?: string;
  lead?: string;
  title?: string;
  text?: string;
  /** The label of its main button. */
  close?: string;
  /** What that button does besides. */
  onConfirm?(): void;
  /** A second way to close it, which also does something. */
  other?: { label: string; onPress(): void };
  /** Follows every way of closing it. */
  onClose?(): void;
  /** Only its buttons close it. */
  isNotDismissable?: boolean;
}

/** Tells what the customer can only take note of. */
export function tellInSheet({ id, text, close = 'ENTENDI', onConfirm, other, onClose, ...sheet }: News) {
  const closing = (then?: () => void) => () => {
    closeBottomSheet(id);
    then?.();
  };
  const main = <Button key="close" label={close} onPress={closing(onConfirm)} />;
  const second = other && <Button key="other" label={other.label} kind="secondary" onPress={closing(other.onPress)} />;
  openBottomSheet({
    bottomSheetId: id,
    ...sheet,
    paragraph: text,
    onDismiss: onClose,
    buttonGroupProps: { children: second ? [main, second] : main },
  });
}
