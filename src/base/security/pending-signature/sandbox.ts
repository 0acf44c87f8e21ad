/*
 * Plays the bank's side of pending signatures in the sandbox: it describes, confirms and deletes
 * orders, checks the term and writes receipts. The handlers in answers work on the customer's
 * lists of unsigned and ended orders. Requests about an open order go through find, which explains
 * what has happened if the order is no longer waiting, while receipts are made from ended orders
 * alone.
 */
import { type PendingIssue, requestCancelPendencie } from '@/journeys/pendencies/operations';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import {
  accountName,
  answer,
  type Customer,
  callOffOrder,
  dayText,
  describeOrder,
  type EndedOrder,
  endedOrdersOf,
  needsAnother,
  type Refusal,
  refuse,
  reviewOrder,
  sentence,
  type Unsigned,
  type User,
  whenOf,
  writeMoney,
} from '@/sandbox';
import { confirmPendencie, describePendencie, requestCheckTerms, requestPendencyReceipt } from './operations';

/** The order may end while somebody still reads it. */
export function refuseEnded(customer: Customer, number: number): Refusal {
  const ended = endedOrdersOf(customer).find((each) => each.number === number);
  if (!ended) return refuse(404, 'Esta pendência não existe mais');
  // The default needs endedBy: if nobody ended the order and no reason is given, the reason stays
  // undefined and the refusal carries no advice. For an ended order, isSigned means that it was
  // confirmed rather than deleted.
  const { isSigned, endedBy, reason = endedBy && `Quem ${isSigned ? 'assinou' : 'excluiu'} foi ${endedBy.name}` } = ended;
  const state = isSigned ? 'já foi confirmada' : 'foi excluída';
  return refuse(404, `Esta pendência ${state}`, { providencia: reason && sentence(reason) });
}

function find(customer: Customer, { numeroSequencialOperacaoPendente: number }: PendingIssue): Unsigned {
  const found = customer.unsigned.find((each) => each.number === number);
  // Callers always get an order or an exception, so they needn't check for undefined.
  if (!found) throw refuseEnded(customer, number);
  return found;
}

/** Whoever signs several payments at once reads each of them. */
function payments({ parts = [], since }: Unsigned, now: Date): string[] {
  // A single part would only repeat the description of the order itself.
  if (parts.length < 2) return [];
  const isAlike = parts.every(({ title }) => title === parts[0].title);
  // Parts have no date of their own, so they take the order's. If all share a title, it is cut
  // from each line together with the comma and space: for "Pix" that is 5 characters.
  return parts.map((part) => describeOrder({ ...part, since }, now).slice(isAlike ? part.title.length + ', '.length : 0));
}

function list(order: Unsigned, now: Date): string | undefined {
  const lines = [...payments(order, now), ...(order.conditions ?? [])];
  // The empty strings become line breaks around the bullets: two lines a and b give "\n• a\n•
  // b\n\n". With no lines the result is undefined, which describe filters out.
  return lines.length > 0 ? ['', ...lines.map((line) => `• ${line}`), '', ''].join('\n') : undefined;
}

/** Whoever would only be refused reads that before signing. */
const hindrance = ({ message, reason }: Refusal) =>
  ['Agora não é possível confirmar', message, reason.providencia ?? []].flat().map(sentence).join(' ');

/**
 * Sentences that don't apply are false or undefined and drop out before the rest is joined with
 * spaces. Joining also puts spaces next to the line breaks of the list, and the replacement
 * removes them so that each bullet starts its line.
 */
function describe(customer: Customer, user: User, order: Unsigned, now: Date, refusal?: Refusal): string {
  const { signedBy, until } = order;
  return [
    describeOrder(order, now),
    list(order, now),
    signedBy === user && 'Você já assinou. Falta a assinatura de outra pessoa da empresa.',
    signedBy && signedBy !== user && `${signedBy.name} já assinou.`,
    needsAnother(customer, order) && 'Depois de você, outra pessoa da empresa também precisa assinar.',
    refusal && hindrance(refusal),
    until && `Sem todas as assinaturas até ${dayText(until)}, esta pendência é excluída.`,
  ]
    .filter(Boolean)
    .join(' ')
    .replace(/ ?\n ?/g, '\n')
    .trim();
}

/** Whoever hasn't given the order has no other receipt. */
function receiptLines({ mainHolder }: Customer, order: EndedOrder): string[] {
  const { title, amount, receiver, endedOn, signedBy, endedBy, orderedIn: account, conditions = [] } = order;
  // The label on the receipt makes "em" superfluous before a date in digits, so "em 12/05" becomes
  // "12/05". Other wordings stay as they are.
  const when = whenOf(order, endedOn).replace(/^em (?=\d+\/)/, '');
  // An order that needed one signature may have no signedBy; flatMap then leaves that place out
  // instead of printing an empty name.
  const signers = [signedBy, endedBy].flatMap((user) => user?.name ?? []);
  return [
    'KOVARA',
    'COMPROVANTE DE OPERAÇÃO CONFIRMADA',
    ...(amount > 0 ? [`Valor: ${writeMoney(amount)}`] : []),
    `Operação: ${title}`,
    `Para: ${receiver}`,
    `Confirmada em: ${dayText(endedOn)}`,
    ...(when ? [`${order.lent ? 'Parcelas' : 'Quando'}: ${when}`] : []),
    ...conditions,
    ...payments(order, endedOn),
    '---',
    `Cliente: ${mainHolder.name}`,
    ...(account ? [`Agência: ${account.branch}`, `Conta: ${accountName(account)}`] : []),
    `Assinada por: ${signers.join(' e ')}`,
  ];
}

export const answers = [
  answer(requestPendencyReceipt, ({ bank, body, customer }) => {
    // Deleted orders are in the same list, so the number alone isn't enough to grant a receipt.
    const signed = endedOrdersOf(customer).find(
      ({ number, isSigned }) => isSigned && number === body.numeroSequencialOperacaoPendente,
    );
    if (!signed) throw refuse(404, 'Não há comprovante desta operação');
    return issueReceipt(bank, receiptLines(customer, signed));
  }),
  answer(describePendencie, ({ bank, body, customer, user }) => {
    const order = find(customer, body);
    // The refusal becomes part of the description instead of being thrown, so the customer can
    // still read about the operation and learns what stands in the way.
    const refusal = reviewOrder(bank, customer, order);
    return { textoDetalhe: describe(customer, user, order, bank.clock.now(), refusal) };
  }),
  answer(confirmPendencie, async ({ bank, body, customer, user }) => {
    const order = find(customer, body);
    // This comes after find, so an ended order is reported as ended even if the term is missing,
    // and before signOrder, so that a refused signature changes nothing.
    if (customer.lacksSigningTerm)
      throw refuse(422, 'Falta seu termo de autorização', { providencia: 'Assine o termo na sua agência.' });
    await bank.signOrder(customer, order, user);
  }),
  answer(requestCheckTerms, ({ customer: { lacksSigningTerm } }) => ({
    indicadorAutorizacaoClienteLocalizado: lacksSigningTerm ? 'N' : 'S',
  })),
  answer(requestCancelPendencie, ({ bank, body, customer }) => callOffOrder(bank.clock, customer, find(customer, body))),
];
