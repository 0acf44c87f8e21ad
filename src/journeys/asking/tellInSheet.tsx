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
}

/** Tells what the customer can only take note of. */
export function tellInSheet({ id, icon, lead, title, text, close = 'ENTENDI', onConfirm, other, onClose }: News) {
  const closing = (then?: () => void) => () => {
    closeBottomSheet(id);
    then?.();
  };
  const main = <Button key="close" label={close} onPress={closing(onConfirm)} />;
  const second = other && <Button key="other" label={other.label} kind="secondary" onPress={closing(other.onPress)} />;
  openBottomSheet({
    bottomSheetId: id,
    icon,
    lead,
    title,
    paragraph: text,
    onDismiss: onClose,
    buttonGroupProps: { children: second ? [main, second] : main },
  });
}
