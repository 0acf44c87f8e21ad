import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { KovDeviceInfo } from '@/core/device';
import { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay } from '@/design-system/overlay';
import { Panel } from '@/design-system/overlay/Panel';

export interface ModalOptions {
  /** Read aloud when the modal opens. */
  accessibilityLabel?: string;
  /** Minimum height. The modal grows with its content. */
  height?: number;
  /** By default as wide as the phone allows. */
  width?: number;
  position?: 'center' | 'top' | 'full' | 'bottom' | 'flex-end';
  /** What a tap beside the modal or on its background does: close it, or call a function. */
  closeOnClick?: boolean | (() => void);
  /** Called for the back key instead of closing the modal. */
  customRequestClose?(): void;
  keyboardAvoidingView?: boolean;
  /** For content that draws its own background. */
  backgroundTransparent?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  modalTouchableOpacityStyle?: any;
  modalTouchableOpacityViewStyle?: any;
}

/** Ids of all open modals, alerts and classic sheets, the top one last. Other overlays aren't included. */
let open: string[] = [];
/** Modals that should close as soon as those above them have closed. */
let waiting: string[] = [];
let lastId = 0;
let lastSize: Pick<ModalOptions, 'height' | 'width'> = {};

/** If only one of the two is given, the other one is taken from the previous modal. */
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

/** Opens an element on the stack of classic modals. If the id is already open, only its content is replaced. */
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
  waiting = waiting.filter((other) => other !== id); // it was opened again, so it mustn't close
  openOverlay({
    id,
    ...motions[options.animationType ?? ''],
    position: place,
    positionOffset: place === 'top' ? KovDeviceInfo.safeAreaInsets.top : 0,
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
  /** Shows an element above the screen. Returns the id for closing it. */
  showModal(element: ReactElement, options: ModalOptions = {}): string {
    lastId += 1;
    return showOnStack(`classic ${lastId}`, element, { ...options, ...sizeOf(options) });
  },

  /** Closes the top modal, or the one with this id. If there are others above it, it closes after them. */
  closeModal(id: string | undefined = open.at(-1)) {
    if (!id || !isOverlayOpen(id)) return;
    if (id === open.at(-1)) closeOverlay(id);
    else waiting = [...waiting, id];
  },
};
