import type { ComponentType } from 'react';
import type { Navigation } from '@/core/navigation';
import type { Entry } from '../entries';

/**
 * A part of the home, or of a storefront. Each is loaded and drawn by itself, when the customer gets to it, so that none
 * holds up the others.
 */
export interface Widget<T = any> {
  /** On the home its identifier in the account's list of widgets. */
  id: string;
  title?: string;
  description?: string;
  /** Where its header leads, such as "Ver tudo": the first that this customer can use. */
  actions?: Entry[] | ((data: T | undefined) => Entry[]);
  /** Absent: for every customer. */
  available?(): boolean;
  /** Absent: there is nothing to load. */
  load?(): Promise<T>;
  /** Then nothing of it shows. */
  isEmpty?(data: T): boolean;
  view: ComponentType<WidgetViewProps<T>>;
  testID?: string;
  /** The view is a row of cards. Any other lies on a card. */
  isRow?: boolean;
}

export interface WidgetViewProps<T> {
  data: T;
  navigation: Navigation;
}

/** Checks that the view takes what is loaded. */
export const defineWidget = <T = undefined>(widget: Widget<T>): Widget => widget;
