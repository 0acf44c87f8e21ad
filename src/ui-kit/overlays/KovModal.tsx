import type { ReactElement } from 'react';
import { View } from 'react-native';
import { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay } from '@/design-system/overlay';
import { Panel } from '@/design-system/overlay/Panel';

export interface ModalOptions {
  /** Spoken when the modal opens. */
  accessibilityLabel?: string;
  height?: number;
  width?: number;
  position?: 'center' | 'top' | 'full' | 'bottom' | 'flex-end';
  /** A tap beside the content closes the modal or runs the action. */
  closeOnClick?: boolean | (() => void);
  /** Runs in place of the plain closing by the back key. */
  customRequestClose?(): void;
  keyboardAvoidingView?: boolean;
  /** The content brings its own surface and size. */
  backgroundTransparent?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  modalTouchableOpacityStyle?: any;
  modalTouchableOpacityViewStyle?: any;
}

/** The open modals, alerts and classic sheets, the last one on top. Closing one of them never touches other overlays. */
let open: string[] = [];
/** Asked to close while others lay above them. */
let waiting: string[] = [];
let lastId = 0;
let lastSize: Pick<ModalOptions, 'height' | 'width'> = {};

const positions = new Set<OverlayEntry['position']>(['center', 'top', 'full']);

function closed(id: string) {
  open = open.filter((other) => other !== id);
  waiting = waiting.filter((other) => other !== id);
  const top = open.at(-1);
  if (top && waiting.includes(top)) closeOverlay(top);
}

/** Lays an element on the classic stack under an id of the caller's. Shown again, it gets the new element in its place. */
export function showOnStack(id: string, element: ReactElement, options: ModalOptions): string {
  const { position = 'center', closeOnClick, customRequestClose, backgroundTransparent } = options;
  const place = positions.has(position as OverlayEntry['position']) ? (position as OverlayEntry['position']) : 'bottom';
  const { height = lastSize.height, width = lastSize.width } = options;
  if (!backgroundTransparent) lastSize = { height, width };
  if (!open.includes(id)) open = [...open, id];
  openOverlay({
    id,
    position: place,
    onBackdrop: closeOnClick === true ? 'close' : closeOnClick || undefined,
    onBack: customRequestClose ?? 'close',
    onClosed: () => closed(id),
    content: backgroundTransparent ? (
      <View style={options.modalTouchableOpacityStyle}>{element}</View>
    ) : (
      <Panel
        label={options.accessibilityLabel}
        style={[
          place === 'full' ? { flex: 1, borderRadius: 0 } : { height, width: width ?? '88%', maxHeight: '100%' },
          options.modalTouchableOpacityViewStyle,
        ]}
      >
        {element}
      </Panel>
    ),
  });
  return id;
}

export const KovModal = {
  /** Shows an element above the screen. Gives the id by which its owner closes it. */
  showModal(element: ReactElement, options: ModalOptions = {}): string {
    lastId += 1;
    return showOnStack(`classic ${lastId}`, element, options);
  },

  /** Closes the top one, or the one with the id once those above it are closed. */
  closeModal(id: string | undefined = open.at(-1)) {
    if (!id || !isOverlayOpen(id)) return;
    if (id === open.at(-1)) closeOverlay(id);
    else waiting = [...waiting, id];
  },
};
