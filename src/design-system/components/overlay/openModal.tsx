import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { throwError, throwWarning } from '../../log';
import { closeOverlay, focusOpener, isOverlayOpen, type OverlayEntry, openOverlay, type StateHandler } from '../../overlay';
import { openLayers } from '../../overlay/stack';
import { Common } from '../../translations/shared';
import { IconButton } from '../press/IconButton';

export { passBackKey as onBackPress } from '../../overlay/stack';

export interface ModalEntry {
  modalId: string | number;
  /** The content draws its own surface. If it is a function, it receives the state from `useStateHandler`. */
  children: OverlayEntry['content'];
  useStateHandler?(): StateHandler;
  position?: 'center' | 'bottom';
  positionOffset?: number;
  slideFrom?: 'top' | 'bottom' | 'left' | 'right';
  hasBackdrop?: boolean;
  closeOnBackdropPress?: boolean;
  closeOnBack?: boolean;
  /** The content has its own close button, so screen readers don't need another one. */
  hasCloseButton?: boolean;
  onOpen?(entry: ModalEntry): void;
  /** Called once, however the modal closes. */
  onDismiss?(): void;
}

const ANIMATION_TIME = 400;

const overlayId = (modalId: ModalEntry['modalId']) => `modal ${modalId}`;

// Only the modal's id is logged, because its content may be confidential.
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
      closeOnBackdropPress && !entry.hasCloseButton ? (
        <Closable onClose={() => closeModal(modalId)}>{draw(state)}</Closable>
      ) : (
        draw(state)
      ),
    useStateHandler: entry.useStateHandler,
    position: entry.position,
    positionOffset: entry.positionOffset,
    slideFrom: entry.slideFrom ?? 'none',
    duration: ANIMATION_TIME,
    backdrop: hasBackdrop ? 'dim' : 'none',
    onBackdrop: closeOnBackdropPress ? 'close' : undefined,
    // Without a backdrop, the screen below can still be used. So the back key works there too.
    onBack: closeOnBack ? 'close' : hasBackdrop ? undefined : 'pass',
    onOpen: () => entry.onOpen?.(entry),
    onClosed: entry.onDismiss,
  });
}

export function closeModal(modalId: ModalEntry['modalId']) {
  const id = overlayId(modalId);
  // If it's already closing, this does nothing.
  if (openLayers().some(({ entry }) => entry.id === id)) closeOverlay(id);
  else warn(modalId, `Tentativa de fechar o modal de ID "${modalId}" sem estar aberto.`);
}

/** Closing a modal already returns the focus. Call this for a modal that stays open while the customer uses the screen. */
export function setFocusToPreviousElement(modalId: ModalEntry['modalId'], _kind: 'Modal') {
  focusOpener(overlayId(modalId));
}

/** With a screen reader nobody can tap beside the modal, so phones get an invisible close button. */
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
