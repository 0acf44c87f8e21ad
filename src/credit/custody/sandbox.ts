/*
 * Plays the bank's side of advances on purchase orders for the sandbox. Orders are scheduled
 * account entries that carry an order number, and one can be advanced while it has no loan, no
 * advance waiting for a signature and no pledge. Simulating and contracting build their terms with
 * the same helper, and the simulation notes its figures in the session for contracting to compare.
 * A contracted advance becomes a loan that carries the order's number, which is how later requests
 * find it again.
 */
import { flag } from '@/core/text';
import {
  ANY,
  answer,
  type CustomerVisit,
  cents,
  checkArrears,
  checkTold,
  type MenuEntry,
  noteTold,
  partOf,
  reais,
  refuse,
  refuseForGood,
  sumOf,
  tellGiver,
  waitingFor,
  wireDay,
} from '@/sandbox';
import { figuresOf } from '../contracts/sandbox';
import { isPledged } from '../working-capital/simulation/sandbox';
import {
  type Contract,
  contractAdvance,
  findAdvance,
  GROUP,
  infoCredit,
  listBuyers,
  loadInfoOrders,
  simulateAdvance,
} from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 70,
    text: 'Custódia digital',
    description: 'Antecipar ordens de compra',
    screen: 'CustodyBuyers',
    kinds: ['PJ'],
  },
];

/**
 * The code is written to each loan made here and is what `loanFor` matches, so changing it would
 * hide advances that customers already have.
 */
const LINE = { code: 1580, name: 'Antecipação de ordem de compra' };
/** In per cent of the order. The rest covers the interest. */
const ADVANCED = 90;

interface Order {
  /**
   * Not zero, since `ordersOf` drops entries without a number.
   */
  number: number;
  /**
   * Empty if the entry names no counterpart. Such orders are grouped as one buyer.
   */
  buyer: string;
  /**
   * In cents. It is converted with `reais` only when it goes into an answer.
   */
  amount: number;
  due: Date;
}

/**
 * This text is the key for the waiting signature and for the figures noted in the session, so each
 * of them has to build it here.
 */
const referenceOf = (order: number) => `purchase order ${order}`;

/** Each advance is a loan that carries the number of its order. */
const loanFor = ({ customer }: Pick<CustomerVisit<unknown>, 'customer'>, order: number) =>
  customer.loans.find(
    ({ line, reference, endedAs }) => line.code === LINE.code && reference === String(order) && endedAs !== 'cancelled',
  );

/** What the company's buyers still have to pay. */
const ordersOf = ({ customer }: Pick<CustomerVisit<unknown>, 'customer'>): Order[] =>
  customer.accounts
    .flatMap(({ scheduled }) => scheduled)
    .flatMap(({ order: number, counterpart: buyer = '', amount, date: due }) => (number ? { number, buyer, amount, due } : []));

/** The advance for this purchase order, if another user of the company still has to sign it. */
const unsignedFor = ({ customer }: Pick<CustomerVisit<unknown>, 'customer'>, order: number) =>
  waitingFor(customer, referenceOf(order));
/**
 * An advance waiting for a signature has no contract number yet, so the pending flag and a message
 * go out instead. Once nothing is waiting, the number comes from the loan, or is undefined if the
 * order has none.
 */
const contractOf = (visit: CustomerVisit<unknown>, order: number): Contract => {
  const unsigned = unsignedFor(visit, order);
  return unsigned
    ? { indicadorAssinaturaPendente: flag(true), mensagemCliente: tellGiver(unsigned) }
    : { numeroContrato: loanFor(visit, order)?.contract, indicadorAssinaturaPendente: flag(false) };
};

/**
 * The pledge is looked up by amount and current time, not by order number.
 */
const availableOf = (visit: CustomerVisit<unknown>) =>
  ordersOf(visit).filter(
    ({ number, amount }) =>
      !loanFor(visit, number) && !unsignedFor(visit, number) && !isPledged(visit.customer, amount, visit.bank.clock.now()),
  );

const totalOf = (orders: Order[]) => reais(sumOf(orders));

/**
 * The terms come from the stored order, not from the request. An order of 1.000,00 gives an
 * advance of 900,00, repaid in one instalment on the day the buyer's payment is due.
 */
function advanceOf(visit: CustomerVisit<{ numeroOrdem: number }>) {
  // Comes before the lookup, so that arrears are reported ahead of an unavailable order.
  checkArrears(visit.customer, visit.bank.clock.now());
  const order = availableOf(visit).find(({ number }) => number === visit.body.numeroOrdem);
  if (!order) throw refuse(422, 'Esta ordem não está mais disponível');
  return {
    order,
    terms: { amount: partOf(order.amount, ADVANCED, 100), count: 1, firstDue: order.due, monthlyRate: 1.65, isTaxed: true },
  };
}

export const answers = [
  answer(infoCredit, (visit) => ({ valorTotalOrdens: totalOf(availableOf(visit)) })),
  answer(
    listBuyers,
    (visit) => {
      checkArrears(visit.customer, visit.bank.clock.now());
      // The number of the first order identifies the buyer.
      const listaComprador = ordersOf(visit)
        .filter(({ buyer }, place, all) => all.findIndex((each) => each.buyer === buyer) === place)
        .map(({ number, buyer }) => ({
          numeroContratoParticipanteComprador: number,
          nomeParticipanteComprador: buyer,
          valorOrdemCompra: totalOf(availableOf(visit).filter((each) => each.buyer === buyer)),
        }))
        .filter(({ valorOrdemCompra }) => valorOrdemCompra > 0);
      // A buyer's number comes from the first of all its orders, while the value counts only the
      // available ones. If a buyer has orders 1 and 2 and the first is advanced, it is still
      // listed as 1, with the value of 2 alone.
      return { listaComprador };
    },
    {
      fields: {
        codigoTipoParticipante: GROUP.PARTICIPANT_TYPE,
        numeroContratoParticipanteCompradorPesquisa: GROUP.PARTICIPANT_CONTRACT,
        numeroUltimoRegistroPesquisa: GROUP.INITIAL_ORDER,
      },
    },
  ),
  answer(
    loadInfoOrders,
    (visit) => {
      // Searches all orders, because the one that stands for the buyer may already be advanced. An
      // unknown number finds no buyer and gives an empty list.
      const first = ordersOf(visit).find(({ number }) => number === visit.body.numeroContratoParticipanteComprador);
      return {
        listaOrdem: availableOf(visit)
          .filter(({ buyer }) => buyer === first?.buyer)
          .map(({ number, amount, due }) => ({ numeroOrdem: number, valorOrdem: reais(amount), dataVencimento: wireDay(due) })),
      };
    },
    { fields: { numeroContratoParticipanteComprador: ANY } },
  ),
  answer(simulateAdvance, (visit) => {
    const { order, terms } = advanceOf(visit);
    const figures = figuresOf(terms, visit.bank.clock.now());
    noteTold(visit.session, referenceOf(order.number), figures);
    return {
      ...figures,
      listaTextoProposta: [
        `O Kovara antecipa ${ADVANCED}% do valor da ordem, que fica como garantia.`,
        'No vencimento, o valor antecipado é debitado na conta da empresa, com juros e IOF, mesmo que o comprador atrase.',
      ],
    };
  }),
  answer(contractAdvance, (visit) => {
    const { bank, customer, account, body, session } = visit;
    // Looks the order up afresh, so a second request for an order already advanced is refused
    // here.
    const { order, terms } = advanceOf(visit);
    if (cents(body.valorSolicitado) !== terms.amount) throw refuse(422, 'O valor não é o da simulação');
    checkTold(
      session,
      referenceOf(order.number),
      figuresOf(terms, bank.clock.now()),
      'O custo da antecipação mudou',
      'Volte e escolha a ordem de novo.',
    );
    const given = {
      title: `${LINE.name} de ${order.buyer}`,
      amount: terms.amount,
      receiver: customer.mainHolder.name,
      reference: referenceOf(order.number),
      lent: terms,
      // The interest depends on the day, and both users have to sign the same.
      isForToday: true,
      // `availableOf` can't be reused for this check: an advance waiting for its signature would
      // make its own order unavailable.
      check() {
        if (!ordersOf(visit).some(({ number }) => number === order.number))
          throw refuseForGood('O comprador já pagou esta ordem');
        if (isPledged(customer, order.amount, bank.clock.now()))
          throw refuseForGood('Esta ordem garante o capital de giro da empresa');
      },
    };
    // The loan comes first because the transfer carries its contract number as the reference.
    bank.giveOrder(customer, given, () => {
      const { contract } = bank.lend({ ...terms, owner: customer, account, line: LINE, reference: String(order.number) });
      bank.move({ to: account, amount: terms.amount, description: LINE.name, reference: contract });
    });
    return contractOf(visit, order.number);
  }),
  answer(findAdvance, (visit) => contractOf(visit, visit.body.numeroOrdem)),
];
