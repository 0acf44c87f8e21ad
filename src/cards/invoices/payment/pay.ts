/*
 * Carries out the payment of an invoice from the account. Before sending, payInvoice reads the
 * invoice again and notes how much is already covered; if the answer is lost or proves nothing, it
 * compares that with a fresh reading. Both payment requests are reduced to the same small result,
 * which the result screen reads.
 */
import { KovError } from '@/core/errors';
import { Money, writeMoney } from '@/core/text';
import type { Done } from '@/journeys/order/ending';
import { sign } from '@/journeys/order/sign';
import { refuseSecret } from '@/journeys/secret/secret';
import { alertError } from '@/journeys/task/run';
import { findCard, loadCards, numberOf } from '../../store';
import { isClosed, keyOfBill } from '../model';
import { loadSummary } from '../model/queries';
import { covered, type Debit, type Debited, invoicePaymentOf, isAboveTotal, openTotals } from './draft';
import { requestAccountDebitPayment, requestBillPaymentDebitAccount } from './operations';

/**
 * Throws instead of returning nothing, so callers must handle the failure, as run does for the
 * instalments.
 */
export async function cardOf(cardAccountNumber: number) {
  const card = findCard((await loadCards()).cards, { cardAccountNumber });
  if (!card) throw new KovError('Não encontramos o cartão desta fatura.');
  return card;
}

/** After an answer that proves nothing, the result is empty, so that the order checks the invoice instead. */
function send({ bill, amount, day, isNewer }: Debit, senhaConta: string, numeroCartao: string): Promise<Debited> {
  if (!isNewer) {
    // The older request wants a decimal comma: 123456 cents become "1234.56" and then "1234,56".
    const valor = Money.decimal(amount).replace('.', ',');
    return requestBillPaymentDebitAccount({ ...keyOfBill(bill), valor, dataPagamento: day, senhaConta }).then((answer) => {
      const tipoPagamento = answer?.centralCartoesV2?.indicadorEfetivacaoTransacao;
      // A missing or blank indicator gives an empty result, but a refusal such as "N" is kept,
      // because it is an answer.
      return (tipoPagamento ?? '') === '' ? {} : { tipoPagamento };
    });
  }
  return requestAccountDebitPayment({
    numeroCartao,
    contaCartao: bill.numeroContaCartao,
    dataAgendamentoPagamento: day.replaceAll('/', '-'),
    valor: Money.reais(amount),
    senhaConta,
    numeroSequencialFaturamento: isClosed(bill) ? undefined : bill.numeroSequencialFaturaContaCartao,
  }).then((receipt) => {
    // A receipt text without an indicator counts as a yes. With neither, the result is empty.
    const { text, indicadorEfetivacaoTransacao: tipoPagamento = text && 'S' } = receipt;
    return tipoPagamento ? { tipoPagamento, receipt } : {};
  });
}

/**
 * Pays the invoice from the account, never twice. The bank gives payments no id, so after a lost answer the invoice shows whether
 * exactly this amount was paid.
 */
export async function payInvoice(debit: Debit, typed: string): Promise<Done<Debited> | undefined> {
  const { bill, amount, isNewer } = debit;
  return sign<Debited, { before: number; numeroCartao: string }>({
    title: invoicePaymentOf(debit),
    typed,
    async prepare() {
      const summary = await loadSummary(bill);
      // Stops only if both hold: something was paid or scheduled since the draft was made, and the
      // amount now exceeds the rest. If 300 of 500 reais were paid meanwhile, a payment of 500 is
      // stopped but one of 200 goes on. Paying more on purpose stays possible.
      if (covered(summary) > covered(debit.summary) && isAboveTotal(amount, summary)) {
        const left = writeMoney(openTotals(summary).totalBalance);
        throw new KovError(`Esta fatura recebeu outro pagamento. Falta pagar ${left} desta fatura.`);
      }
      return { before: covered(summary), numeroCartao: isNewer ? numberOf(await cardOf(bill.numeroContaCartao)) : '' };
    },
    send: (password, { numeroCartao }) => send(debit, password, numeroCartao),
    // Scheduled amounts count too, so a payment for a later day is also found. With 200 reais
    // covered before and 300 sent, only exactly 500 is a yes.
    lookUp: async ({ before }) => (covered(await loadSummary(bill)) === before + amount ? { tipoPagamento: 'S' } : undefined),
    // A message about the password that refuseSecret handles isn't shown a second time as an
    // alert.
    tell: (refusal) => (isNewer && refuseSecret(typed, refusal.message)) || alertError(refusal),
  });
}
