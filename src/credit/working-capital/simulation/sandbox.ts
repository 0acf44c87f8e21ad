/*
 * Plays the bank for working-capital loans: it makes the offer, weighs guarantees, prices a
 * simulation and decides whether the loan may go ahead. Amounts are whole cents inside and become
 * reais in the answers. The analysis stores the chosen guarantees under a number, the simulation
 * looks them up by it and stores them with its terms, and the permission finds both through the
 * simulation's own number. So these calls have to come in that order for the same customer, whose
 * desk holds the state. What can be lent is worked out anew from accounts and loans whenever it is
 * needed.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import {
  ANY,
  addUp,
  answer,
  CARD_SALES,
  type Customer,
  cents,
  checkArrears,
  debtOf,
  earnedBy,
  isRunning,
  type LoanTerms,
  partOf,
  quote,
  reais,
  refuse,
  sumOf,
  wireDay,
} from '@/sandbox';
import { figuresOf, waitingProposalsOf } from '../../contracts/sandbox';
import { PERSONAL_GUARANTEE_CODE } from '../guarantees';
import {
  analyzeGuarantees,
  GIRO_CODE,
  type Guarantee,
  getGuaranteesOptions,
  getOffer,
  getQuantityParcels,
  getRepositionSystem,
  getResumeGuarantees,
  simulateContracting,
  validateContractingPermission,
} from '../operations';

/**
 * In cents: from R$ 1.000,00 to R$ 150.000,00. The lower bound is also the least a company must
 * have earned, and the least that must be left before anything is lent.
 */
const [LEAST, MOST] = [100_000, 15_000_000];
/** Lent without security, unless the company earns less. Each guarantee adds what it's worth, and lowers the rate a little. */
const UNSECURED = { cover: 2_000_000, rate: 2.49 };

/**
 * The worth is in cents and holds for the given day. Zero means that the company has nothing of
 * this kind, and then it isn't offered.
 */
interface Kind {
  kind: number;
  parent: number;
  name: string;
  text: string;
  worth(customer: Customer, today: Date): number;
}
/**
 * Loans list their guarantees by name, and isPledged looks for this one, so both places have to
 * use the same text.
 */
const ORDERS = 'Duplicatas';
/**
 * leftOf compares these entries by identity, so an analysis has to hold the objects themselves and
 * not copies.
 */
const KINDS: Kind[] = [
  {
    kind: 10,
    parent: PERSONAL_GUARANTEE_CODE,
    name: 'Aval dos sócios',
    text: 'Os sócios respondem pela dívida.',
    // Bounded by what the company has earned: with R$ 5.000,00 it adds 500_000, and from R$
    // 30.000,00 on it stays at 3_000_000.
    worth: (customer, today) => Math.min(3_000_000, earnedBy(customer, today)),
  },
  {
    kind: 21,
    parent: 4100,
    name: 'Recebíveis de cartão',
    text: 'O que a maquininha vende em um mês.',
    // The comparison is strict, so a sale exactly one month old no longer counts.
    worth: ({ accounts }, today) =>
      sumOf(
        accounts.flatMap(({ entries }) =>
          entries.filter(({ description, date }) => description === CARD_SALES && date > shift(today, -1, 'M')),
        ),
      ),
  },
  {
    kind: 22,
    parent: 4100,
    name: ORDERS,
    text: 'O que os compradores da empresa ainda vão pagar.',
    // What has been brought forward already secures that loan.
    worth: ({ accounts, loans }) =>
      sumOf(
        accounts.flatMap(({ scheduled }) =>
          scheduled.filter(({ order }) => order && !loans.some((loan) => loan.reference === String(order) && isRunning(loan))),
        ),
      ),
  },
];

/** A company can only offer what it has. */
const offeredBy = (customer: Customer, today: Date) => KINDS.filter(({ worth }) => worth(customer, today) > 0);

export const [OVERDRAFT, OVERDUE] = [4048, 4049];
const special = (codigoCondicaoEspecial: number, codigoTipoTratamentoCondicao: number, title: string, text: string) => ({
  codigoCondicaoEspecial,
  codigoTipoTratamentoCondicao,
  descricaoCondicaoEspecialMobilePj: title,
  textoCondicaoEspecialMobilePj: text,
});
const specialConditions = [
  special(4047, 2, 'Débito em conta', 'As parcelas são debitadas na conta da empresa.'),
  special(OVERDRAFT, 1, 'Cheque especial', 'Usar o limite da conta para pagar a parcela.'),
  special(OVERDUE, 1, 'Prestações vencidas', 'Debitar o que está em atraso assim que houver saldo.'),
];

/**
 * The codes from here to FIXED_RATE go out in the offer and come back in later requests from the
 * app. Using one constant for both directions keeps them equal.
 */
const MONTHLY = 3;
const CONDITION = { codigoPeriodicidade: MONTHLY, numeroSequencialReposicao: 1 };
const RULE = { codigoRegraCondicaoNegocial: 88 };
const [PRICE_TABLE, FIXED_RATE] = [2, 1];

/**
 * Keeps the guarantees next to the terms, so that the permission weighs the loan against the same
 * ones that lowered its rate.
 */
export interface Simulated {
  terms: LoanTerms & { firstDue: Date };
  kinds: Kind[];
}
/** The numbers of analyses and simulations are their positions in the list, starting at one. */
const deskOf = ({ interim }: Customer) =>
  interim('working capital simulations', () => ({ offers: 0, analyses: [] as Kind[][], simulations: [] as Simulated[] }));

/**
 * Code 1 is the first entry, at index 0. Code 0 looks at index -1, finds nothing and is refused
 * like an unknown number.
 */
export function findSimulation(customer: Customer, code: number): Simulated {
  const found = deskOf(customer).simulations[code - 1];
  if (!found) throw refuse(404, 'Simulação não encontrada');
  return found;
}

export const guaranteesOf = ({ users }: Customer, kinds: Kind[]): Guarantee[] =>
  kinds.flatMap(({ kind, parent, name }) => {
    // A personal guarantee becomes one entry per user, each with the guarantor's name, so two
    // users give two entries. Another kind gives a single entry with a combined code: 4100 + 21 is
    // 4121.
    const guarantee = { codigoEspecieGarantia: kind, nomeGarantia: name };
    if (parent !== PERSONAL_GUARANTEE_CODE) return { ...guarantee, codigoGarantia: parent + kind };
    return users.map((user) => ({ ...guarantee, codigoGarantia: parent, nomeGarantidor: user.name }));
  });

/** Also loans that are only paid out when the guarantees have been signed. */
const loansOf = (customer: Customer, today: Date) =>
  [
    ...customer.loans.filter(isRunning).map((loan) => ({ ...loan, owed: debtOf(loan, today) })),
    ...waitingProposalsOf(customer).map((loan) => ({ ...loan, owed: quote(loan, loan.signedOn).financed })),
  ].filter(({ line }) => line.code === GIRO_CODE);

/** What these guarantees and those of the company's loans are worth, minus what it owes. Each only counts once. */
function leftOf(customer: Customer, kinds: Kind[], today: Date): number {
  const loans = loansOf(customer, today);
  // Filtering KINDS, instead of joining two lists, counts a guarantee once even if it is chosen
  // now and already secures a loan. Those of existing loans have to count, since their debt is
  // subtracted below.
  const given = KINDS.filter((each) => kinds.includes(each) || loans.some(({ guarantees }) => guarantees?.includes(each.name)));
  const owed = addUp(loans.map((loan) => loan.owed));
  const unsecured = Math.min(UNSECURED.cover, earnedBy(customer, today));
  // With R$ 20.000,00 unsecured, guarantees worth R$ 38.600,00 and R$ 10.000,00 owed, R$ 48.600,00
  // is left. The result is negative if the company owes more than all of this is worth.
  return given.reduce((sum, { worth }) => sum + worth(customer, today), unsecured) - owed;
}

/** What can still be lent with these guarantees. */
export function availableTo(customer: Customer, kinds: Kind[], today: Date): number {
  // A rest too small for the smallest loan counts as nothing, which also turns a negative one into
  // zero: 99_999 gives 0, 100_000 stays.
  const left = leftOf(customer, kinds, today);
  return left < LEAST ? 0 : left;
}

/** Whether the company's loans need a purchase order of this amount as a guarantee. Then it can't be brought forward. */
export const isPledged = (customer: Customer, amount: number, today: Date) =>
  loansOf(customer, today).some(({ guarantees }) => guarantees?.includes(ORDERS)) && leftOf(customer, [], today) < amount;

/** The later the first instalment, the fewer instalments are possible. */
const mostInstalments = (firstDue: Date, today: Date) => (firstDue > shift(today, 2, 'M') ? 18 : 24);
const schedule = { dataPrimeiroParcelaReposicao: ANY, quantidadeParcelaReposicao: ANY, codigoPeriodicidadeReposicao: MONTHLY };

export const answers = [
  answer(
    getOffer,
    ({ customer, bank }) => {
      if (customer.mode !== 'PJ') throw refuse(422, 'O capital de giro é só para empresas');
      const today = bank.clock.now();
      checkArrears(customer, today);
      if (earnedBy(customer, today) < LEAST)
        throw refuse(422, 'Sua empresa ainda não tem limite para capital de giro', {
          providencia: 'O limite depende do que ela recebe nesta conta.',
        });
      // Assumes that all kinds are given, so it is an upper bound. The guarantees chosen later may
      // allow less, and then the permission names a lower amount. Kinds that the company lacks add
      // zero.
      const most = availableTo(customer, KINDS, today);
      if (!most)
        throw refuse(422, 'Sua empresa já usa todo o limite para capital de giro', {
          providencia: 'Ele volta conforme as parcelas são pagas.',
        });
      // Counted up before use, so the first offer is 410_001 and its numeroPropostaIntencao is
      // 910_001.
      const number = 410_000 + ++deskOf(customer).offers;
      const condition = {
        ...CONDITION,
        codigoSistemaReposicao: PRICE_TABLE,
        dataMinimoPrimeiroParcelaReposicao: wireDay(shift(today, 1, 'M')),
        dataMaximoPrimeiroParcelaReposicao: wireDay(shift(today, 3, 'M')),
        timestampEnquadramentoRegraCondicao: today.toISOString(),
      };
      return {
        accountHabilitation: {
          numeroPropostaIntencao: number + 500_000,
          numeroProposta: number,
          valorMinimo: reais(LEAST),
          valorMaximo: reais(Math.min(MOST, most)),
        },
        businessCondition: { ...RULE, listaCondicaoNegocial: [condition], listaTipoTaxa: [{ codigoTipoTaxa: FIXED_RATE }] },
        specialConditions,
      };
    },
    { fields: { codigoLinhaCredito: GIRO_CODE } },
  ),
  answer(
    getQuantityParcels,
    ({ body, bank }) => ({
      quantidadeParcelaMinimo: 1,
      quantidadeParcelaMaximo: mostInstalments(DateUtil.newDate(body.dataPrimeiroParcelaReposicao), bank.clock.now()),
    }),
    { fields: { ...CONDITION, ...RULE, dataPrimeiroParcelaReposicao: ANY, dadosRequisicaoCalcular: ANY } },
  ),
  answer(
    getGuaranteesOptions,
    ({ customer, bank }) =>
      offeredBy(customer, bank.clock.now()).map(({ kind, parent, name, text }) => ({
        codigoEspecieGarantia: kind,
        codigoFormaVinculacao: 1,
        codigoEspecieGarantiaMatriz: parent,
        nomeGarantia: name,
        textoGarantia: text,
      })),
    { fields: { codigoLinhaCredito: GIRO_CODE, numeroProposta: ANY } },
  ),
  answer(
    analyzeGuarantees,
    ({ body: { listaGarantiaAnalisar: given, valorSimulacaoCredito }, customer, bank }) => {
      const isGiven = ({ kind }: Kind) => given.some(({ codigoEspecieGarantia }) => codigoEspecieGarantia === kind);
      // Starts from what the company has now, so a requested kind that it lacks is dropped without
      // an error.
      const kinds = offeredBy(customer, bank.clock.now()).filter(isGiven);
      const covered = given.reduce((sum, { valorGarantia }) => sum + cents(valorGarantia), 0);
      // Compared in cents, so decimals can't cause a difference. A sum of zero passes as a loan
      // without guarantees; otherwise R$ 90.000,00 needs guarantees of exactly that sum.
      if (covered > 0 && covered !== cents(valorSimulacaoCredito)) throw refuse(422, 'As garantias não somam o valor simulado');
      // push returns the new length, which is the entry's number counted from one. That leaves 0
      // free to mean no guarantees.
      return { numeroSimulacaoGarantiaAnalisado: kinds.length > 0 ? deskOf(customer).analyses.push(kinds) : 0 };
    },
    { fields: { ...schedule, valorSimulacaoCredito: ANY } },
  ),
  answer(
    simulateContracting,
    ({ body, customer, bank }) => {
      const today = bank.clock.now();
      // Number 0 leads to index -1 and so to the empty list.
      const kinds = deskOf(customer).analyses[body.numeroSequencialSimulacaoGarantia - 1] ?? [];
      // The rate is computed in hundredths, 249 minus 25 for each kind of guarantee: one gives
      // 2.24, three give 1.74.
      const terms = {
        amount: cents(body.valorPretendido),
        count: body.quantidadeParcelaReposicao,
        firstDue: DateUtil.newDate(body.dataPrimeiroParcelaReposicao),
        monthlyRate: (cents(UNSECURED.rate) - 25 * kinds.length) / 100,
        isTaxed: true,
      };
      if (terms.amount < LEAST || terms.amount > MOST) throw refuse(422, 'Valor fora dos limites da linha');
      // A date exactly three months ahead is still accepted. Beyond two months, 18 instalments are
      // the limit, so 24 would be refused there.
      const isLate = terms.firstDue > shift(today, 3, 'M');
      if (isLate || terms.count < 1 || terms.count > mostInstalments(terms.firstDue, today))
        throw refuse(422, 'Prazo fora dos limites da linha');
      // The part of the tax that is charged once, 0.38 for every 100 lent: R$ 342,00 on R$
      // 90.000,00. The rest of the tax goes under the other code, so that the two expenses add up
      // to the whole.
      const once = partOf(terms.amount, 0.38, 100);
      // The bank doesn't repeat what the company has chosen.
      const { valorSolicitado, quantidadeParcela, ...costs } = figuresOf(terms, today);
      return {
        ...costs,
        numeroSimulacaoCredito: deskOf(customer).simulations.push({ terms, kinds }),
        listaDespesa: [
          { codigoTipoDespesa: 34, valorDespesa: reais(quote(terms, today).tax - once) },
          { codigoTipoDespesa: 35, valorDespesa: reais(once) },
        ],
      };
    },
    { fields: { ...schedule, codigoSistemaReposicao: PRICE_TABLE, codigoTipoTaxa: FIXED_RATE, valorPretendido: ANY } },
  ),
  answer(getRepositionSystem, ({ body, customer, bank }) => {
    const { dues, instalment } = quote(findSimulation(customer, body.numeroSimulacaoCredito).terms, bank.clock.now());
    return {
      listaParcela: dues.map((due, passed) => ({
        numeroParcela: passed + 1,
        dataVencimento: wireDay(due),
        valorParcela: reais(instalment),
      })),
    };
  }),
  answer(getResumeGuarantees, ({ body, customer }) => ({
    listaDetalheGarantia: guaranteesOf(customer, deskOf(customer).analyses[body.numeroSimulacaoGarantia - 1] ?? []),
  })),
  answer(validateContractingPermission, ({ body, customer, bank }) => {
    const { terms, kinds } = findSimulation(customer, body.numeroSimulacaoCredito);
    // Worked out now and not when simulating, because a loan taken in between reduces what is
    // left.
    const available = availableTo(customer, kinds, bank.clock.now());
    if (terms.amount <= available) return { indicadorContratacaoPermitido: 'S' };
    // The app needs both an amount and a guarantee number above zero to show a lower offer, so the
    // same guarantees are stored again under a new number. Without guarantees the number is 0, and
    // the occurrence's texts are shown instead. If R$ 90.000,00 is asked and R$ 58.600,00
    // available, the latter is offered.
    return {
      indicadorContratacaoPermitido: 'N',
      valorDisponivelContratacao: reais(available),
      numeroSimulacaoGarantiaNovo: kinds.length > 0 ? deskOf(customer).analyses.push(kinds) : 0,
      listaOcorrencia: [
        {
          textoOcorrencia: 'O valor passa do limite da empresa.',
          textoSugestaoProcedimento: 'Ofereça garantias ou peça um valor menor.',
        },
      ],
    };
  }),
];
