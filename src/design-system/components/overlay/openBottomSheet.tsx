import type { ReactNode } from 'react';
import type { StateHandler } from '../../overlay';
import { BottomSheet } from './BottomSheet';
import { closeModal, type ModalEntry, openModal } from './openModal';

export interface SheetEntry {
  /** Only needed to close the sheet from elsewhere. By default its title and text, so that a double tap opens one sheet. */
  bottomSheetId?: string;
  icon?: string;
  lead?: string;
  title?: string;
  /** Drawn in place of the title, such as an amount. The title is still read aloud when the sheet opens. */
  head?: ReactNode;
  paragraph?: string;
  children?: ModalEntry['children'];
  useStateHandler?(): StateHandler;
  buttonGroupProps?: { children: ReactNode; inline?: boolean; critical?: boolean };
  /** Called after the handler of any button in the group. */
  onPressButton?(): void;
  onDismiss?(): void;
  /** The customer can only close it with one of its buttons. */
  isNotDismissable?: boolean;
  /** Replaces "Fechar" for screen readers. */
  closeLabel?: string;
  withoutHeaderMarginBottom?: boolean;
  /** Set it to false if the content is a list or scrolls by itself. */
  scrollable?: boolean;
}

const modalId = (bottomSheetId: string) => `sheet ${bottomSheetId}`;

/** Returns a function that closes the sheet. */
export function openBottomSheet(sheet: SheetEntry): () => void {
  const { title, paragraph, children, useStateHandler, onDismiss, isNotDismissable } = sheet;
  const { bottomSheetId = `${title} ${paragraph}` } = sheet;
  const close = () => closeBottomSheet(bottomSheetId);
  openModal({
    modalId: modalId(bottomSheetId),
    position: 'bottom',
    slideFrom: 'bottom',
    useStateHandler,
    onDismiss,
    closeOnBack: !isNotDismissable,
    closeOnBackdropPress: !isNotDismissable,
    hasCloseButton: true,
    children: (state) => (
      <BottomSheet sheet={sheet} onClose={isNotDismissable ? undefined : close}>
        {typeof children === 'function' ? children(state) : children}
      </BottomSheet>
    ),
  });
  return close;
}

export function closeBottomSheet(bottomSheetId: string) {
  closeModal(modalId(bottomSheetId));
}
