import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay } from '@/design-system/overlay';
import { Panel } from '@/design-system/overlay/Panel';

export interface ModalOptions {
  /** Spoken when the modal opens. */
  accessibilityLabel?: string;
  /** The least height; content that needs more gets it. */
  height?: number;
  /** Without it the modal takes the width that a phone gives it. */
  width?: number;
  position?: 'center' | 'top' | 'full' | 'bottom' | 'flex-end';
  /** A tap beside the modal, or on its surface, closes it or runs the action. */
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

/** Who gives one measure alone means the other one of the modal before. */
function sizeOf({ height, width }: ModalOptions) {
  if (height === undefined && width === undefined) return {};
  lastSize = { height: height ?? lastSize.height, width: width ?? lastSize.width };
  return lastSize;
}

const motions: Record<string, Pick<OverlayEntry, 'slideFrom' | 'duration'>> = {
  none: { slideFrom: 'none', duration: 0 },
  slide: { slideFrom: 'bottom' },
  fade: { slideFrom: 'none' },
};

const positions = new Set<OverlayEntry['position']>(['center', 'top', 'full']);

function closed(id: string) {
  open = open.filter((other) => other !== id);
  waiting = waiting.filter((other) => other !== id);
  const top = open.at(-1);
  if (top && waiting.includes(top)) closeOverlay(top);
}

/** Lays an element on the classic stack under an id of the caller's. Shown again, it gets the new element in its place. */
export function showOnStack(id: string, element: ReactElement, options: ModalOptions & { onClosed?(): void }): string {
  const { position = 'center', closeOnClick, customRequestClose, backgroundTransparent, height, width } = options;
  const place = positions.has(position as OverlayEntry['position']) ? (position as OverlayEntry['position']) : 'bottom';
  const tap = closeOnClick === true ? () => closeOverlay(id) : closeOnClick || undefined;
  const { modalTouchableOpacityStyle } = options;
  const content =
    (tap || modalTouchableOpacityStyle) && !backgroundTransparent ? (
      <Pressable accessible={false} tabIndex={-1} onPress={tap} style={[styles.touchable, modalTouchableOpacityStyle]}>
        {element}
      </Pressable>
    ) : (
      element
    );
  if (!open.includes(id)) open = [...open, id];
  waiting = waiting.filter((other) => other !== id); // its owner wants it after all
  openOverlay({
    id,
    ...motions[options.animationType ?? ''],
    position: place,
    onBackdrop: tap,
    onBack: customRequestClose ?? 'close',
    onClosed() {
      closed(id);
      options.onClosed?.();
    },
    content: backgroundTransparent ? (
      <View style={[styles.transparent, options.modalTouchableOpacityViewStyle]}>{content}</View>
    ) : (
      <View
        pointerEvents="box-none"
        style={[styles.frame, place === 'center' && styles.centred, place === 'full' && styles.full]}
      >
        <Panel
          label={options.accessibilityLabel}
          style={[
            place === 'full' ? styles.fullPanel : { minHeight: height, width: width ?? '100%', maxWidth: '100%' },
            options.modalTouchableOpacityViewStyle,
          ]}
        >
          {content}
        </Panel>
      </View>
    ),
  });
  return id;
}

const styles = StyleSheet.create({
  touchable: { flexGrow: 1, flexShrink: 1, cursor: 'auto' },
  transparent: { flexShrink: 1 },
  frame: { flexShrink: 1, width: '100%', maxHeight: '100%', alignItems: 'center' },
  centred: { maxWidth: 460, padding: 16 },
  full: { flex: 1 },
  fullPanel: { flex: 1, alignSelf: 'stretch', borderRadius: 0 },
});

export const KovModal = {
  /** Shows an element above the screen. Gives the id by which its owner closes it. */
  showModal(element: ReactElement, options: ModalOptions = {}): string {
    lastId += 1;
    return showOnStack(`classic ${lastId}`, element, { ...options, ...sizeOf(options) });
  },

  /** Closes the top one, or the one with the id once those above it are closed. */
  closeModal(id: string | undefined = open.at(-1)) {
    if (!id || !isOverlayOpen(id)) return;
    if (id === open.at(-1)) closeOverlay(id);
    else waiting = [...waiting, id];
  },
};
