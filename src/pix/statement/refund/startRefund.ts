import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { givesCashBack } from '../../shared/operation';
import { OPERATION_TYPE, PAYMENT_ORIGIN, PersonType, SCREEN_NAMES, TRANSACTION_TYPE } from '../../shared/tables';
import { cashKindOf, refundable } from '../detail/detailView';
import type { TransactionDetail } from '../detail/operations';
import type { EntryName } from '../entries';
import type { RefundParams } from './refund';

const { REFUND_BUY, REFUND_PIX_CHANGE, REFUND_WITHDRAWAL } = OPERATION_TYPE;
type Part = 0 | typeof REFUND_BUY | typeof REFUND_PIX_CHANGE | typeof REFUND_WITHDRAWAL;

/** The parts of a payment that can still be refunded. */
export function refundsOffered(detail: TransactionDetail): Part[] {
  const { money, cash } = refundable(detail);
  const kind = cashKindOf(detail);
  if (!kind) return money ? [0] : [];
  if (kind === TRANSACTION_TYPE.WITHDRAWAL) return cash ? [REFUND_WITHDRAWAL] : [];
  return [...(money ? [REFUND_BUY] : []), ...(cash ? [REFUND_PIX_CHANGE] : [])];
}

function mountRefundParams(detail: TransactionDetail, transaction: EntryName, type: Part): RefundParams {
  const { valorPagamento, valorSaqueTroco } = detail;
  const isCash = type !== 0 && givesCashBack(type);
  const isPartKnown = type !== 0 && valorSaqueTroco !== undefined;
  const [amount, cash] = [valorPagamento, valorSaqueTroco ?? 0].map(Money.cents);
  return {
    nomeRecebedor: detail.textoComplementarPagador,
    nomeBancoRecebedor: detail.nomeBancoPagador,
    cpfCnpjRecebedor: detail.numeroCpfCnpjPagador,
    pjRecebedor: detail.codigoTipoPessoaPagador === PersonType.LEGAL_ENTITY,
    valorMaximoDevolucao: detail.valorMaximoDevolver,
    valorMaximoDevolverRetirada: detail.valorMaximoDevolverRetirada,
    paymentOrigin: PAYMENT_ORIGIN.REFUND,
    transaction,
    type,
    refundWithdrawalChange: isCash,
    valorPagamentoOriginal: valorPagamento,
    timestampPagamentoOriginal: detail.timestampPagamento,
    textoInformativoPagamentoOriginal: detail.textoDescricao,
    originalValue: isPartKnown ? Money.reais(isCash ? cash : Money.minus(amount, cash)) : null,
  };
}

const partsOfChange = [
  { label: 'Devolver valor da compra', iconName: 'box-refresh', value: REFUND_BUY },
  { label: 'Devolver valor do troco', iconName: 'banking-money-send-4', value: REFUND_PIX_CHANGE },
];

/** For purchases with change, the customer first has to choose the part. */
export async function startRefund(detail: TransactionDetail, transaction: EntryName, navigation: Navigation) {
  const offered = refundsOffered(detail);
  const options = partsOfChange.filter(({ value }) => offered.includes(value));
  const part = options.length > 0 ? await choose<Part>({ lead: 'RECEBER COM PIX', title: 'Devolução', options }) : offered[0];
  if (part === undefined) return;
  navigation.navigate(SCREEN_NAMES.PIX_REFUND, mountRefundParams(detail, transaction, part));
}
