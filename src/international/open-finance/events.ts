/*
 * Tracks clicks in the transfer flow; FORWARD, for example, is sent as `TRANSFERENCIA||AVANCAR`.
 */
import { track } from '@/core/analytics';

const names = { FORWARD: 'AVANCAR', TERMS_SUMMARY: 'RESUMO||TERMOS', FORWARD_SUMMARY: 'RESUMO||AVANCAR' };

export const onSendPiwikEvent = (event: keyof typeof names) =>
  track({ category: 'OPEN_FINANCE', action: 'CLICK', name: `TRANSFERENCIA||${names[event]}` });
