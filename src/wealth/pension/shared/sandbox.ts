import { shift } from '@/core/date/shift';
import { apportion } from '@/core/text/apportion';
import {
  type Account,
  addUp,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  dayText,
  investing,
  partOf,
  reais,
  refuse,
} from '@/sandbox';
import {
  consultAvailableInvestmentRequest,
  consultContractInvestmentRequest,
  consultPepCustomer,
  detailEnrollmentRequest,
  doPostQuessel,
  enrollmentRequest,
  getScreenTexts,
  type OfPlan,
  planBalanceRequest,
  REGRESSIVE_TAX,
} from './operations';

// biome-ignore format: a table
export const FUNDS = [
  { id: 11, name: 'Rodudoz Renda Fixa', risk: 'baixo', fee: 0.8, rate: 0.8, swing: 0.04, aim: 'Acompanha os juros do dia a dia com títulos públicos e de grandes bancos.' },
  { id: 12, name: 'Rodudoz Inflação', risk: 'médio', fee: 1, rate: 0.9, swing: 0.5, aim: 'Protege o poder de compra com títulos públicos corrigidos pela inflação.' },
  { id: 13, name: 'Rodudoz Multimercado', risk: 'médio', fee: 1.5, rate: 1, swing: 0.9, aim: 'Combina juros, moedas e ações, conforme o momento da economia.' },
  { id: 14, name: 'Rodudoz Ações', risk: 'alto', fee: 2, rate: 1.2, swing: 2.6, aim: 'Investe em ações de empresas brasileiras, para quem tem muitos anos pela frente.' },
];
type Fund = (typeof FUNDS)[number];

/** Percentages or cents, in the order of `FUNDS`. */
export type ByFund = number[];

interface PlanEntry {
  date: Date;
  kind: 'contribution' | 'yield' | 'withdrawal' | 'reallocation';
  text: string;
  parts: ByFund;
}

export interface PlanTerms {
  name: string;
  participant: string;
  nickname?: string;
  isJunior?: boolean;
  /** In a PGBL plan, the whole withdrawal is taxed, in a VGBL plan only the yield. */
  modality: 'PGBL' | 'VGBL';
  taxation: number;
  exit: Date;
  /** In cents. */
  monthly: number;
  /** How contributions are divided. */
  direction: ByFund;
  /** The account that pays the monthly contribution. */
  account: Account;
  /** Defaults to the day of the month on which the plan began. */
  debitDay?: number;
  /** The monthly price of the risk covers, in cents. It isn't added to the balance. */
  premium?: number;
}

export interface HeldPlan extends PlanTerms {
  number: string;
  began: Date;
  entries: PlanEntry[];
  /** Contributions that are added as soon as they have been paid. */
  awaited: { amount: number; direction: ByFund; isPaid(): boolean }[];
}

export const LEAST_CONTRIBUTION = 5000;
export const YEARLY_GROWTH = 1.06;
const GRACE_DAYS = 60;

export const heldIn = ({ entries }: HeldPlan): ByFund => FUNDS.map((_, place) => addUp(entries.map(({ parts }) => parts[place])));
export const balanceOf = (plan: HeldPlan) => addUp(heldIn(plan));
/** Needed by the bank's portfolio to calculate the yield. */
export const movementsOf = ({ entries }: HeldPlan) =>
  entries.map(({ kind, date, parts }) => ({ kind, date, amount: addUp(parts) }));
export const graceOf = ({ began }: HeldPlan, now: Date) => Math.max(0, GRACE_DAYS - Math.floor((+now - +began) / 86_400_000));

/** Politically exposed, in this case. */
export const isExposed = ({ name }: Pick<Customer, 'name'>) => name.startsWith('Bento');

/** How the pension company reports an error. */
export const refusal = (textoDescricaoErro: string): any => ({
  quantidadeErro: 1,
  quantidadeOcorrenciaErro: 1,
  listaErro: [{ textoDescricaoErro }],
});

export function contribute(plan: HeldPlan, amount: number, text: string, date: Date, direction = plan.direction) {
  plan.entries.push({ date, kind: 'contribution', text, parts: apportion(amount, direction) });
}

/** How the payment appears on the account statement. */
const contributionTo = ({ name: counterpart }: Pick<PlanTerms, 'name'>) => ({ description: 'Previdência', counterpart });

function earn(plan: HeldPlan, date: Date) {
  const parts = heldIn(plan).map((held, place) => partOf(held, investing.rateIn(FUNDS[place], date), 100));
  if (parts.some(Boolean)) plan.entries.push({ date, kind: 'yield', text: 'Rendimento', parts });
}

function dueIn({ began, debitDay }: HeldPlan, month: number): Date {
  const due = shift(began, month, 'M');
  if (debitDay) due.setDate(debitDay);
  return due;
}

/**
 * Schedules the monthly contribution, so that it appears among the account's future entries. If the account lacks the money, the
 * month is skipped.
 */
function planMonth(bank: Bank, plan: HeldPlan, month: number) {
  const date = dueIn(plan, month);
  const amount = plan.monthly + (plan.premium ?? 0);
  function pass(isPaid: boolean) {
    earn(plan, date);
    if (isPaid && plan.monthly > 0) contribute(plan, plan.monthly, 'Contribuição mensal', date);
    planMonth(bank, plan, month + 1);
  }
  if (amount === 0) bank.clock.at(date, () => pass(false));
  else bank.schedule({ ...contributionTo(plan), from: plan.account, amount, date, onEnd: (ending) => pass(ending === 'done') });
}

function begin(bank: Bank, terms: PlanTerms, began: Date): HeldPlan {
  const numbers = bank.records('pension numbers', () => ({ last: 4_810_200 }));
  numbers.last += 1;
  return { ...terms, number: String(numbers.last), began, entries: [], awaited: [] };
}

/** The plan's balance consists of the monthly payments found in the account, plus their yield. */
function continuePlan(bank: Bank, terms: PlanTerms): HeldPlan[] {
  const { description, counterpart } = contributionTo(terms);
  const paid = terms.account.entries.filter((entry) => entry.description === description && entry.counterpart === counterpart);
  if (paid.length === 0) return [];
  const plan = begin(bank, terms, paid[0].date);
  for (const [month, { date, amount }] of paid.entries()) {
    earn(plan, date);
    contribute(plan, -amount, month === 0 ? 'Contribuição inicial' : 'Contribuição mensal', date);
  }
  planMonth(bank, plan, paid.length);
  return [plan];
}

function samplePlans(bank: Bank, { name, accounts: [account] }: Customer): HeldPlan[] {
  if (!account) return [];
  const exit = (years: number) => shift(bank.clock.now(), 12 * years, 'M');
  const own = { account, name: 'Rodudoz Futuro', participant: name, modality: 'PGBL', taxation: REGRESSIVE_TAX } as const;
  const child = { account, name: 'Rodudoz Júnior', participant: 'Lia Duarte Alves', nickname: 'Faculdade da Lia' } as const;
  const allSafe = [100, 0, 0, 0];
  const [monthly, direction] = isExposed({ name }) ? [20_000, allSafe] : [30_000, [60, 25, 15, 0]];
  return [
    { ...own, exit: exit(24), monthly, direction },
    { ...child, isJunior: true, modality: 'VGBL', taxation: 1, exit: exit(6), monthly: 15_000, direction: allSafe } as const,
  ].flatMap((terms) => continuePlan(bank, terms));
}

export function plansOf(bank: Bank, customer: Customer): HeldPlan[] {
  const plans = customer.records('pension plans', () => samplePlans(bank, customer));
  for (const plan of plans) {
    const paid = plan.awaited.filter((each) => each.isPaid());
    for (const { amount, direction } of paid) contribute(plan, amount, 'Aporte extra', bank.clock.now(), direction);
    plan.awaited = plan.awaited.filter((each) => !paid.includes(each));
  }
  return plans;
}

/** Creates a plan today, with its first monthly contribution and the initial one. */
export function addPlan(bank: Bank, customer: Customer, terms: PlanTerms, initial: number): HeldPlan {
  const plans = plansOf(bank, customer);
  const paid = terms.monthly + initial;
  const amount = paid + (terms.premium ?? 0);
  bank.move({ ...contributionTo(terms), from: terms.account, amount, sparesOverdraft: true });
  const plan = begin(bank, terms, bank.clock.now());
  contribute(plan, paid, 'Contribuição inicial', plan.began);
  planMonth(bank, plan, 1);
  plans.push(plan);
  return plan;
}

export function findPlan({ bank, customer }: { bank: Bank; customer: Customer }, number: string): HeldPlan {
  const plan = plansOf(bank, customer).find((each) => each.number === String(number));
  if (!plan) throw refuse(404, 'Plano não encontrado');
  return plan;
}

export const planIn = (visit: CustomerVisit<OfPlan>) => findPlan(visit, visit.body.matricula);

/** The yield over the last months, in per cent. */
export function yieldOver(fund: Fund, months: number, now: Date): number {
  const rates = Array.from({ length: months }, (_, back) => investing.rateIn(fund, shift(now, -back, 'M')));
  return Number(((rates.reduce((grown, rate) => grown * (1 + rate / 100), 1) - 1) * 100).toFixed(2));
}

export function directionOf(
  shares: { numeroIdentificadorUnicoInvestimento: number; numeroPercentualAlocacao: number }[],
): ByFund {
  const direction = FUNDS.map(
    ({ id }) => shares.find((each) => each.numeroIdentificadorUnicoInvestimento === id)?.numeroPercentualAlocacao ?? 0,
  );
  if (addUp(direction) !== 100 || direction.some((share) => share < 0)) throw refuse(422, 'A distribuição deve somar 100%');
  return direction;
}

export const describeFunds = (direction: ByFund, now: Date) =>
  FUNDS.map((fund, place) => ({
    id: fund.id,
    textoNomeInvestimento: fund.name,
    numeroTarifa: fund.fee,
    textoGravacaoRisco: fund.risk,
    valorRentabilidadeDozeMeses: yieldOver(fund, 12, now),
    percentualDirecionamento: direction[place],
  }));

function fundsOf(visit: CustomerVisit<OfPlan>, isContracted: boolean) {
  const plan = planIn(visit);
  const held = heldIn(plan);
  const all = describeFunds(plan.direction, visit.bank.clock.now());
  return { listaInvestimento: all.filter((_, place) => (held[place] > 0 || plan.direction[place] > 0) === isContracted) };
}

const TEXTS: Record<string, Record<string, string>> = {
  rentabilidade: {
    txtDisclaimer: 'A rentabilidade passada não garante resultados futuros.',
    txtDisclaimerTwo: 'Os percentuais já descontam a taxa de administração (TAF), mas não os impostos.',
  },
  aporte: {
    txtContribuicoesAporte: 'O aporte extra não altera a sua contribuição mensal.',
    txtSimulacaoAporte: 'A simulação considera um rendimento de 6% ao ano e não é garantia de resultado.',
  },
  oferta: { txtOferta: 'Um aporte ainda neste ano pode reduzir o seu Imposto de Renda.' },
  resgate: { txtResgate: 'Os valores são estimados e podem mudar até o dia do crédito.' },
  realocacao: { txtRealocacao: 'Realocar não tem custo nem imposto, e vale também para as próximas contribuições.' },
};

export const answers = [
  answer(enrollmentRequest, ({ bank, customer }) => ({
    respostaConsultar: {
      listaMatriculas: plansOf(bank, customer).map((plan) => ({
        numeroMatricula: plan.number,
        nomeProdutoPlano: plan.name,
        nomeApelidoPlano: plan.nickname ?? '',
        nomeParticipante: plan.participant,
        indicadorPlanoJovem: plan.isJunior ? 'S' : 'N',
        valorSaldo: reais(balanceOf(plan)),
      })),
    },
  })),
  answer(detailEnrollmentRequest, (visit) => {
    const plan = planIn(visit);
    const held = heldIn(plan);
    const numeroCarencia = graceOf(plan, visit.bank.clock.now());
    const funds = FUNDS.map(({ id, name }, place) => ({
      id,
      textoNome: name,
      numeroCarencia,
      valorSaldo: reais(held[place]),
    })).filter(({ valorSaldo }) => valorSaldo > 0);
    return {
      quantidadeErro: 0,
      textoRespostaConsultar: {
        textoDataSaida: dayText(plan.exit),
        dataInscricao: dayText(plan.began),
        numeroProposta: Number(plan.number),
        textoModalidade: plan.modality,
        numeroTipoTributacao: plan.taxation,
        valorContribuicaoMensal: reais(plan.monthly),
        valorMinimoAporte: reais(LEAST_CONTRIBUTION),
        valorDisponivelResgate: numeroCarencia > 0 ? 0 : reais(addUp(held)),
        indicadorMultiploFundo: funds.length > 1,
        funds,
      },
    };
  }),
  answer(
    planBalanceRequest,
    (visit) => ({
      investimentos: heldIn(planIn(visit)).flatMap((held, place) =>
        held > 0 ? [{ id: FUNDS[place].id, nome: FUNDS[place].name, lancamentosParticipante: reais(held) }] : [],
      ),
    }),
    { fields: { dataInicio: '1900-01-01' } },
  ),
  answer(consultContractInvestmentRequest, (visit) => fundsOf(visit, true)),
  answer(consultAvailableInvestmentRequest, (visit) => fundsOf(visit, false)),
  answer(getScreenTexts, ({ body }) => ({
    retornoConsultar: {
      listaConteudo: Object.entries(TEXTS[body.grupo] ?? {})
        .filter(([name]) => !body.parametro || body.parametro === name)
        .map(([textoNomeCampo, textoDescricao]) => ({ textoNomeCampo, textoDescricao })),
    },
  })),
  answer(consultPepCustomer, ({ customer }) => ({ textoPessoaPoliticoExposicao: isExposed(customer) ? 'S' : 'N' })),
  answer(doPostQuessel, () => ({ status: 'OK' })),
];
