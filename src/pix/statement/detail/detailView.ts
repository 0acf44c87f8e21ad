/*
 * Turns a loaded payment into the texts of its details: title, facts, comment and status notice.
 * `cashKindOf` and `tellsAll` are the two decisions that the other functions share: the first
 * tells change and withdrawals from ordinary payments, the second whether the fuller texts apply.
 * Both depend on profile and pilots, so the same payment can read differently for different
 * customers. The functions keep no state and can be called in any order. Amounts arrive in reais
 * and are converted to cents before any arithmetic.
 */
import { DateUtil } from '@/core/date';
import { inPilot } from '@/core/features';
import { isYes, Money, writeMoney } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/Details';
import { changeFacts } from '../../payment/facts';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { getPaymentStatusByInt, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { ACCOUNTS, DATES, TRANSACTION_TYPE } from '../../shared/tables';
import { getTransactionStatus, hasBeenPaid } from '../status';
import type { Transaction } from './consultTransaction';
import type { TransactionDetail } from './operations';

// Texts for the details of sent and received payments.

export const dayOf = (
  { timestampPagamento: moment }: Pick<TransactionDetail, 'timestampPagamento'>,
  pattern: string = DATES.DATE,
) => DateUtil.format(moment, pattern);

/** What the recipient can still refund: the payment itself, and the cash that was handed out. */
export const refundable = (detail: TransactionDetail) => ({
  money: isYes(detail.indicadorDevolver) && detail.valorMaximoDevolver > 0,
  cash: isYes(detail.indicadorDevolucaoRetirada) && detail.valorMaximoDevolverRetirada > 0,
});

/** Undefined if there was no cash, or if this bundle doesn't show it. */
export function cashKindOf(detail: TransactionDetail) {
  // This check comes first, so outside the pilot a cash payment is treated as an ordinary one
  // throughout the details.
  if (!passesPilot(pixProfile().cashPilot)) return undefined;
  const { CHANGE, WITHDRAWAL } = TRANSACTION_TYPE;
  // Other codes, such as the one for a plain payment, give undefined here.
  const purpose = [CHANGE, WITHDRAWAL].find((kind) => kind === detail.codigoTipoFinalidadeTransacao);
  const { money, cash } = refundable(detail);
  // Whatever code the bank has for the purpose: only cash can be refunded separately, and only a purchase has more than that.
  if (purpose || !cash) return purpose;
  // With 20 reais of cash and 80 of the purchase still refundable, it is change; with only the
  // cash, a withdrawal.
  return money ? CHANGE : WITHDRAWAL;
}

/** Whether to show information about charge and schedule too. */
export function tellsAll({ direction }: Pick<Transaction, 'direction'>): boolean {
  // Plain details overrule both pilots.
  const { hasPlainDetails, sentDetailsPilot } = pixProfile().statement;
  if (hasPlainDetails) return false;
  return direction === 'payment' ? passesPilot(sentDetailsPilot) : inPilot('PIX_DETALHES_TRANSACOES');
}

/** Without `detail`, it is the title while loading. */
export function getHeaderTitle(direction: Transaction['direction'], detail?: TransactionDetail): string {
  // Cash comes before everything else, so the refund and state titles below are reached only by
  // payments without it.
  const cash = detail && cashKindOf(detail);
  if (cash) return cash === TRANSACTION_TYPE.CHANGE ? 'Pix Troco' : 'Pix Saque';
  // False while loading, so a refund's title may change once its details arrive.
  const isRefund = Boolean(detail?.codigoIdentificadorPagamentoPai);
  if (direction === 'receivement') return isRefund ? 'Devolução recebida' : 'Pix recebido';
  if (isRefund) return 'Pix devolvido';
  const state = detail?.codigoEstadoPagamento;
  // An unknown state counts as paid here, which gives "Pix pago" while loading.
  if (!tellsAll({ direction })) return state === undefined || hasBeenPaid(state) ? 'Pix pago' : 'Pix pagamento';
  if (state === states.AGENDADO.code) return 'Pix Agendado';
  const isUnsigned = state === states.PENDENTE_ASSINATURA.code && pixProfile().statement.knowsSignatures;
  return isUnsigned ? 'Pix pendente de assinatura' : 'Pix pagamento';
}

/** Only savings accounts have a variation. */
function accountOf({ codigoTipoContaPagador: kind, numeroPoupancaPagador: variation }: TransactionDetail) {
  // A variation is ignored if the account is a current account.
  if (kind !== ACCOUNTS.CONTA_CORRENTE && variation) return `conta poupança var. ${variation}`;
  // Kinds other than savings are described as a current account, unless the line above has already
  // returned.
  return kind === ACCOUNTS.POUPANCA ? 'conta poupança' : 'conta corrente';
}

/** For example "Transferido da" with "conta corrente". The verb depends on whether the money has already been sent. */
function defineSubtitle(detail: TransactionDetail): Detail {
  // `PENDENTE` also takes the past tense, although it is compared separately from the paid states.
  const { codigoEstadoPagamento: state } = detail;
  const isPayment = isYes(detail.indicadorPagamentoCobrancaEmitido) || cashKindOf(detail);
  const [done, toDo] = isPayment ? ['Pago com a', 'Pagar com'] : ['Transferido da', 'Transferir da'];
  return {
    label: hasBeenPaid(state) || state === states.PENDENTE.code ? done : toDo,
    value: accountOf(detail),
  };
}

/**
 * For example, 100 reais received with a fee of 1 and 30 paid back: 10000 − 100 − 3000 = 6900
 * cents, so "Saldo final" is 69 reais. For a sent payment, the refund has no minus sign, because
 * the money came back, and there is no final balance.
 */
function amountFacts({ direction, detail, refunds }: Transaction): Detail[] {
  const isSent = direction === 'payment';
  const [amount, cash] = [detail.valorPagamento, detail.valorSaqueTroco ?? 0].map(Money.cents);
  // Each side sees only its own fee. A missing fee counts as 0, and 0 is passed to `fact` as
  // undefined, not as an amount.
  const fee = Money.cents((isSent ? detail.valorTarifaPagador : detail.valorTarifaRecebedor) ?? 0);
  // Refunds that haven't been paid don't reduce the balance. A list that couldn't be loaded counts
  // as empty here, but the final balance also requires `refunds` itself, so that it isn't stated
  // without knowing them.
  const paidBack = (refunds ?? []).filter(({ codigoEstadoPagamento }) => hasBeenPaid(codigoEstadoPagamento));
  const refunded = Money.sum(paidBack.map(({ valorPagamento }) => Money.cents(valorPagamento)));
  const cashKind = cashKindOf(detail);
  // With change, the amount covers purchase and cash, so it is called a total.
  const total = cashKind === TRANSACTION_TYPE.CHANGE ? 'Valor total' : 'Valor';
  return [
    { label: total, value: (isSent && cashKind ? '− ' : '') + writeMoney(amount) },
    ...(cashKind ? changeFacts({ amount, withdrawal: cash }) : []),
    ...fact('Tarifa', fee ? `− ${writeMoney(fee)}` : undefined),
    ...fact('Devolvido', refunded ? (isSent ? '' : '− ') + writeMoney(refunded) : undefined),
    ...fact(
      'Saldo final',
      !isSent && refunds && (fee || refunded) ? writeMoney(Money.minus(Money.minus(amount, fee), refunded)) : undefined,
    ),
  ];
}

function dateFacts(transaction: Transaction): Detail[] {
  const { direction, detail } = transaction;
  const state = detail.codigoEstadoPagamento;
  // A payment that the customer cancelled is treated like a scheduled one: it keeps the planned
  // date and gets no time.
  const isScheduled = state === states.AGENDADO.code || state === states.CANCELADO_USUARIO.code;
  const ofPayment = isScheduled && tellsAll(transaction) ? 'Agendado para' : 'Data do pagamento';
  // Scheduled payments have a date but no time.
  const hasHour = !isScheduled && !pixProfile().statement.hasPlainDetails;
  return [
    ...fact(direction === 'payment' ? ofPayment : 'Data do recebimento', dayOf(detail)),
    ...fact('Horário', hasHour ? dayOf(detail, 'HH:mm') : undefined),
  ];
}

/** Undefined if the comment only repeats the charge's message. */
export function commentOf(transaction: Transaction): string | undefined {
  const { textoDescricao, textoSolicitacaoPagadorCobranca } = transaction.detail;
  const comment = textoDescricao?.trim() || undefined;
  // Must come before the last line, where `tellsAll` is false for plain details and would drop the
  // comment.
  if (pixProfile().statement.hasPlainDetails) return comment;
  // Case and outer spaces don't count: " Aluguel " repeats "aluguel". If both texts are missing
  // they also compare as equal, which still gives undefined.
  const isRepetition = comment?.toLowerCase() === textoSolicitacaoPagadorCobranca?.trim().toLowerCase();
  return tellsAll(transaction) && !isRepetition ? comment : undefined;
}

/**
 * The order here is the order on the page. The account line needs a known account type, so it is
 * left out if the bank sends none. Sent payments have their comment elsewhere on the page, so only
 * received ones list it here.
 */
export function factsOf(transaction: Transaction): Detail[] {
  const { direction, detail } = transaction;
  const state = detail.codigoEstadoPagamento;
  return [
    ...amountFacts(transaction),
    ...(direction === 'payment' && detail.codigoTipoContaPagador !== undefined ? [defineSubtitle(detail)] : []),
    ...dateFacts(transaction),
    ...fact('Situação', getTransactionStatus(state) === 'contested' ? getPaymentStatusByInt(state).description : undefined),
    ...fact('Nome da cobrança', tellsAll(transaction) ? detail.textoDescricaoSolicitacao : undefined),
    ...fact('Comentário', direction === 'receivement' ? commentOf(transaction) : undefined),
  ];
}

/**
 * Spread directly into `PixDetailStatusBanner`, so its members must match that component's props.
 */
interface Status {
  title: string;
  subtitle?: string;
  type: 'processing' | 'custom';
}

/** The notice above a payment that wasn't simply paid. The older screens have shorter texts. */
export function statusBannerOf(state: number, isCell: boolean): Status | undefined {
  // Checked before the general groups, because this state has its own explanation whatever group
  // it belongs to.
  if (state === states.CANCELADO_SEGURANCA.code) {
    return { title: 'Pix cancelado', subtitle: 'Ele não passou na análise de segurança. Nada saiu da conta.', type: 'custom' };
  }
  // Groups without a case, such as "contested", fall through and give no notice.
  switch (getTransactionStatus(state)) {
    case 'processing':
      return {
        title: 'O Pix enviado está em processamento.',
        subtitle:
          'Este pagamento está pendente e pode levar alguns minutos. Mas não se preocupe, a gente te avisa assim que finalizar.',
        type: 'processing',
      };
    case 'unsigned':
      return { title: 'Falta uma assinatura.', subtitle: 'O Pix só sai depois que a outra pessoa assinar.', type: 'processing' };
    case 'cancelled':
      return { title: isCell ? 'Pix cancelado' : 'Pagamento cancelado pelo cliente.', type: 'custom' };
    case 'refused':
      return { title: 'O Pix não foi realizado.', subtitle: 'Nada saiu da conta.', type: 'custom' };
  }
}
