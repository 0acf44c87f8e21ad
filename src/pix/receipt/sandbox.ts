/*
 * Writes the receipts that the sandbox bank returns, for the sender, the recipient and the credit
 * card. A request leads to a transfer, which is checked for its state and, where the request names
 * a day, for its date; then its lines are composed and issued. The older operations share this
 * path and only drop everything but the text.
 */
import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions } from '@/core/text';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { ANY, type Answer, accountName, answer, formatCents, paidWith, refuse } from '@/sandbox';
import { maskDocument } from '../shared/document';
import type { Person } from '../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { type Transfer, transferOf } from '../statement/transfers/sandbox';
import {
  fetchCardPaymentReceipt,
  fetchPaymentReceipt,
  fetchReceiverReceipt,
  getPixReceipt,
  getPixReceiptInSafeMode,
  getPixRequestReceipt,
  type ReceiptQuery,
} from './operations';

type Visit = Parameters<typeof transferOf>[0];

/**
 * Refuses with 404 until the money has moved and the payment is no longer pending.
 */
function paidOne(visit: Visit, id: string): Transfer {
  const transfer = transferOf(visit, id);
  if (!transfer.hasMoved || transfer.state === states.PENDENTE.code) throw refuse(404, 'O comprovante ainda não está pronto');
  return transfer;
}

const accountLines = ({ branch, isSavings, ...account }: Person) => [
  `Agência: ${branch}`,
  `${isSavings ? 'Poupança' : 'Conta'}: ${accountName(account)}`,
];
const reais = (cents: number) => `R$ ${formatCents(cents)}`;
const name = (text: string) => capitalizeWithExceptions(text);
/**
 * Date and time are separate lines in this order, because `linesOf` keeps only the first for a
 * scheduled payment.
 */
const when = (moment: Date) => [`Data: ${DateUtil.format(moment)}`, `Horário: ${DateUtil.format(moment, 'HH:mm:ss')}`];

/**
 * `amount` includes the cash. With 10,000 cents of which 3,000 are cash, the receipt shows a
 * purchase of R$ 70,00 and R$ 30,00 in cash. If all of it is cash, the purchase line is left out;
 * without cash, both are. A key that equals the payee's document is masked like the document, and
 * without a key the payee's account is shown instead.
 */
function linesOf(
  { endToEndId, payer, payee, key, amount, cash = 0, moment, description, state }: Transfer,
  title: string,
): string[] {
  return [
    'KOVARA',
    title,
    '------------------------------',
    `Valor: ${reais(amount)}`,
    ...(cash > 0 && cash < amount ? [`Compra: ${reais(amount - cash)}`] : []),
    ...(cash > 0 ? [`Em dinheiro: ${reais(cash)}`] : []),
    // Scheduled payments have a date but no time.
    ...when(moment).slice(0, state === states.AGENDADO.code ? 1 : 2),
    ...(description ? [`Mensagem: ${description}`] : []),
    '------------------------------',
    'Quem recebe',
    `Nome: ${name(payee.name)}`,
    `Documento: ${maskDocument(payee.document)}`,
    `Instituição: ${name(payee.bank)}`,
    ...(key ? [`Chave Pix: ${key === payee.document ? maskDocument(key) : key}`] : accountLines(payee)),
    '------------------------------',
    'Quem paga',
    `Nome: ${name(payer.name)}`,
    `Documento: ${maskDocument(payer.document)}`,
    ...accountLines(payer),
    '------------------------------',
    `Identificação: ${endToEndId}`,
  ];
}

export function receiptOfSender(visit: Visit, id: string) {
  const transfer = transferOf(visit, id);
  // Scheduled payments come first, as `paidOne` insists on money that has moved.
  if (transfer.state === states.AGENDADO.code) return issueReceipt(visit.bank, linesOf(transfer, 'COMPROVANTE DE PIX AGENDADO'));
  return issueReceipt(visit.bank, linesOf(paidOne(visit, id), `COMPROVANTE DE PIX ${transfer.refund ? 'DEVOLVIDO' : 'ENVIADO'}`));
}
/**
 * There is no receipt for a scheduled payment here, since the recipient has nothing to confirm
 * until the money moves.
 */
const ofReceiver = (visit: Visit, id: string) =>
  issueReceipt(visit.bank, linesOf(paidOne(visit, id), 'COMPROVANTE DE PIX RECEBIDO'));

/** Receipts are found by the date of the payment, so a wrong one is refused. */
function ofDay(visit: Visit & { body: ReceiptQuery }) {
  // The day is checked before anything is issued.
  checkDay(transferOf(visit, visit.body.identificadorBacen), visit.body.dataPagamento);
  return receiptOfSender(visit, visit.body.identificadorBacen);
}
/**
 * The transfer's moment is brought into the form of the request: 26 December 2026 must be asked
 * for as "26122026".
 */
function checkDay({ moment }: Transfer, day: string) {
  if (DateUtil.format(moment, 'DDMMYYYY') !== day) throw refuse(404, 'Não há comprovante deste Pix neste dia');
}

/**
 * These name the fields that a request has to carry; any value will do, as the handlers check the
 * values themselves.
 */
const byDay = { fields: { dataPagamento: ANY, identificadorBacen: ANY } };
const byId = { fields: { codigoIdentificadorTransacao: ANY } };

export const answers: Answer[] = [
  answer(fetchPaymentReceipt, ofDay, byDay),
  // The older operations return no token for files.
  answer(getPixReceipt, (visit) => ({ comprovante: ofDay(visit).comprovante }), byDay),
  answer(
    getPixReceiptInSafeMode,
    (visit) => ({ comprovante: receiptOfSender(visit, visit.body.codigoIdentificadorTransacao).comprovante }),
    byId,
  ),
  answer(fetchReceiverReceipt, (visit) => ofReceiver(visit, visit.body.codigoIdentificadorTransacao), byId),
  answer(
    getPixRequestReceipt,
    (visit) => ({ comprovante: ofReceiver(visit, visit.body.codigoIdentificadorTransacao).comprovante }),
    byId,
  ),
  answer(
    fetchCardPaymentReceipt,
    ({ body, bank, customer }) => {
      // The payment must have gone through before the card is looked at, and the day is compared
      // with the transfer, not with the purchase.
      const transfer = paidOne({ bank, customer }, body.codigoIdentificadorPagamentoInstantaneoCartao);
      checkDay(transfer, body.dataAutorizacao);
      const { amount, endToEndId } = transfer;
      // Each purchase is paired with its card, because the receipt needs both.
      const bought = customer.cards.flatMap((card) => card.purchases.map((purchase) => ({ card, purchase })));
      // The empty object lets the destructuring succeed when nothing is found, so the next line
      // can refuse with a proper answer.
      const { card, purchase } = bought.find(({ purchase }) => purchase.reference === endToEndId) ?? {};
      if (!card || !purchase) throw refuse(404, 'Este Pix não foi pago com cartão');
      // Two amounts are shown: what the payee got, and what the purchase adds to the card's bill.
      // Date and time are those of the purchase.
      const lines = [
        'KOVARA',
        'PIX NO CARTÃO DE CRÉDITO',
        '',
        `Valor: ${reais(amount)}`,
        `Total na fatura: ${reais(purchase.amount)}`,
        `Cartão: ${card.name}, final ${paidWith(card, purchase).ending}`,
        ...when(purchase.date),
      ];
      return { comprovante: issueReceipt(bank, lines).comprovante };
    },
    { fields: { codigoIdentificadorPagamentoInstantaneoCartao: ANY, dataAutorizacao: ANY } },
  ),
];
