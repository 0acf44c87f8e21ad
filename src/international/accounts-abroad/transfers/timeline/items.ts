import type { Transfer } from '../operations';

const ICONS: Record<number, string> = { 2: 'bank', 3: 'kov-international' };

/** The texts and icon of a transfer's row. If the transfer has its own, these are kept. */
export const itemOf = (transfer: Transfer, rotulos: Record<string, string | undefined>) => ({
  icon: ICONS[transfer.codigoTipoTransferencia] ?? 'data-transfer',
  descricaoTransferencia: rotulos[transfer.descricaoTipoTransferencia],
  ...transfer,
});

/** What leaves the account, with the fee if the bank tells it. */
export const debited = ({ valorTotalTransferencia, valorDebito }: Transfer) => valorTotalTransferencia ?? valorDebito;

/** The value can be a boolean or a text. The text "false" would wrongly count as true. */
export const isScheduled = ({ transferenciaAgendadaFutura }: Pick<Transfer, 'transferenciaAgendadaFutura'>) =>
  String(transferenciaAgendadaFutura) === 'true';
