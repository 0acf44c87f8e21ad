import type { ReactNode } from 'react';
import { callEach } from '@/core/events';
import { onLoginEnd } from '@/core/user';
import { focusedElement, returnFocus } from './focus';

export interface StateHandler {
  states: Record<string, any>;
  setStates: Record<string, (value: any) => void>;
}

export type Edge = 'top' | 'bottom' | 'left' | 'right';

/** Something shown above all screens: an alert, a sheet, a toast, the loader. */
export interface OverlayEntry {
  id: string | number;
  content: ReactNode | ((state: StateHandler) => ReactNode);
  /** A hook that keeps the content's state; the content is drawn again when it changes. */
  useStateHandler?(): StateHandler;
  position?: 'center' | 'top' | 'bottom' | 'full';
  /** Distance from the edge that `position` names. */
  positionOffset?: number;
  /** Where it comes from and leaves to. Without it that is the edge that `position` names. */
  slideFrom?: Edge | 'none';
  /** Milliseconds in which it comes, and in which it leaves. */
  duration?: number;
  /** The point of the window to which it shrinks as it leaves. */
  zoomsOutTo?: { x: number; y: number };
  /** "none" leaves the screen below in use: it keeps its touches and its focus. */
  backdrop?: 'dim' | 'clear' | 'none';
  /** A tap beside the content. Without it nothing happens. */
  onBackdrop?: 'close' | (() => void);
  /** The phone's back key. Without it the key is swallowed; "pass" leaves it to what lies below. */
  onBack?: 'close' | 'pass' | (() => void);
  onOpen?(): void;
  /** Runs once for each opening, when the entry starts to leave. */
  onClosed?(): void;
}

export interface Layer {
  key: number;
  entry: OverlayEntry;
  /** The entry counts as closed, and is drawn only while it moves out. */
  closing: boolean;
  /**
   * What had the focus when the entry was opened. It may be gone with an entry of its own by the time that this one
   * closes, so what had the focus before that one stands behind it.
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

/** It takes what lies below out of use. */
export const takesOver = ({ entry, closing }: Layer) => entry.backdrop !== 'none' && !closing;

export const areScreensCovered = () => layers.some(takesOver);

export function subscribeToLayers(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

const findOpen = (id: OverlayEntry['id']) => layers.find((layer) => layer.entry.id === id && !layer.closing);

export const isOverlayOpen = (id: OverlayEntry['id']) => findOpen(id) !== undefined;

/** Lays the entry on top. One that is open already stays where it is and gets the new record. */
export function openOverlay(entry: OverlayEntry) {
  const open = findOpen(entry.id);
  if (open) {
    setLayers(layers.map((layer) => (layer === open ? { ...open, entry } : layer)));
    return;
  }
  lastKey += 1;
  const below = layers.findLast((layer) => layer.entry.backdrop !== 'none');
  const openers = [focusedElement(), ...(below?.openers ?? [])];
  setLayers([...layers, { key: lastKey, entry, closing: false, openers }]);
  entry.onOpen?.();
}

/** Does nothing for an id that isn't open. */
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

// What lies above the screens may show the customer's data: it goes with the login, and without moving out.
onLoginEnd(() => {
  const open = layers.filter(({ closing }) => !closing).reverse();
  setLayers([]);
  callEach(
    'Closing overlays',
    open.flatMap(({ entry }) => entry.onClosed ?? []),
  );
  // What they opened as they closed belongs to the same customer.
  if (layers.length > 0) setLayers([]);
});

/** Gives the focus to what had it before the entry was opened. */
export function focusOpener(id: OverlayEntry['id']) {
  returnFocus(layers.findLast((layer) => layer.entry.id === id)?.openers ?? []);
}

/** The host calls it when an entry has moved out. */
export function removeLayer(key: number) {
  setLayers(layers.filter((layer) => layer.key !== key));
}

export function tapBackdrop({ id, onBackdrop }: OverlayEntry) {
  if (onBackdrop === 'close') closeOverlay(id);
  else onBackdrop?.();
}

/** Gives the back key to the entry on top. False means that the screen may have it. */
export function pressBack(): boolean {
  const top = layers.findLast((layer) => layer.entry.onBack !== 'pass');
  if (!top) return false;
  const { id, onBack } = top.entry;
  if (top.closing) return true; // A second, hurried press must not reach what lies below.
  if (onBack === 'close') closeOverlay(id);
  else if (typeof onBack === 'function') onBack();
  return true;
}
