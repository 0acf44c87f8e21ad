/*
 * Shared action that leads to the contact screen, for example from `NO_WAY_TO_PAY`.
 */
import type { Action } from '@/journeys/pages/ActionButton';

export const talkToInsurer: Action = { label: 'Falar com a seguradora', opens: 'ContactUs' };
