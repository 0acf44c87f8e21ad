/*
 * Registers what happens in the card flow under one category, with the errors also shown to the
 * customer on request.
 */
import type { KovError } from '@/core/errors';
import { alertError } from '@/journeys/task/run';
import { registerPiwikEvent } from '../../../shared/events';

export const VipPixCardEvents = {
  CATEGORY: 'VIP_PIX_CARD',
  CLOSE_SCREEN: { IDENTIFIER: 'ON_CLOSE_SCREEN_VIP', ACTION: 'Fechou a tela no fluxo ' },
  VISUALIZED_SCREEN: { IDENTIFIER: 'ON_VISUALIZED SCREEN_VIP', ACTION: 'Visualizou a ' },
  ERROR: { IDENTIFIER: 'ON_ERROR_FLOW_VIP', ACTION: 'Aconteceu um erro no fluxo VIP' },
  SELECTED_CARD_VIP: { IDENTIFIER: 'ON_SELECTED_CARD_VIP', ACTION: '' },
  FINISH_VIP: { IDENTIFIER: 'ON_FINISH_VIP', ACTION: '' },
} as const;

/**
 * CATEGORY is excluded because it is a plain text, not an event with identifier and action.
 */
export const reportCard = (event: Exclude<keyof typeof VipPixCardEvents, 'CATEGORY'>, detail?: string) =>
  registerPiwikEvent(VipPixCardEvents.CATEGORY, VipPixCardEvents[event], detail);

/**
 * The event is registered even without an error, but an alert needs both the error and showAlert.
 */
export function reportVipPixCardError({ error, showAlert }: { error?: KovError | Error; showAlert?: boolean }): void {
  reportCard('ERROR', `. ${error?.message ?? ''}`);
  if (error && showAlert) alertError(error);
}
