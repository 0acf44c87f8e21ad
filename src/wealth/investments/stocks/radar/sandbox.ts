import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import { ANY, answer, type Customer, cents, investing, reais, refuse, wireDay } from '@/sandbox';
import { declarationOf } from '../../registration/sandbox';
import { buyShares, COMPANIES, checkTrading, lotsOf, stockOf } from '../shared/sandbox';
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

const PURPOSE = 'radar';
const RADAR = { rate: 1.4, swing: 3.2 };

const OFFERS = [
  { number: 901, company: COMPANIES[5], hasStops: true },
  { number: 902, company: COMPANIES[6], hasStops: false },
  { number: 903, company: COMPANIES[1], hasStops: true },
];

function findOffer(number: number, codigoTitulo: string) {
  const offer = OFFERS.find((each) => each.number === Number(number) && each.company.codigoTitulo === codigoTitulo);
  if (!offer) throw refuse(404, 'Sugestão não encontrada');
  return offer;
}

const noticesOf = ({ records }: Customer) => records('radar notifications', () => ({ areOn: false }));

const lastMonths = (now: Date, length: number) => Array.from({ length }, (_, at) => shift(now, at - length, 'M'));

const historyOf = (now: Date, months: number, first: number) => ({
  listaHistorico: lastMonths(now, months)
    .reverse()
    .map((date, at) => {
      const company = COMPANIES[(first + at) % COMPANIES.length];
      return {
        ...stockOf(company),
        dataRecomendacao: wireDay(date),
        percentualResultado: investing.rateIn(company.product, date),
      };
    }),
});

const ofRadar = { fields: { strategyCod: '3' } };

export const answers = [
  answer(getRadar, ({ customer, bank: { clock } }) => ({
    listaRecomendacoes: OFFERS.map(({ number, company, hasStops }) => ({
      ...stockOf(company),
      precoLimite: reais(company.price),
      indicadorAcionamentoVenda: flag(hasStops),
      dataRecomendacao: wireDay(clock.now()),
      numeroRecomendacao: number,
      vigenciaTitulo: wireDay(shift(clock.now(), 5, 'd')),
    })),
    // In the sandbox, the suggestion is to sell shares that have gained value.
    listaPosicoes: lotsOf(customer, PURPOSE).map((lot) => ({
      ...lot,
      indicadorSugestaoVenda: flag(
        COMPANIES.some((each) => each.codigoTitulo === lot.codigoTitulo && cents(lot.valorTotal) > each.price * lot.quantidade),
      ),
    })),
  })),
  answer(recomendationRequest, ({ body }) => {
    const { company, hasStops } = findOffer(body.numeroIdentificador, body.codigoTitulo);
    const at = (factor: number) => reais(Math.round(company.price * factor));
    return { valorRecomendacaoCompra: at(1), ...(hasStops && { valorStopGanho: at(1.1), valorStopPerda: at(0.95) }) };
  }),
  answer(
    buySuggestion,
    ({ body: { numeroIdentificador, codigoTitulo, quantidade, valorLimite }, customer, account, bank }) => {
      checkTrading(bank, customer);
      const { company } = findOffer(numeroIdentificador, codigoTitulo);
      if (!Number.isInteger(quantidade) || cents(valorLimite) < company.price) throw refuse(422, 'Quantidade ou preço inválido');
      buyShares(bank, account, [{ company, quantity: quantidade }], PURPOSE);
      return { ...stockOf(company), quantidade, valorTotal: reais(company.price * quantidade) };
    },
    { fields: { quantidade: ANY, valorLimite: ANY } },
  ),
  answer(getProfitability, ({ bank }) => {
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
      if (declarationOf(customer, bank).until < bank.clock.now())
        throw refuse(422, 'Investidor inválido', { errorCode: '52000' });
      return Object.assign(noticesOf(customer), { areOn: true });
    },
    ofRadar,
  ),
  answer(deactivateNotification, ({ customer }) => Object.assign(noticesOf(customer), { areOn: false }), ofRadar),
];
