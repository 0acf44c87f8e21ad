import type { Transfer } from '../operations';

const ICONS: Record<number, string> = { 2: 'bank', 3: 'kov-international' };

/** What the timeline shows of a transfer. One that brings its own icon or description keeps it. */
export const itemOf = (transfer: Transfer, rotulos: Record<string, string | undefined>) => ({
  icon: ICONS[transfer.codigoTipoTransferencia] ?? 'data-transfer',
  descricaoTransferencia: rotulos[transfer.descricaoTipoTransferencia],
  ...transfer,
});

/** Servers and routes write it as a truth value or as text, and the text "false" would count as true. */
export const isScheduled = ({ transferenciaAgendadaFutura }: Pick<Transfer, 'transferenciaAgendadaFutura'>) =>
  String(transferenciaAgendadaFutura) === 'true';
