/*
 * Plays the bank's side of Radar in the sandbox. Fixed offers feed the list, the stop values and
 * the purchase, and all three take the price from the shared stock sandbox, so they agree on the
 * same day. A purchase with stops also leaves a daily task on the bank's clock, which may sell the
 * shares later. Results and histories aren't stored but worked out from the clock and the monthly
 * rates.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  cents,
  investing,
  notify,
  reais,
  refusalOf,
  refuse,
  wireDay,
} from '@/sandbox';
import { declarationOf } from '../../registration/sandbox';
import { buyShares, COMPANIES, checkTrading, lotsOf, priceHeld, priceOf, sellLot, stockOf, type Trade } from '../shared/sandbox';
import {
  activateNotification,
  buySuggestion,
  deactivateNotification,
  getLastMonthsProfitability,
  getProfitability,
  getRadar,
  getRecomendationHistoric,
  getStatusNotification,
  getSugestionHistory,
  recomendationRequest,
} from './operations';

/**
 * Keeps Radar shares apart from shares of the same company held for another purpose. Purchases,
 * sales and look-ups must all use it, or they would see different holdings.
 */
const PURPOSE = 'radar';
/**
 * Both profitability answers take their rates from this, so the twelve-month figure fits the
 * single months.
 */
const RADAR = { rate: 1.4, swing: 3.2 };

/**
 * Companies are picked by place: 5 is VITL3, 6 is GRAO4 and 1 is TRIL4. Reordering the rows of the
 * shared sandbox changes what is on offer.
 */
const OFFERS = [
  { number: 901, company: COMPANIES[5], hasStops: true },
  { number: 902, company: COMPANIES[6], hasStops: false },
  { number: 903, company: COMPANIES[1], hasStops: true },
];

function findOffer(number: number, codigoTitulo: string) {
  // `Number` lets a number that arrives as text, such as "901", match as well. The code must
  // belong to the same offer, so 901 with GRAO4 is refused.
  const offer = OFFERS.find((each) => each.number === Number(number) && each.company.codigoTitulo === codigoTitulo);
  if (!offer) throw refuse(404, 'Sugestão não encontrada');
  return offer;
}

/** The prices at which shares that were bought with stops are sold. */
const stopsFor = (price: number) => ({ gain: Math.round(price * 1.1), loss: Math.round(price * 0.95) });

/** Sells the shares on the day on which their price reaches one of the two stops. */
function sellAtStop(bank: Bank, account: Account, trade: Trade) {
  const { company } = trade;
  // The stops are fixed once, from the price at the purchase, and don't move with it later. Bought
  // at 2000 cents, the shares are sold at 2200 or more, or at 1900 or less.
  const { gain, loss } = stopsFor(priceOf(company, bank));
  const tomorrow = () => shift(bank.clock.now(), 1, 'd');
  // The returned value steers the task: a date runs it again on that day, and undefined ends it.
  bank.clock.at(tomorrow(), () => {
    const price = priceHeld(account.owner, company, PURPOSE);
    // The customer no longer holds these shares, so there is nothing left to watch.
    if (price === undefined) return undefined;
    const isReached = price >= gain || price <= loss;
    // The sale is the second operand, so it is tried only once a stop is reached. If it is
    // refused, the task tries again tomorrow. Otherwise the shares are sold and the notice
    // follows.
    if (!isReached || refusalOf(() => sellLot(bank, account, trade, PURPOSE))) return tomorrow();
    const mensagem = `${company.codigoTitulo} chegou ao stop de ${price >= gain ? 'ganho' : 'perda'}. O dinheiro entra na sua conta em dois dias úteis.`;
    const told = { titulo: 'Ações vendidas', mensagem, opens: { opr: 'CorvaneRoot' }, about: { account } };
    notify(bank, account.owner, { ...CATEGORIES.notice, ...told });
    return undefined;
  });
}

/**
 * Notices start switched off. The answers below change this stored object in place, so a later
 * read sees the new state.
 */
const noticesOf = ({ records }: Customer) => records('radar notifications', () => ({ areOn: false }));

/**
 * Oldest first, without the current month: a length of 3 gives the shifts -3, -2 and -1.
 */
const lastMonths = (now: Date, length: number) => Array.from({ length }, (_, at) => shift(now, at - length, 'M'));

/**
 * Newest first, since the months are reversed. Each month yields one ended suggestion.
 */
const historyOf = (now: Date, months: number, first: number) => ({
  listaHistorico: lastMonths(now, months)
    .reverse()
    .map((date, at) => {
      // Wraps around at the end of the seven companies: from 4, the entries use places 4, 5 and 6,
      // and a fourth would use place 0.
      const company = COMPANIES[(first + at) % COMPANIES.length];
      return {
        ...stockOf(company),
        dataRecomendacao: wireDay(date),
        percentualResultado: investing.rateIn(company.product, date),
      };
    }),
});

/**
 * Shared by the three notification answers, so that they stay tied to the same strategy.
 */
const ofRadar = { fields: { strategyCod: '3' } };

/**
 * Prices are kept in cents and become reais only in the answers.
 */
export const answers = [
  answer(getRadar, ({ customer, bank }) => ({
    listaRecomendacoes: OFFERS.map(({ number, company, hasStops }) => ({
      ...stockOf(company),
      precoLimite: reais(priceOf(company, bank)),
      indicadorAcionamentoVenda: flag(hasStops),
      dataRecomendacao: wireDay(bank.clock.now()),
      numeroRecomendacao: number,
      vigenciaTitulo: wireDay(shift(bank.clock.now(), 5, 'd')),
    })),
    // In the sandbox, the suggestion is to sell shares that have gained value.
    listaPosicoes: lotsOf(customer, PURPOSE).map((lot) => ({
      ...lot,
      indicadorSugestaoVenda: flag(
        customer.investments.some(
          (each) => each.name === lot.codigoTitulo && each.purpose === PURPOSE && investing.yieldOf(each) > 0,
        ),
      ),
    })),
  })),
  answer(recomendationRequest, ({ body, bank }) => {
    const { company, hasStops } = findOffer(body.numeroIdentificador, body.codigoTitulo);
    const price = priceOf(company, bank);
    const { gain, loss } = stopsFor(price);
    // Without stops this is `false`, and spreading `false` adds no fields.
    const stops = hasStops && { valorStopGanho: reais(gain), valorStopPerda: reais(loss) };
    return { valorRecomendacaoCompra: reais(price), ...stops };
  }),
  answer(
    buySuggestion,
    ({ body: { numeroIdentificador, codigoTitulo, quantidade, valorLimite }, customer, account, bank }) => {
      // Comes first, so a customer who hasn't signed up, or a closed market, is refused before the
      // offer is looked up.
      checkTrading(bank, customer);
      const { company, hasStops } = findOffer(numeroIdentificador, codigoTitulo);
      const price = priceOf(company, bank);
      // The limit must cover today's price. At 1275 cents, a limit of 12.75 passes and 12.74 is
      // refused, as is a fraction of a share.
      if (!Number.isInteger(quantidade) || cents(valorLimite) < price) throw refuse(422, 'Quantidade ou preço inválido');
      const trade = { company, quantity: quantidade };
      buyShares(bank, account, [trade], PURPOSE);
      // Set up after the purchase, so that a refused purchase leaves no task behind.
      if (hasStops) sellAtStop(bank, account, trade);
      return { ...stockOf(company), quantidade, valorTotal: reais(price * quantidade) };
    },
    { fields: { quantidade: ANY, valorLimite: ANY } },
  ),
  answer(getProfitability, ({ bank }) => {
    // Months are compounded, not added: two months of 10 % give 1.1 × 1.1 = 1.21, which is 21 %
    // and not 20 %.
    const factor = lastMonths(bank.clock.now(), 12).reduce((grown, date) => grown * (1 + investing.rateIn(RADAR, date) / 100), 1);
    return { rentabilidadeDozeMeses: Number((100 * (factor - 1)).toFixed(2)) };
  }),
  answer(getLastMonthsProfitability, ({ bank }) => ({
    listaRentabilidades: lastMonths(bank.clock.now(), 6).map((date) => ({
      mes: DateUtil.format(date, 'MM/YYYY'),
      rentabilidade: investing.rateIn(RADAR, date),
    })),
  })),
  answer(getSugestionHistory, ({ bank }) => historyOf(bank.clock.now(), 3, 4)),
  answer(getRecomendationHistoric, ({ body, bank }) => historyOf(bank.clock.now(), body.quantidadeMeses, 0)),
  answer(getStatusNotification, ({ customer }) => ({ indicadorNotificacao: flag(noticesOf(customer).areOn) }), ofRadar),
  answer(
    activateNotification,
    ({ customer, bank }) => {
      // Turning notices on needs a declaration that hasn't expired. Turning them off has no such
      // condition.
      if (declarationOf(customer, bank).until < bank.clock.now())
        throw refuse(422, 'Investidor inválido', { errorCode: '52000' });
      return Object.assign(noticesOf(customer), { areOn: true });
    },
    ofRadar,
  ),
  answer(deactivateNotification, ({ customer }) => Object.assign(noticesOf(customer), { areOn: false }), ofRadar),
];
