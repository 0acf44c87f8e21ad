/*
 * Plays the bank for project loans: it offers four sample lines, knows one seller with an
 * agreement, and answers the requests for limits, details, sellers, terms, summaries and hiring.
 * Importing it registers the lines through offerLines. The handlers then find the customer's line
 * from the request body, or pass the work to the general sandbox for contracting. Simulations and
 * summaries get renewable energy's code from ofLine when they bring none.
 */
import { ANY, answer, businesses, type MenuEntry, reais, refuse } from '@/sandbox';
import { contract, simulate, termsOf } from '../contracting/back-end/sandbox';
import { getSummary } from '../contracts/operations';
import { figuresOf, summaryOfContract } from '../contracts/sandbox';
import { checkLimit } from '../limit-transfer/operations';
import { CreditType, CreditLineCodes as Line } from '../lines/codes';
import { findLine, lendToAccount, limitLeft, monthsOfIncome, offerLines, recordOf, type SampleLine } from '../lines/sandbox';
import { financedFigures, mainFigures } from '../shared/figures';
import {
  consultCreditLineDetails,
  getCompanyInfo,
  getCovenantDetails,
  getTerm,
  hire,
  RenewableEnergyConstants,
  simulateDeadlines,
} from './operations';

/** The only seller who has an agreement with the sandbox bank. */
export const SAMPLE_SELLER = {
  cnpj: businesses.solarEnergy.document,
  numeroConvenio: 30_412,
  nomeConvenio: 'Casa do Sol',
  name: businesses.solarEnergy.name,
};

/** An example of a seller's campaign, in which the customer doesn't need to type the CNPJ. */
export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    text: `Energia solar na ${SAMPLE_SELLER.nomeConvenio}`,
    description: 'Financie com a taxa do conveniado',
    screen: 'CdcModalitiesLine',
    params: { codeLine: Line.CREDITO_ENERGIA_RENOVAVEL, cnpj: SAMPLE_SELLER.cnpj },
    kinds: ['PF'],
  },
];

/**
 * Builds a sample line whose rate falls by 0.3 with the seller's agreement, so 1.89 becomes 1.59.
 * toFixed(2) removes the tail that subtracting binary fractions can leave. Only renewable energy
 * has takesLimit false and a credit type of its own. A loan with a CNPJ names the seller and
 * leaves the customer's balance alone; one without is lent to the account.
 */
const line = (code: number, name: string, monthlyRate: number, most: number, limit: number): SampleLine => ({
  code,
  name,
  monthlyRate,
  counts: [2, most],
  least: 50_000,
  limit: monthsOfIncome(12, limit),
  takesLimit: code !== Line.CREDITO_ENERGIA_RENOVAVEL,
  partnerRates: { [SAMPLE_SELLER.numeroConvenio]: Number((monthlyRate - 0.3).toFixed(2)) },
  record: { codigoTipoCredito: code === Line.CREDITO_ENERGIA_RENOVAVEL ? CreditType.ENERGIAS_RENOVAVEIS : CreditType.PARCELE },
  // Sellers aren't part of the sandbox, so money paid to them leaves it.
  lend: (lending) =>
    lending.body.cnpj ? lending.bank.lend({ ...lending.terms, seller: SAMPLE_SELLER.name }) : lendToAccount(lending),
});

// The last three arguments are the monthly rate, the highest number of instalments and the limit
// passed to monthsOfIncome. With the seller's agreement the rates are 1.09, 1.69, 1.99 and 1.59.
offerLines(
  line(Line.CREDITO_ENERGIA_RENOVAVEL, 'Energia Renovável', 1.39, 96, 6_000_000),
  line(Line.CREDITO_MOBILIDADE, 'Crédito Mobilidade', 1.99, 48, 1_500_000),
  line(Line.CREDITO_SOLENTA, 'Crédito Solenta', 2.29, 24, 800_000),
  line(Line.CREDITO_REFORMA, 'Crédito Reforma', 1.89, 60, 4_000_000),
);

/** Requests for renewable energy don't contain the line's code. */
const ofLine = (body: object) => ({ codigoLinhaCredito: Line.CREDITO_ENERGIA_RENOVAVEL, ...body });

/**
 * Compares as numbers because one operation sends the CNPJ as text and another as a number, which
 * has no leading zeros.
 */
function checkSeller(cnpj: string | number) {
  if (Number(cnpj) !== Number(SAMPLE_SELLER.cnpj)) throw refuse(422, 'Este vendedor não tem convênio com o Kovara');
}

export const answers = [
  answer(checkLimit, ({ bank, customer, body }) => {
    const today = bank.clock.now();
    return { valorLimiteDisponivel: reais(limitLeft(findLine(customer, today, body), customer, today)) };
  }),
  answer(
    consultCreditLineDetails,
    ({ bank, customer, body }) => {
      // The line's record is the source of both dates, which the details only give other names.
      const record = recordOf(findLine(customer, bank.clock.now(), body), customer, bank.clock.now());
      return { dataMinimoVencimento: record.dataMinimoPrimeiroParcela, dataMaximoVencimento: record.dataMaximoPrimeiroParcela };
    },
    { fields: { valorSolicitado: ANY } },
  ),
  answer(getCovenantDetails, ({ body }) => {
    checkSeller(body.cnpj);
    return { numeroConvenio: SAMPLE_SELLER.numeroConvenio, nomeConvenio: SAMPLE_SELLER.nomeConvenio };
  }),
  answer(getCompanyInfo, ({ body }) => {
    checkSeller(body.cnpj);
    return { saida: { dadosSaida: { cnpjBaseS: { nomEmprS: SAMPLE_SELLER.name } } } };
  }),
  answer(
    simulateDeadlines,
    ({ bank, customer, session, body }) => {
      // A request without an agreement number needs no seller, and gets the line's ordinary rate.
      if (body.numeroConvenio) checkSeller(body.cnpj ?? '');
      // The first due date is copied to dataPrimeiroParcela, the name used by the general
      // simulation. ofLine puts its default first, so a code in the body wins.
      const { listaPrazo, token } = simulate({
        bank,
        customer,
        session,
        body: ofLine({ ...body, dataPrimeiroParcela: body.dataPrimeiroVencimento }),
      });
      return { listaPrazo, timestampInclusaoRegistro: token };
    },
    { fields: { valorSolicitado: ANY, limiteDisponivel: ANY, dataPrimeiroVencimento: ANY } },
  ),
  answer(getSummary, ({ bank, customer, body }) => {
    // The same operation serves two kinds of request: one names an existing contract, the other
    // describes a loan not yet signed, whose figures are calculated from its terms.
    if ('numeroContratoOperacao' in body) return summaryOfContract(customer, body);
    const figures = figuresOf(termsOf({ bank, customer, body: ofLine(body) }), bank.clock.now());
    const facts = [...financedFigures(figures), ...mainFigures(figures)];
    return { listaTextoComprovante: facts.map(({ label, value }) => ({ textoComprovante: `${label}: ${value}` })) };
  }),
  answer(hire, ({ bank, customer, session, body }) => contract({ bank, customer, session, body }), {
    fields: RenewableEnergyConstants,
  }),
  answer(getTerm, () => [
    { textoNoticia: 'Financiamos até 100% do sistema de energia da sua casa: placas, inversor e instalação.' },
    { textoNoticia: 'Guarde a nota fiscal até o fim do contrato. O banco pode pedi-la.' },
  ]),
];
