/*
 * Answers the card operations of the accounts abroad from the sandbox's own data. Cards, balances
 * and invoices come from the customer, while two records per customer hold the cards sent and the
 * request in progress. A request passes through `include`, which checks it, takes any fee and
 * notes the card as sent. The card itself is only issued when the sandbox's clock reaches the day
 * of arrival, and it stays pending until it is activated.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { onlyDigits } from '@/core/text';
import { type Card, type Customer, drawPdf, foreign, invoicesOf, issueCard, REVOLVING_RATE, refuse, usedOf } from '@/sandbox';
import { formatDay } from '../frame/dates';
import { formatAmount } from '../frame/money';
import { accountOf, answerAbroad, fileOf, say, type VisitAbroad } from '../frame/sandbox';
import { completeRotulos } from '../labels/own';
import {
  type CardAccount,
  type CardRequest,
  type CardTransaction,
  getActivateCard,
  getCardAccounts,
  getIncluirSolicitacao,
  getIncluirSolicitacaoDependente,
  getListaSituacaoEmprego,
  getListaSituacaoHabitacional,
  getResumoFaturaCartao,
  getSaldo,
  getSetCardStatus,
  getTransactionHistory,
  getTransactionHistoryPdf,
  type Item,
  obterDadosClienteFlexcubeCPF,
  obterDadosClienteFlexcubeSSN,
  obterEncargosFatura,
  obterSolicitacaoCartao,
} from './operations';

const DAY = 'YYYY-MM-DD';
const CURRENCY = 'USD';

/**
 * The order of the cases matters: a card that still awaits its release is reported as "PENDENTE"
 * even if it is also blocked.
 */
const describe = (card: Card): CardAccount => ({
  referenceId: card.id,
  nomeProduto: card.name,
  nomeTitular: card.holder.name,
  ultimosDigitos: card.ending,
  situacao: card.awaitsRelease ? 'PENDENTE' : card.isBlocked ? 'BLOQUEADO' : 'ATIVO',
  moeda: CURRENCY,
});

function findCard(customer: Customer, { referenceId }: { referenceId: string }): Card {
  const card = customer.cards.find(({ id }) => id === referenceId);
  if (!card) throw refuse(404, say(customer, 'Cartão não encontrado', 'Card not found'));
  return card;
}

/**
 * Days written as YYYY-MM-DD sort like the dates themselves, so comparing strings is enough. Both
 * ends count: a purchase on "2026-05-31" belongs to a period that ends on that day. The result has
 * the reverse order of the card's purchases, whose own array isn't changed, because `map` and
 * `filter` make new ones.
 */
function transactionsIn(card: Card, first: string, last: string): CardTransaction[] {
  const all = card.purchases.map(({ id, date, description, amount }) => ({
    id: String(id),
    data: DateUtil.format(date, DAY),
    descricao: description,
    valor: foreign(amount),
  }));
  return all.filter(({ data }) => data >= first && data <= last).reverse();
}

const translated = (customer: Customer, items: [chave: string, portuguese: string, english: string][]): Item[] =>
  items.map(([chave, ...texts]) => ({ chave, valor: say(customer, ...texts) }));

/** The cards that the bank has sent by mail, or will send on the day after the request. */
export const sentCardsOf = ({ records }: Customer) =>
  records('sent cards abroad', (): { number: string; holder: string; sent: Date; arrives: Date; card?: Card }[] => []);

/** The request that the bank is processing. */
const requestOf = ({ records }: Customer) => records('card request abroad', () => ({ protocolo: '' }));

/** The bank abroad knows its own customers, and also those of the bank in Brazil, by their CPF. */
const PEOPLE_BY_SSN: Record<string, string> = { '900123456': 'Daniel Prado Costa' };

/** In cents, as customers read it before they choose this delivery. */
const URGENT = { code: 2, fee: 5000 };
const LIMIT = 200_000;

/**
 * Each person can ask for one further card, and for another one after losing that. Customers learn it at the first step, and not after
 * the last one.
 */
function checkFurtherCard(customer: Customer, name: string): void {
  // People are told apart by name, so callers must pass the name that `include` records as the
  // holder. Only the latest card sent to them counts.
  const last = sentCardsOf(customer).findLast(({ holder }) => holder === name);
  // Cards that the customer had from the start aren't in this record, so the first request passes.
  // So does one made after the last card was blocked.
  if (!last || last.card?.isBlocked) return;
  // An entry has no `card` until the day of arrival, so a missing one means that it is still under
  // way.
  if (!last.card) throw refuse(422, say(customer, 'Este cartão já está a caminho', 'This card is already on its way'));
  const [received, hasReceived] =
    name === customer.mainHolder.name
      ? ['Você já recebeu um novo cartão', 'You have already received a new card']
      : [`${name} já recebeu um novo cartão`, `${name} has already received a new card`];
  throw refuse(
    422,
    say(
      customer,
      `${received}. Se ele foi perdido, bloqueie-o antes de pedir outro.`,
      `${hasReceived}. If it was lost, block it before you ask for another one.`,
    ),
  );
}

/** The card arrives within the days that the customer was told, and then has to be activated. */
function include({ customer, body, bank }: VisitAbroad<CardRequest>, onArrival?: () => void) {
  const { codigoModalidadeEntrega: delivery, idDependente: id = '' } = body;
  // Nothing has been changed up to this point, so a request without a delivery leaves no trace.
  if (!delivery) throw refuse(422, say(customer, 'Escolha a entrega', 'Choose the delivery'));
  const isUrgent = delivery === URGENT.code;
  const account = accountOf(customer, body);
  const [holder] = customer.users;
  // The search by SSN hands out the SSN itself as the id, and the search by CPF hands out the
  // party's `mci`, so both sources are tried. If neither knows the id, the card is for the
  // customer's first user.
  const name = PEOPLE_BY_SSN[id] ?? bank.findParty(id)?.name ?? holder.name;
  const now = bank.clock.now();
  // This has to come before the fee is taken, or a refused request would still cost money.
  checkFurtherCard(customer, name);
  // The bank abroad writes all entries of the statement in English.
  if (isUrgent)
    bank.move({ from: account, amount: URGENT.fee, currency: account.currency, description: 'Express card delivery' });
  // Counted from the request: 3 days if urgent, otherwise 10.
  const arrives = shift(now, isUrgent ? 3 : 10, 'd');
  // Joins the day and a running number of the customer's sent cards. The first one, on 15 May
  // 2026, is "CRD202605150001". The number must be made before the new entry is added, since it
  // counts one beyond the entries so far.
  const number = `CRD${DateUtil.format(now, 'YYYYMMDD')}${String(sentCardsOf(customer).length + 1).padStart(4, '0')}`;
  // The record and the callback below share this object. That is how `checkFurtherCard` later sees
  // the card, and whether it has been blocked.
  const sent: ReturnType<typeof sentCardsOf>[number] = { number, holder: name, sent: shift(now, 1, 'd'), arrives };
  sentCardsOf(customer).push(sent);
  bank.clock.at(arrives, () => {
    // Customers can only activate a card whose digits they know. Those of the new ones follow those of Helena's second card.
    const ending = String(7715 + customer.cards.length);
    // The card can't be used as "ATIVO" straight away: it is "PENDENTE" until `getActivateCard`
    // gets these last digits.
    const further = { name: 'Kovara Travel', limit: LIMIT, ending, awaitsRelease: true };
    sent.card = issueCard({ owner: customer, holder: { ...holder, name }, ...further });
    onArrival?.();
  });
  return { protocolo: number };
}

export const answers = [
  answerAbroad(getCardAccounts, ({ customer }) => customer.cards.map(describe)),
  answerAbroad(getSaldo, ({ customer }) =>
    customer.cards.map((card) => ({
      referenceId: card.id,
      valorLimite: foreign(card.limit),
      valorDisponivel: foreign(card.available),
      valorUtilizado: foreign(usedOf(card)),
    })),
  ),
  answerAbroad(getResumoFaturaCartao, ({ customer, bank }) =>
    customer.cards.flatMap((card) =>
      invoicesOf(card, bank.clock.now()).map(({ closes, due, total, minimum, paid }) => ({
        referenceId: card.id,
        // The month of its purchases, which the screen lists below it.
        mesAno: DateUtil.subtract(closes, 1, 'M', 'YYYY-MM'),
        dataVencimento: DateUtil.format(due, DAY),
        valorTotal: foreign(total),
        valorMinimo: foreign(minimum),
        valorPago: foreign(paid),
      })),
    ),
  ),
  answerAbroad(getTransactionHistory, ({ body, customer }) =>
    transactionsIn(findCard(customer, body), body.dataInicio, body.dataFim),
  ),
  answerAbroad(getTransactionHistoryPdf, ({ body, customer, bank }) => {
    const { idioma } = fileOf(customer);
    const rotulos = completeRotulos(idioma);
    const card = findCard(customer, body);
    // Uses the same selection as the transaction history, so the PDF and the screen list the same
    // purchases for a period.
    const rows = transactionsIn(card, body.dataInicio, body.dataFim).map(({ data, descricao, valor }) => [
      formatDay(data, idioma),
      descricao,
      formatAmount(valor, CURRENCY, idioma),
    ]);
    const columns = [{ title: rotulos.date }, { title: '', share: 2 }, { title: rotulos.amount, align: 'right' as const }];
    return drawPdf({ title: `${card.name} ${card.ending}`, issuedAt: bank.clock.now(), blocks: [{ columns, rows }] });
  }),
  answerAbroad(obterEncargosFatura, ({ customer }) => [
    { descricao: say(customer, 'Juros do saldo não pago', 'Interest on the unpaid balance'), percentual: REVOLVING_RATE },
  ]),

  answerAbroad(getActivateCard, ({ body, customer }) => {
    const card = findCard(customer, body);
    // With the wrong digits the card keeps waiting for its release, and the customer can try
    // again.
    if (card.ending !== body.ultimosDigitos)
      throw refuse(422, say(customer, 'Os dígitos não são deste cartão', 'These are not the digits of this card'));
    card.awaitsRelease = false;
    return describe(card);
  }),
  answerAbroad(getSetCardStatus, ({ body, customer }) => {
    const card = findCard(customer, body);
    // Any situation other than "BLOQUEADO" unblocks the card. Blocking one that was sent also lets
    // its holder ask for another.
    card.isBlocked = body.situacao === 'BLOQUEADO';
    return describe(card);
  }),

  answerAbroad(getListaSituacaoEmprego, ({ customer }) => {
    // This list belongs to the first question of the customer's own request, so the refusal comes
    // before anything has been answered. For dependents, the searches for a person do the same.
    checkFurtherCard(customer, customer.mainHolder.name);
    return translated(customer, [
      ['1', 'Empregado', 'Employed'],
      ['2', 'Autônomo', 'Self-employed'],
      ['3', 'Aposentado', 'Retired'],
      ['4', 'Estudante', 'Student'],
    ]);
  }),
  answerAbroad(getListaSituacaoHabitacional, ({ customer }) =>
    translated(customer, [
      ['1', 'Própria', 'Owned'],
      ['2', 'Alugada', 'Rented'],
      ['3', 'Financiada', 'Mortgaged'],
    ]),
  ),
  answerAbroad(obterSolicitacaoCartao, ({ customer }) => ({
    endereco: { textoEnderecoQuinto: 'US' },
    protocoloEmAnalise: requestOf(customer).protocolo || undefined,
  })),
  answerAbroad(getIncluirSolicitacao, (visit) => {
    // Only requests for the customer's own card use this record. Those for dependents go straight
    // to `include` and don't block one another here.
    const request = requestOf(visit.customer);
    if (request.protocolo)
      throw refuse(422, say(visit.customer, 'Você já tem um pedido em análise', 'We are already working on a request of yours'));
    // `include` runs before anything is assigned, so if it refuses, the record stays empty. Its
    // protocol then marks the request as in progress until the card arrives and the callback
    // clears it.
    return Object.assign(
      request,
      include(visit, () => Object.assign(request, { protocolo: '' })),
    );
  }),
  answerAbroad(getIncluirSolicitacaoDependente, (visit) => include(visit)),
  answerAbroad(obterDadosClienteFlexcubeSSN, ({ body, customer }) => {
    const nomeCliente = PEOPLE_BY_SSN[body.ssn];
    // For an unknown SSN the name is undefined. No sent card has such a holder, so the check
    // passes and the answer is an empty record.
    checkFurtherCard(customer, nomeCliente);
    return nomeCliente ? { idCliente: body.ssn, nomeCliente } : {};
  }),
  answerAbroad(obterDadosClienteFlexcubeCPF, ({ body, customer, bank }) => {
    // The CPF may come with or without its punctuation. The `mci` given back as the id is what
    // `include` later looks up.
    const found = bank.findParty(onlyDigits(body.cpf));
    if (found) checkFurtherCard(customer, found.name);
    return found ? { idCliente: found.mci, nomeCliente: found.name } : {};
  }),
];
