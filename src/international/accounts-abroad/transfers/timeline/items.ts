import { DateUtil } from '@/core/date';
import { isForLater } from '@/journeys/movement/movement';
import type { Transfer } from '../operations';

const ICONS: Record<number, string> = { 2: 'bank', 3: 'kov-international' };

/** The texts and icon of a transfer's row. If the transfer has its own, these are kept. */
export const itemOf = (transfer: Transfer, rotulos: Record<string, string | undefined>) => ({
  icon: ICONS[transfer.codigoTipoTransferencia] ?? 'data-transfer',
  descricaoTransferencia: rotulos[transfer.descricaoTipoTransferencia],
  ...transfer,
});

/** What leaves the account, with the fee if the bank tells it. */
export const debited = ({ valorTotalTransferencia, valorDebito }: Transfer) => valorTotalTransferencia || valorDebito;

export const leavesLater = ({ dataTransferencia }: Pick<Transfer, 'dataTransferencia'>) =>
  isForLater({ day: DateUtil.format(dataTransferencia) });

/** Whether one of the amounts will be another one, because the transfer is made at the exchange rate of its day. */
export const isEstimate = (transfer: Pick<Transfer, 'dataTransferencia' | 'nomeMoedaDebito' | 'nomeMoedaCredito'>) =>
  transfer.nomeMoedaDebito !== transfer.nomeMoedaCredito && leavesLater(transfer);
