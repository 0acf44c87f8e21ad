import { shift } from '@/core/date/shift';
import { ANY, answer, type CustomerVisit, cents, type MenuEntry, partOf, reais, refuse, wireDay } from '@/sandbox';
import { figuresOf } from '../contracts/sandbox';
import { contractAdvance, findAdvance, GROUP, infoCredit, listBuyers, loadInfoOrders, simulateAdvance } from './operations';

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

const LINE = { code: 1580, name: 'Antecipação de ordem de compra' };
/** In per cent of the order. The rest covers the interest. */
const ADVANCED = 90;

const BUYERS = ['Hotel Ipê Amarelo', 'Mercado Boa Safra'];
const SAMPLES: [buyer: number, amount: number, inDays: number][] = [
  [0, 1_250_000, 30],
  [0, 480_000, 45],
  [1, 2_130_000, 60],
];

interface Order {
  number: number;
  /** Index in `BUYERS`. */
  buyer: number;
  amount: number;
  due: Date;
  contract?: string;
}

const ordersOf = ({ customer, bank }: CustomerVisit<unknown>) =>
  customer.records('purchase orders', () =>
    (customer.mode === 'PJ' ? SAMPLES : []).map(
      ([buyer, amount, inDays], place): Order => ({
        number: 3_101 + place,
        buyer,
        amount,
        due: shift(bank.clock.now(), inDays, 'd'),
      }),
    ),
  );
const availableOf = (visit: CustomerVisit<unknown>) =>
  ordersOf(visit).filter(({ contract, due }) => !contract && due > visit.bank.clock.now());
const totalOf = (orders: Order[]) => reais(orders.reduce((sum, { amount }) => sum + amount, 0));

function advanceOf(visit: CustomerVisit<{ numeroOrdem: number }>) {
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
    (visit) => ({
      listaComprador: BUYERS.map((nomeParticipanteComprador, place) => ({
        numeroContratoParticipanteComprador: place + 1,
        nomeParticipanteComprador,
        valorOrdemCompra: totalOf(availableOf(visit).filter(({ buyer }) => buyer === place)),
      })).filter(({ valorOrdemCompra }) => valorOrdemCompra > 0),
    }),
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
    (visit) => ({
      listaOrdem: availableOf(visit)
        .filter(({ buyer }) => buyer + 1 === visit.body.numeroContratoParticipanteComprador)
        .map(({ number, amount, due }) => ({ numeroOrdem: number, valorOrdem: reais(amount), dataVencimento: wireDay(due) })),
    }),
    { fields: { numeroContratoParticipanteComprador: ANY } },
  ),
  answer(simulateAdvance, (visit) => ({
    ...figuresOf(advanceOf(visit).terms, visit.bank.clock.now()),
    listaTextoProposta: [
      `O Kovara antecipa ${ADVANCED}% do valor da ordem, que fica como garantia.`,
      'No vencimento, o valor antecipado é debitado na conta da empresa, com juros e IOF, mesmo que o comprador atrase.',
    ],
  })),
  answer(contractAdvance, (visit) => {
    const { bank, customer, account, body, password: _ } = visit;
    const { order, terms } = advanceOf(visit);
    if (cents(body.valorSolicitado) !== terms.amount) throw refuse(422, 'O valor não é o da simulação');
    order.contract = bank.lend({ ...terms, owner: customer, account, line: LINE }).contract;
    bank.move({ to: account, amount: terms.amount, description: LINE.name, reference: order.contract });
    return { numeroContrato: order.contract };
  }),
  answer(findAdvance, (visit) => ({
    numeroContrato: ordersOf(visit).find(({ number }) => number === visit.body.numeroOrdem)?.contract,
  })),
];
