import type { ReactNode } from 'react';
import type { StateHandler } from '../../overlay';
import { BottomSheet } from './BottomSheet';
import { closeModal, type ModalEntry, openModal } from './openModal';

export interface SheetEntry {
  bottomSheetId: string;
  icon?: string;
  lead?: string;
  title?: string;
  paragraph?: string;
  children?: ModalEntry['children'];
  useStateHandler?(): StateHandler;
  buttonGroupProps?: { children: ReactNode; inline?: boolean; critical?: boolean };
  /** Runs after the handler of whichever button of the group was pressed. */
  onPressButton?(): void;
  onDismiss?(): void;
  /** Only its buttons close it. */
  isNotDismissable?: boolean;
  /** How the close mark is spoken, where "Fechar" says too little. */
  closeLabel?: string;
  withoutHeaderMarginBottom?: boolean;
  /** False when the content is a list or scrolls by itself. */
  scrollable?: boolean;
}

const modalId = (bottomSheetId: string) => `sheet ${bottomSheetId}`;

export function openBottomSheet(sheet: SheetEntry) {
  const { bottomSheetId, children, useStateHandler, onDismiss, isNotDismissable } = sheet;
  openModal({
    modalId: modalId(bottomSheetId),
    position: 'bottom',
    slideFrom: 'bottom',
    useStateHandler,
    onDismiss,
    closeOnBack: !isNotDismissable,
    closeOnBackdropPress: !isNotDismissable,
    children: (state) => (
      <BottomSheet sheet={sheet} onClose={isNotDismissable ? undefined : () => closeBottomSheet(bottomSheetId)}>
        {typeof children === 'function' ? children(state) : children}
      </BottomSheet>
    ),
  });
}

export function closeBottomSheet(bottomSheetId: string) {
  closeModal(modalId(bottomSheetId));
}
