import type { ComponentType } from 'react';
import type { Navigation } from '@/core/navigation';
import type { Entry } from '../entries';

/**
 * A part of the home or a storefront. Each widget is loaded and drawn separately when the customer scrolls to it, so that none
 * delays the others.
 */
export interface Widget<T = any> {
  /** On the home, this is the identifier in the account's list of widgets. */
  id: string;
  title?: string;
  description?: string;
  /** Buttons for the header, such as "Ver tudo". The first one that this customer can use is shown. */
  actions?: Entry[] | ((data: T | undefined) => Entry[]);
  /** Without it, the widget is available to every customer. */
  available?(): boolean;
  /** Leave it out if there is nothing to load. */
  load?(): Promise<T>;
  /** Hides the whole widget. */
  isEmpty?(data: T): boolean;
  view: ComponentType<WidgetViewProps<T>>;
  testID?: string;
  /** Set it if the view is a row of cards. All other views are put into a card. */
  isRow?: boolean;
}

export interface WidgetViewProps<T> {
  data: T;
  navigation: Navigation;
}

/** Checks that `view` accepts the result of `load`. */
export const defineWidget = <T = undefined>(widget: Widget<T>): Widget => widget;
