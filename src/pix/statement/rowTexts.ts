import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { pixProfile } from '../shared/profile';
import { getPaymentStatusByInt } from '../shared/states';
import { DATES, PAYMENT_NATURE } from '../shared/tables';
import type { PixStatementEntry } from './operations';
import { getTransactionStatus, type StatusGroup } from './status';

const isCurrentYear = (timestamp = '') => timestamp.startsWith(String(KovUser.serverNow().getFullYear()));

const stateWords: Partial<Record<StatusGroup, string>> = {
  processing: 'Em processamento',
  cancelled: 'Cancelado',
  scheduled: 'Agendado',
  refused: 'Rejeitado',
};

/** Texts for an entry's row. */
export function getTransactionInfo(entry: PixStatementEntry, { knowsSignatures, hasClassicRows } = pixProfile().statement) {
  const { natureza, descricao, timestamp, valor, valorTarifa = 0 } = entry;
  const group = getTransactionStatus(entry.codigoEstadoPagamento);
  const isUnsigned = knowsSignatures && group === 'unsigned';
  const isDebit = natureza === PAYMENT_NATURE.DEBIT;
  const day = isCurrentYear(timestamp) ? 'DD/MM' : DATES.DATE;
  const isMuted = isUnsigned || group === 'cancelled' || group === 'refused';
  return {
    title: isUnsigned ? 'Pix - Pend. de assinatura' : descricao,
    amount: (isDebit && group !== 'cancelled' ? '− ' : '') + inReais(valor),
    tone: isMuted ? ('muted' as const) : isDebit ? ('debit' as const) : ('credit' as const),
    party: capitalizeWithExceptions(entry.complemento),
    date: DateUtil.format(timestamp, group === 'scheduled' || group === 'cancelled' ? day : `${day} • HH:mm`),
    state: isUnsigned ? '' : (hasClassicRows && group && stateWords[group]) || (entry.descricaoEstadoPagamento ?? ''),
    fee: hasClassicRows && valorTarifa > 0 ? `− ${inReais(valorTarifa)}` : undefined,
    canBeOpened: !isUnsigned,
  };
}

export function getAccessibilityLabel(entry: PixStatementEntry): string {
  const { descricao, complemento, timestamp, valor } = entry;
  const isDebit = entry.natureza === PAYMENT_NATURE.DEBIT;
  return [
    `Movimentação de ${isDebit ? 'pagamento' : 'recebimento'} chamada '${descricao}'`,
    complemento && `${isDebit ? 'paga para' : 'efetuada por'} ${complemento}`,
    timestamp && `em ${DateUtil.format(timestamp, DATES.DATE_TIME)}`,
    `no valor de ${inReais(valor)}`,
    isDebit && `com estado ${getPaymentStatusByInt(entry.codigoEstadoPagamento).description}`,
  ]
    .filter(Boolean)
    .join(' ');
}
