/*
 * Writes the text of a receipt for a payment or one of its refunds, and answers the request for
 * it. The answer looks up the payment, checks that the customer paid or received it, and picks the
 * refund if one is asked for. `receiptOf` then builds the lines, with the parties swapped for a
 * refund, and takes the wording for where the money came from or went to from the helpers above
 * it.
 */
import { DateUtil } from '@/core/date';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { maskDocument } from '@/pix/shared/sandbox';
import { type Account, ANY, answer, type Bank, hasAccount, paidWith, pointsFor, refuse, writeMoney } from '@/sandbox';
import type { PaymentType } from '../../shared/codes';
import { getPaymentReceipt } from '../../shared/operations';
import { findPayment, isPaidBy, type Payment, type Refund, refundAccountOf } from '../sandbox';

const fromOutside: Partial<Record<PaymentType, string>> = {
  OPB: 'Open Finance',
  BTF: 'Carteira Bitfy',
  EC3: 'Cartão de outro banco',
  CDC: 'Kov Financiamento',
};

const nameOf = ({ branch, number }: Account) => `Agência ${branch}, conta ${number}`;

/**
 * Gives an empty string if an outside source has neither a kind listed above nor a bank name.
 * `receiptOf` then writes 'Outra instituição'.
 */
function writeSource({ from, kind, amount, purchase }: Payment) {
  if ('account' in from) return nameOf(from.account);
  if ('pointsOf' in from) return `${pointsFor(amount).toLocaleString('pt-BR')} pontos Pontara`;
  if ('card' in from) return `Cartão final ${purchase && paidWith(from.card, purchase).ending} em ${from.instalments ?? 1}x`;
  return [fromOutside[kind], from.outside.account?.bank?.name].filter(Boolean).join(', ');
}

function refundedTo(payment: Payment) {
  const account = refundAccountOf(payment);
  return account && !account.bank ? nameOf(account) : writeSource(payment);
}

/** The payer's receipt shows what was charged to the card, the recipient's what was paid for the charge. */
export function receiptOf(bank: Bank, payment: Payment, refund?: Refund, isPayer = true) {
  const { charge, payer, discount, interest, fine, purchase } = payment;
  const { amount, date } = refund ?? payment;
  // Set only on the payer's receipt of a payment with a purchase. With a price of 18_000 and 903
  // cents of interest, the payer reads 18_903 and, as 'Valor sem juros', 18_000. Without interest
  // both are equal and that line is left out.
  const charged = isPayer && !refund ? purchase?.amount : undefined;
  const extras = {
    Desconto: discount,
    Juros: interest,
    Multa: fine,
    'Valor sem juros': charged === amount ? 0 : charged && amount,
  };
  const party = ({ name, document }: Payment['payer']) => [`Nome: ${name}`, `Documento: ${maskDocument(document)}`];
  return issueReceipt(bank, [
    'KOVARA',
    refund ? 'COMPROVANTE DE DEVOLUÇÃO' : 'COMPROVANTE DE PAGAMENTO',
    '',
    `Valor: ${writeMoney(charged ?? amount)}`,
    ...Object.entries(refund ? {} : extras).flatMap(([label, cents]) => (cents ? `${label}: ${writeMoney(cents)}` : [])),
    `Data: ${DateUtil.format(date)}`,
    `Cobrança: ${charge.name}`,
    refund
      ? `Devolvido para: ${refundedTo(payment) || 'Outra instituição'}`
      : `Pago com: ${writeSource(payment) || 'Outra instituição'}`,
    `Identificação: ${payment.reference}`,
    '',
    'Quem recebeu',
    ...party(refund ? payer : charge.receiver),
    '',
    refund ? 'Quem devolveu' : 'Quem pagou',
    ...party(refund ? charge.receiver : payer),
  ]);
}

export const answers = [
  answer(
    getPaymentReceipt,
    ({ body: { numeroPagamento, numeroDevolucao }, bank, customer }) => {
      const payment = findPayment(bank, numeroPagamento);
      const refund = payment.refunds.find(({ number }) => number === numeroDevolucao);
      const isPayer = isPaidBy(bank, payment, customer);
      const isOwn = isPayer || hasAccount(customer, payment.charge.receiver.account);
      // A refund number that this payment doesn't have is refused, instead of falling back to the
      // receipt of the payment itself.
      if (!isOwn || (numeroDevolucao && !refund)) throw refuse(404, 'Comprovante não localizado');
      return receiptOf(bank, payment, refund, isPayer);
    },
    { fields: { numeroPagamento: ANY } },
  ),
];
