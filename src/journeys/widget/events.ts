import { track } from '@/core/analytics';

let context = '';

/** Names the widget from which the next thing starts, for the reports. */
export function setWidgetContext(name: string): void {
  context = name;
}

/** The customer went on to a screen from a widget. */
export const sendEventWidgetClick = (screen: string): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||${context.toUpperCase()}||${screen}` });
