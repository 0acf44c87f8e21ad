/*
 * Sends the hub's usage events. Opened sheets and pastes are reported only in a pilot, while
 * chosen options and accepted suggestions are reported regardless of it.
 */
import { inPilot } from '@/core/features';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../shared/events';
import { pixProfile } from '../shared/profile';

const { MORE_OPTIONS, PASTE_KEY_FROM_MEMORY } = MATOMO_EVENTS_IDENTIFIER;

const allowMatomo = () => inPilot('PIX_MATOMO_COLAR_OPCOES');

export const reportOption = (name: 'SELECT' | 'MY_LIMITS' | 'PAX') =>
  registerPiwikEvent(MORE_OPTIONS.CATEGORY, MORE_OPTIONS[name]);

/** Reports that one of the home's sheets was opened. */
export function reportSheet() {
  // Profiles with isFirstForm don't report their sheets, even in the pilot.
  if (allowMatomo() && !pixProfile().hub.isFirstForm) reportOption('SELECT');
}

export function reportPaste() {
  // The profile decides under which category a paste is counted.
  const subject = MATOMO_EVENTS_IDENTIFIER[pixProfile().hub.pasteEvent];
  if (allowMatomo()) registerPiwikEvent(subject.CATEGORY, subject.SELECT);
}

export const reportPasteAccepted = () =>
  registerPiwikEvent(PASTE_KEY_FROM_MEMORY.CATEGORY, PASTE_KEY_FROM_MEMORY.ACCEPT_SUGGESTION);
