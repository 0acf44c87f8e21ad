import { shift } from '@/core/date/shift';
import {
  type Account,
  accountInUse,
  addUp,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  cents,
  checkArrears,
  currentAccountOf,
  freeRefundOf,
  isInArrears,
  isLentTo,
  isPromisedElsewhere,
  isRunning,
  type Loan,
  type NewLoan,
  notify,
  ofHolders,
  openLoan,
  openRefundOf,
  promiseRefund,
  reais,
  refuse,
  type Scheduled,
  type Session,
  thirteenthOf,
  wireDay,
  writeMoney,
} from '@/sandbox';
import { waitingProposalsOf } from '../contracts/sandbox';
import { CreditType, GracePeriodType, CreditLineCodes as Line } from './codes';
import type { CreditLine } from './line';
import { getCreditLinesForClient, getQueryLimits } from './operations';

/** A contract that is about to be made. `body` is the whole proposal, including the data from additional steps. */
export interface Lending {
  bank: Bank;
  customer: Customer;
  body: Record<string, any>;
  terms: NewLoan;
  /** Without it, nobody has read any terms. */
  session?: Session;
}

/** A credit line of the sandbox. Amounts are in cents. */
export interface SampleLine {
  code: number;
  name: string;
  /** Defaults to personal customers with a current account. */
  isOpenTo?(customer: Customer): boolean;
  monthlyRate: number;
  /** Lower rates for customers of partner sellers, by the number of their agreement. */
  partnerRates?: Record<number, number | undefined>;
  /** How the instalments are taken from money that is owed to the customer. Otherwise they are debited from the account. */
  deduction?: string;
  /** Months between two instalments. Defaults to one. */
  every?: number;
  /** Whoever pays all instalments on time gets a part of the interest back at the end. */
  hasCashback?: boolean;
  /** The customer can move a part of the overdraft limit to this line. */
  takesLimit?: boolean;
  /** The minimum and maximum number of instalments. */
  counts: [number, number];
  /** The minimum amount. Defaults to a hundred reais. */
  least?: number;
  /** Running loans on this line reduce the limit. */
  limit: number | ((customer: Customer) => number);
  /** The codes of other credit that is taken from the same limit. */
  limitServes?: number[];
  /** Additional fields of the bank's answer, and replacements for the usual ones. */
  record?: Partial<CreditLine> | ((today: Date, customer: Customer) => Partial<CreditLine>);
  /** Replaces `lendToAccount`. It checks what the line requires, creates the loan and moves the money. */
  lend?(lending: Lending): Loan;
}

/** In per cent, for lines with cashback. */
export const INTEREST_BACK = 5;

const catalogue: SampleLine[] = [];

/**
 * Call this in a feature's `sandbox.ts` to add its credit lines. Lines with the same code must have different agreement numbers.
 */
export const offerLines = (...lines: SampleLine[]) => void catalogue.push(...lines);

/** Whoever is using an account without credit reads in the menu that they have to log in with their current account. */
const isExcluded = (customer: Customer) => {
  const account = accountInUse(customer);
  return account !== undefined && !isLentTo(account);
};

export const isHolder = (customer: Customer) =>
  customer.mode === 'PF' && customer.guardians.length === 0 && customer.accounts.length > 0 && !isExcluded(customer);

/** Creates the loan and pays the money into the current account, or into the one that a customer without an account has named. */
export function lendToAccount({ bank, customer, terms, body: { bankData } }: Lending): Loan {
  const loan = bank.lend(terms);
  const to = currentAccountOf(customer);
  if (to) bank.move({ to, amount: loan.amount, description: `Empréstimo ${loan.line.name}`, reference: loan.contract });
  else if (bankData) {
    const mensagem = `Enviamos ${writeMoney(loan.amount)} para a sua conta ${bankData.conta}, ${bankData.banco.nomeBanco}.`;
    notify(bank, customer, { ...CATEGORIES.notice, titulo: `Empréstimo ${loan.line.name}`, mensagem, opens: openLoan(loan) });
  }
  return loan;
}

/** The amounts that the customer has moved to each line, by the line's code. */
export const addedLimitsOf = ({ records }: Customer) =>
  records('added credit limits', (): Record<number, number | undefined> => ({}));

/** By how much the limits of overdrafts were lowered for that. The holders of a joint account share its overdraft. */
export const movedLimitOf = (account: Account) =>
  ofHolders(account, (holder) => Object.values(addedLimitsOf(holder))).reduce<number>((sum, moved = 0) => sum + moved, 0);

/** The unused part of the overdraft, which can be moved to a loan. */
export function revolvingLimitOf(customer: Customer, today: Date): number {
  if (isInArrears(customer, today)) return 0;
  const { overdraft = 0, balance = 0 } = currentAccountOf(customer) ?? {};
  return Math.max(overdraft + Math.min(balance, 0), 0);
}

/** What was lent on this line, as long as that hasn't been repaid, and what will be lent as soon as documents arrive. */
export const runningOn = (customer: Customer, code: number) =>
  addUp(
    [...customer.loans.filter(isRunning), ...waitingProposalsOf(customer)].flatMap(({ line, amount }) =>
      line.code === code ? amount : [],
    ),
  );

export const leastOf = ({ least = 10_000 }: SampleLine) => least;

/** 0 if less is left than the line lends. */
export function limitLeft(line: SampleLine, customer: Customer, today: Date): number {
  if (isInArrears(customer, today)) return 0;
  const { code, limit, limitServes = [] } = line;
  const whole = (typeof limit === 'function' ? limit(customer) : limit) + (addedLimitsOf(customer)[code] ?? 0);
  const used = addUp([code, ...limitServes].map((each) => runningOn(customer, each)));
  return whole - used < leastOf(line) ? 0 : whole - used;
}

export function recordOf(line: SampleLine, customer: Customer, today: Date): CreditLine {
  return {
    codigoLinhaCredito: line.code,
    nomeLinhaCredito: line.name,
    codigoTipoCredito: CreditType.NOVO,
    numeroConvenio: 0,
    percentualMinimoJuro: line.monthlyRate,
    quantidadeMaximoParcela: line.counts[1],
    valorMinimoOperacao: reais(leastOf(line)),
    valorLimiteDisponivel: reais(limitLeft(line, customer, today)),
    codigoTipoCarencia: GracePeriodType.DD_MM_AAAA,
    diaVencimento: 0,
    dataMinimoPrimeiroParcela: wireDay(shift(today, 1, 'M')),
    dataMaximoPrimeiroParcela: wireDay(shift(today, 3, 'M')),
    indicadorCashbackLinhaCredito: line.hasCashback ? 'S' : 'N',
    indicadorPulaParcela: 'N',
    ...(line.takesLimit && {
      indicadorTransferenciaAutomaticoAutorizado: 'S',
      valorLimiteRotativo: reais(revolvingLimitOf(customer, today)),
    }),
    ...(typeof line.record === 'function' ? line.record(today, customer) : line.record),
  };
}

/** A line's limit if there is no guarantee: at most so many months' income, and nothing for whoever has none. `most` is in cents. */
export const monthsOfIncome =
  (months: number, most: number) =>
  ({ registration: { income = 0 } }: Customer) =>
    Math.min(most, months * cents(income));

export const linesOf = (customer: Customer) =>
  isExcluded(customer) ? [] : catalogue.filter(({ isOpenTo = isHolder }) => isOpenTo(customer));

/** Credit with which customers pay others. It has no limit of its own. */
export const PURCHASE_CREDIT = { pix: 2791, charge: 2990 };

/** What customers can still borrow to pay others: nothing if they can't borrow at all. */
export const leftForPurchases = (customer: Customer, today: Date) =>
  Math.max(
    0,
    ...linesOf(customer).flatMap((line) =>
      line.limitServes?.includes(PURCHASE_CREDIT.pix) ? limitLeft(line, customer, today) : [],
    ),
  );

export function findLine(customer: Customer, today: Date, named: { codigoLinhaCredito?: number; numeroConvenio?: number }) {
  const ofCode = linesOf(customer).filter(({ code }) => code === named.codigoLinhaCredito);
  const line = ofCode.find((each) => recordOf(each, customer, today).numeroConvenio === named.numeroConvenio) ?? ofCode[0];
  if (!line) throw refuse(422, 'Esta linha de crédito não está disponível para você');
  return line;
}

function repaidOn(day: Date) {
  const date = wireDay(day);
  return { codigoTipoCredito: CreditType.ANTECIPE, dataMinimoPrimeiroParcela: date, dataMaximoPrimeiroParcela: date };
}

/** The next such date that is at least a month away. */
function paidOn(today: Date, month: number, day: number) {
  const thisYear = new Date(today.getFullYear(), month - 1, day);
  return repaidOn(thisYear > shift(today, 1, 'M') ? thisYear : shift(thisYear, 1, 'y'));
}

/**
 * In reais. Up to the amount that the tax authority has announced, the bank advances a refund without the receipt. What it has
 * already advanced isn't part of it.
 */
export function knownRefundOf(customer: Customer, today: Date): number {
  const refund = openRefundOf(customer, today);
  return refund ? reais(freeRefundOf(refund)) : 0;
}

const taxRefund: SampleLine = {
  code: Line.ANTECIPE_IRPF,
  name: 'Antecipação do IRPF',
  monthlyRate: 1.99,
  counts: [1, 1],
  isOpenTo: (customer) => isHolder(customer) && !isPromisedElsewhere(customer.taxRefund, currentAccountOf(customer)),
  limit: 2_000_000,
  record(today, customer) {
    const refund = openRefundOf(customer, today);
    return {
      ...(refund ? repaidOn(refund.date) : paidOn(today, 9, 30)),
      valorDevolucaoImpostoRenda: knownRefundOf(customer, today),
      permiteInformarReciboIRPF: true,
    };
  },
  lend(lending) {
    const { bank, customer } = lending;
    const loan = lendToAccount(lending);
    const refund = openRefundOf(customer, bank.clock.now());
    if (refund) promiseRefund(bank, refund, loan);
    return loan;
  },
};

/** A salary only repays what is debited from the account into which it's paid. */
const repays = (customer: Customer, salary?: Pick<Scheduled, 'to'>) =>
  salary !== undefined && salary.to === currentAccountOf(customer);

offerLines(
  {
    code: Line.CREDITO_AUTOMATICO,
    name: 'Crédito Automático',
    monthlyRate: 3.49,
    counts: [2, 72],
    limit: monthsOfIncome(4, 1_200_000),
    limitServes: Object.values(PURCHASE_CREDIT),
    takesLimit: true,
    record: { indicadorPulaParcela: 'S' },
  },
  {
    code: 2991,
    name: 'Crédito Salário',
    isOpenTo: (customer) => isHolder(customer) && repays(customer, customer.salary?.next),
    monthlyRate: 2.79,
    counts: [2, 48],
    least: 50_000,
    limit: 800_000,
    hasCashback: true,
    record: { codigoTipoCarencia: GracePeriodType.DD },
  },
  {
    code: Line.CREDITO_AUTOMATICO_NC,
    name: 'Crédito Automático',
    isOpenTo: ({ mode }) => mode === 'NC',
    monthlyRate: 4.9,
    counts: [2, 24],
    limit: monthsOfIncome(4, 250_000),
    record: { codigoTipoCarencia: GracePeriodType.MM_AAAA },
  },
  {
    code: Line.ANTECIPE_DECIMO,
    name: 'Antecipação do 13º salário',
    monthlyRate: 2.49,
    counts: [1, 1],
    isOpenTo: (customer) => isHolder(customer) && repays(customer, thirteenthOf(customer)),
    limit: (customer) => Math.min(420_000, thirteenthOf(customer)?.amount ?? 0),
    // On the day after, the money is there.
    record: (today, customer) => repaidOn(shift(thirteenthOf(customer)?.date ?? today, 1, 'd')),
  },
  taxRefund,
);

/** The introductions that the customer has already seen. */
export const introductionsOf = ({ records }: Customer) => records('credit introductions', () => new Set<string>());

export const answers = [
  answer(getCreditLinesForClient, ({ customer, bank }) => {
    checkArrears(customer, bank.clock.now());
    return {
      indicadorSplashPortabilidade: introductionsOf(customer).has('portability') ? 'N' : 'S',
      listaLinhaCredito: linesOf(customer).map((line) => recordOf(line, customer, bank.clock.now())),
    };
  }),
  answer(getQueryLimits, ({ customer, bank }) => {
    checkArrears(customer, bank.clock.now());
    const line = linesOf(customer).find(({ code }) => code === Line.ESTRUTURADO);
    const most = line ? reais(limitLeft(line, customer, bank.clock.now())) : 0;
    return { existeOferta: most > 0, valorMinimoOperacao: reais(line ? leastOf(line) : 10_000), valorMaximoOperacao: most };
  }),
];
