import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { pause } from '@/core/date';
import { callEach } from '@/core/events';
import { forgetPress } from '@/core/ports';
import { onLoginEnd } from '@/core/user';
import { focusedElement, returnFocus } from './focus';

export interface StateHandler {
  states: Record<string, any>;
  setStates: Record<string, (value: any) => void>;
}

export type Edge = 'top' | 'bottom' | 'left' | 'right';

/** Something that is shown above all screens, such as an alert, a sheet, a toast or the loader. */
export interface OverlayEntry {
  id: string | number;
  content: ReactNode | ((state: StateHandler) => ReactNode);
  /** A hook with the content's state. The content is redrawn when the state changes. */
  useStateHandler?(): StateHandler;
  position?: 'center' | 'top' | 'bottom' | 'full';
  /** Distance from the edge that `position` names. */
  positionOffset?: number;
  /** By default it slides in from the edge in `position`. */
  slideFrom?: Edge | 'none';
  /** Duration of opening and of closing, in milliseconds. */
  duration?: number;
  /** Point in the window towards which it shrinks when it closes. */
  zoomsOutTo?: { x: number; y: number };
  /** With "none", the screen below can still be used. */
  backdrop?: 'dim' | 'clear' | 'none';
  /** What a tap beside the content does. By default nothing. */
  onBackdrop?: 'close' | (() => void);
  /** What the phone's back key does. By default nothing happens. "pass" leaves the key to whatever is below. */
  onBack?: 'close' | 'pass' | (() => void);
  /** For loaders, after which the customer may go on typing. */
  keepsKeyboard?: boolean;
  onOpen?(): void;
  /** Called once per opening, when it starts to close. */
  onClosed?(): void;
}

export interface Layer {
  key: number;
  entry: OverlayEntry;
  /** The overlay has been closed, and is only drawn until its animation ends. */
  closing: boolean;
  /**
   * The elements that had the focus before, newest first. If the newest one was in another overlay that has closed too, the next
   * one gets the focus.
   */
  openers: readonly unknown[];
}

let layers: readonly Layer[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

function setLayers(next: readonly Layer[]) {
  layers = next;
  for (const listener of listeners) listener();
}

export const openLayers = () => layers;

/** Whether it blocks everything below it. */
export const takesOver = ({ entry, closing }: Layer) => entry.backdrop !== 'none' && !closing;

export const areScreensCovered = () => layers.some(takesOver);

export function subscribeToLayers(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** After a loader or an animation, the next message or screen takes a moment. */
const NEXT_COMES_IN = 500;

/**
 * Waits until the customer has closed everything above the screens. Use it for screens that the phone opens by itself. They would
 * otherwise be covered by a message about another screen, and closing the message could lead away from them.
 */
export async function untilUncovered(): Promise<void> {
  while (areScreensCovered()) {
    await new Promise<void>((resolve) => {
      const stop = subscribeToLayers(() => {
        if (areScreensCovered()) return;
        stop();
        resolve();
      });
    });
    await pause(NEXT_COMES_IN);
  }
}

const findOpen = (id: OverlayEntry['id']) => layers.find((layer) => layer.entry.id === id && !layer.closing);

export const isOverlayOpen = (id: OverlayEntry['id']) => findOpen(id) !== undefined;

/** Opens an overlay on top of the others. If the id is already open, its content is replaced and it keeps its position. */
export function openOverlay(entry: OverlayEntry) {
  const open = findOpen(entry.id);
  if (open) {
    setLayers(layers.map((layer) => (layer === open ? { ...open, entry } : layer)));
    return;
  }
  lastKey += 1;
  const below = layers.findLast((layer) => layer.entry.backdrop !== 'none');
  const openers = [focusedElement(), ...(below?.openers ?? [])];
  // A tap on a button or another field doesn't close a phone's keyboard, which would then hide the overlay.
  if (entry.backdrop !== 'none' && !entry.keepsKeyboard) Keyboard.dismiss();
  setLayers([...layers, { key: lastKey, entry, closing: false, openers }]);
  entry.onOpen?.();
}

/** Does nothing if the id isn't open. */
export function closeOverlay(id: OverlayEntry['id']) {
  const open = findOpen(id);
  if (!open) return;
  const nobodyDraws = listeners.size === 0;
  setLayers(
    nobodyDraws
      ? layers.filter((layer) => layer !== open)
      : layers.map((layer) => (layer === open ? { ...open, closing: true } : layer)),
  );
  open.entry.onClosed?.();
}

// Overlays may show the customer's data. So all of them disappear when the login ends, without an animation.
onLoginEnd(() => {
  const open = layers.filter(({ closing }) => !closing).reverse();
  setLayers([]);
  callEach(
    'Closing overlays',
    open.flatMap(({ entry }) => entry.onClosed ?? []),
  );
  // Closing handlers may have opened new overlays, which belong to the same customer.
  if (layers.length > 0) setLayers([]);
});

/** Returns the focus to the element that had it before the overlay opened. */
export function focusOpener(id: OverlayEntry['id']) {
  returnFocus(layers.findLast((layer) => layer.entry.id === id)?.openers ?? []);
}

/** Called by the host when the closing animation has ended. */
export function removeLayer(key: number) {
  setLayers(layers.filter((layer) => layer.key !== key));
}

export function tapBackdrop({ id, onBackdrop }: OverlayEntry) {
  forgetPress();
  if (onBackdrop === 'close') closeOverlay(id);
  else onBackdrop?.();
}

/** Passes the back key to the top overlay. Returns false if the screen should handle it. */
export function passBackKey(): boolean {
  const top = layers.findLast((layer) => layer.entry.onBack !== 'pass');
  if (!top) return false;
  const { id, onBack } = top.entry;
  if (top.closing) return true; // A quick second press must not reach whatever is below.
  forgetPress();
  if (onBack === 'close') closeOverlay(id);
  else if (typeof onBack === 'function') onBack();
  return true;
}
