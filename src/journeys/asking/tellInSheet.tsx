import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

interface News {
  id: string;
  title?: string;
  text?: string;
  /** The label of its one button. */
  close?: string;
}

/** Tells what the customer can only take note of. */
export const tellInSheet = ({ id, title, text, close = 'ENTENDI' }: News) =>
  openBottomSheet({
    bottomSheetId: id,
    title,
    paragraph: text,
    buttonGroupProps: { children: <Button label={close} onPress={() => closeBottomSheet(id)} /> },
  });
