import { track } from '@/core/analytics';

/** The name of a widget. It survives the logout, because it's replaced before anything is reported. */
let context = '';

/** Tells analytics from which widget the customer's next action starts. */
export function setWidgetContext(name: string): void {
  context = name;
}

/** Reports that the customer opened a screen from a widget. */
export const sendEventWidgetClick = (screen: string): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||${context.toUpperCase()}||${screen}` });
