/*
 * Reports what happens in the finance widget to the shell's log and to analytics with the same
 * category, action and name. Events of a card take the same path, with the card's title worked
 * into the action.
 */
import { track } from '@/core/analytics';
import { KovLoggingUtil } from '@/core/shell';
import { upperFirst } from '@/core/text';
import { PFM_NAME } from '../shared/tracking';

export function traceUserEvent(what: string, name = '-'): void {
  const action = `Widget Home - ${what}`;
  KovLoggingUtil.logEntry('finance', ['MATOMO -', PFM_NAME, action, name].join(' '));
  track({ category: PFM_NAME, action, name });
}

/**
 * The title "Planejamento" with the event "Erro" is reported as "Widget Home - Card Planejamento -
 * Erro", and the name stays "-".
 */
export const traceCardEvent = ({ title }: { title: string }, event: string) =>
  traceUserEvent(`Card ${upperFirst(title)} - ${event}`);
