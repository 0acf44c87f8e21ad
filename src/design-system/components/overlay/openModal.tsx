import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { throwError, throwWarning } from '../../log';
import { closeOverlay, focusOpener, isOverlayOpen, type OverlayEntry, openOverlay, type StateHandler } from '../../overlay';
import { Common } from '../../translations/shared';
import { IconButton } from '../press/IconButton';

export { pressBack as onBackPress } from '../../overlay/stack';

export interface ModalEntry {
  modalId: string | number;
  /** Draws its own surface; a function is given the state of `useStateHandler`. */
  children: OverlayEntry['content'];
  useStateHandler?(): StateHandler;
  position?: 'center' | 'bottom';
  positionOffset?: number;
  slideFrom?: 'top' | 'bottom' | 'left' | 'right';
  hasBackdrop?: boolean;
  closeOnBackdropPress?: boolean;
  closeOnBack?: boolean;
  onOpen?(entry: ModalEntry): void;
  /** Runs once for each opening, at every closing. */
  onDismiss?(): void;
}

const ANIMATION_TIME = 400;

const overlayId = (modalId: ModalEntry['modalId']) => `modal ${modalId}`;

// What a modal shows can be secret, so nothing of it goes to the log.
const warn = (modalId: ModalEntry['modalId'], description: string) =>
  throwWarning({ origin: `ModalID: "${modalId}"`, description });

export function openModal(entry: ModalEntry) {
  const { modalId, children, hasBackdrop = true, closeOnBackdropPress = true, closeOnBack = true } = entry;
  for (const [prop, value] of Object.entries({ modalId, children })) {
    if (!value) {
      throwError({ origin: 'Modal', description: `A prop "${prop}" está com um valor inválido.` });
      return;
    }
  }
  if (isOverlayOpen(overlayId(modalId))) {
    warn(
      modalId,
      `O modal de ID "${modalId}" já está aberto. A tentativa de abertura de outro modal com o mesmo ID não é possível.`,
    );
    return;
  }
  const draw = (state: StateHandler) => (typeof children === 'function' ? children(state) : children);
  openOverlay({
    id: overlayId(modalId),
    content: (state) =>
      closeOnBackdropPress ? <Closable onClose={() => closeModal(modalId)}>{draw(state)}</Closable> : draw(state),
    useStateHandler: entry.useStateHandler,
    position: entry.position,
    positionOffset: entry.positionOffset,
    slideFrom: entry.slideFrom ?? 'none',
    duration: ANIMATION_TIME,
    backdrop: hasBackdrop ? 'dim' : 'none',
    onBackdrop: closeOnBackdropPress ? 'close' : undefined,
    // The screen under a notice without backdrop stays in use, so it keeps its back key too.
    onBack: closeOnBack ? 'close' : hasBackdrop ? undefined : 'pass',
    onOpen: () => entry.onOpen?.(entry),
    onClosed: entry.onDismiss,
  });
}

export function closeModal(modalId: ModalEntry['modalId']) {
  if (isOverlayOpen(overlayId(modalId))) closeOverlay(overlayId(modalId));
  else warn(modalId, `Tentativa de fechar o modal de ID "${modalId}" sem estar aberto.`);
}

/** A closing modal does this by itself; this is for one that stays while the customer works beside it. */
export function setFocusToPreviousElement(modalId: ModalEntry['modalId'], _kind: 'Modal') {
  focusOpener(overlayId(modalId));
}

/** Who listens to the screen can't press beside the modal, so a phone's screen reader finds a button. */
function Closable({ onClose, children }: { onClose(): void; children: ReactNode }) {
  return (
    <>
      {children}
      {AccessibilityUtil.isScreenReaderEnabled() && (
        <View style={{ position: 'absolute', top: 20, right: 20 }}>
          <IconButton
            size="large"
            iconProps={{ name: 'ui-close-small' }}
            accessibilityLabel={Common.default.close}
            testID="MODAL_CLOSE_BUTTON_TEST_ID"
            onPress={onClose}
          />
        </View>
      )}
    </>
  );
}
