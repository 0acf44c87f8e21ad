import { shift } from '@/core/date/shift';
import { Money } from '@/core/text';
import {
  arrearsText,
  type Bank,
  type Customer,
  examine,
  isRunning,
  type Loan,
  type LoanTerms,
  numberFor,
  overdueInstalments,
  partOf,
  quote,
  RURAL_LINE,
  refuse,
  ruralReleaseNumber,
  writeMoney,
} from '@/sandbox';
import { FORMALIZACAO_OPERACOES } from '../../signing/operations';
import { awaitSignature } from '../../signing/sandbox';
import { ProposalState as State } from '../codes';
import type { PlantingDates, SoilAndSeed } from '../planting/operations';
import { timesQuantity } from '../quantities';
import { findItem, type Item } from './items/sandbox';

// The sandbox's data about a farmer's credit. Amounts are in cents.

/** The amounts for goods and services are per hectare or animal, the total is for all of them. */
interface BudgetPhase {
  name: string;
  goods: number;
  services: number;
  total: number;
}

/** An insurance that the proposal includes. */
export interface KeptInsurance {
  /** The insurer's number. */
  number: number;
  code: number;
  name: string;
  /** The premium in thousandths of the proposal's cost. */
  part: number;
  /** Whether the premium is part of the loan. Otherwise it's debited when the credit is released. */
  isFinanced: boolean;
}

export interface KeptProposal {
  number: number;
  item: Item;
  /** In hectares or animals. */
  size: number;
  /** What the customer asked for at first, which the proposal can cover again. Only set if the size has been changed since. */
  firstSize?: number;
  expectedYield: number;
  state: number;
  /** The reason why the bank has returned or refused it. */
  reason?: string;
  /** Newest first. */
  history: { state: number; date: Date }[];
  soil?: SoilAndSeed;
  /** The month that stands for the planting period. */
  plantingMonth?: number;
  planting?: PlantingDates;
  /** The date of repayment, or of the first instalment. */
  due?: Date;
  /** Set if the customer has chosen a credit line and its instalments. */
  loan?: Pick<LoanTerms, 'count' | 'every' | 'monthlyRate' | 'paysGrace'>;
  /** Set if the customer has changed the bank's budget. */
  budget?: BudgetPhase[];
  insurances?: KeptInsurance[];
  /** The used area of each property by its code, and the codes of the mapped plots. */
  properties: Record<number, number>;
  plots: number[];
}

/** A part of the money that is paid out when its date has come and the customer requests it. */
export interface ReleaseInstalment {
  number: number;
  from: Date;
  amount: number;
  released: number;
}

/** A signed contract. The loans that it has been released in are among the customer's loans. */
export interface KeptOperation {
  /** The proposal had the same number. */
  number: number;
  item: Item;
  size: number;
  budget?: BudgetPhase[];
  amount: number;
  contractedOn: Date;
  /** The first instalment. */
  due: Date;
  loan: Pick<LoanTerms, 'count' | 'every' | 'monthlyRate' | 'paysGrace'>;
  insurances?: KeptInsurance[];
  releases: ReleaseInstalment[];
  /** Whatever was due after that day is due these months later. */
  extended?: { on: Date; months: number };
}

interface RuralCredit {
  proposals: KeptProposal[];
  operations: KeptOperation[];
}

export const ruralCreditOf = (bank: Bank, customer: Customer) =>
  customer.records('rural credit', (): RuralCredit => {
    if (!customer.isFarmer || customer.isNewcomer) return { proposals: [], operations: [] };
    const credit = sampleCredit(bank.clock.now(), customer);
    for (const proposal of credit.proposals) if (proposal.state === State.CONTRACT_READY) offerContract(bank, customer, proposal);
    return credit;
  });

function sampleCredit(today: Date, { loans }: Customer): RuralCredit {
  const proposal = (number: number, code: number, size: number, state: number): KeptProposal => {
    const item = findItem(code);
    const history = [{ state, date: shift(today, -3, 'd') }];
    return { number, item, size, expectedYield: item.yields[0], state, history, properties: { 7001: size }, plots: [] };
  };
  /** A contract that was signed when its first part was released. */
  const contracted = (number: number, code: number, size: number): KeptOperation[] => {
    const [loan] = loans.filter(isReleaseOf({ number }));
    if (!loan) return [];
    const operation = contractOf({ ...proposal(number, code, size, State.CONTRACTED), due: loan.instalments[0].due }, loan.date);
    operation.releases[0].released = loan.amount;
    return [operation];
  };
  return {
    proposals: [
      proposal(60_104, 102, 40, State.FILLING_IN),
      proposal(60_103, 101, 64, State.AWAITING_DOCUMENTS),
      proposal(60_102, 201, 60, State.CONTRACT_READY),
    ],
    operations: [...contracted(60_101, 103, 18), ...contracted(60_099, 202, 30)],
  };
}

export const budgetOf = ({ item, size, budget }: Pick<KeptProposal, 'item' | 'size' | 'budget'>): BudgetPhase[] =>
  budget ??
  Object.entries(item.phases).map(([name, [goods, services]]) => ({
    name,
    goods,
    services,
    total: timesQuantity(Money.fromCents(goods + services), size),
  }));

/** The amount that the proposal asks for. */
export const costOf = (proposal: Pick<KeptProposal, 'item' | 'size' | 'budget'>) =>
  budgetOf(proposal).reduce((sum, { total }) => sum + total, 0);

const dueOf = ({ due }: KeptProposal, today: Date) => due ?? shift(today, 12, 'M');

/** In per cent. */
const MONTHLY_RATE = 0.64;

const loanOf = ({ loan }: KeptProposal) => ({ count: 1, monthlyRate: MONTHLY_RATE, ...loan });

export const premiumOf = (proposal: Pick<KeptProposal, 'item' | 'size' | 'budget'>, { part }: Pick<KeptInsurance, 'part'>) =>
  partOf(costOf(proposal), part, 1000);

const financedPremium = (proposal: Pick<KeptProposal, 'item' | 'size' | 'budget' | 'insurances'>) =>
  (proposal.insurances ?? [])
    .filter(({ isFinanced }) => isFinanced)
    .reduce((sum, insurance) => sum + premiumOf(proposal, insurance), 0);

/** What the customer signs. */
export const termsOf = (proposal: KeptProposal, today: Date): LoanTerms => ({
  amount: costOf(proposal),
  ...loanOf(proposal),
  firstDue: dueOf(proposal, today),
  premium: financedPremium(proposal),
});

const isReleaseOf =
  ({ number }: Pick<KeptOperation, 'number'>) =>
  ({ line, reference }: Loan) =>
    line.code === RURAL_LINE && reference === String(number);

/** Each release is a loan of its own, whose number begins with that of the contract. */
export const nextReleaseOf = ({ loans }: Customer, operation: KeptOperation) =>
  ruralReleaseNumber(operation.number, loans.filter(isReleaseOf(operation)).length + 1);

/** The part of the contract that the customer has received and not yet paid back. */
export const debtsOf = ({ loans }: Customer, operation: KeptOperation) =>
  loans.filter(isReleaseOf(operation)).filter((loan) => isRunning(loan));

/** After a due date, the contract can only be paid, with the late charges: nothing is released or extended. */
export const isLate = ({ clock }: Bank, customer: Customer, operation: KeptOperation) =>
  debtsOf(customer, operation).some((loan) => overdueInstalments(loan, clock.now()).length > 0);

/** The contract's dates after today. Without any, nothing more can be released. */
export const duesLeft = ({ amount, loan, due, contractedOn, extended }: KeptOperation, today: Date) =>
  quote({ amount, ...loan, firstDue: due }, contractedOn)
    .dues.map((day) => (extended && day > extended.on ? shift(day, extended.months, 'M') : day))
    .filter((day) => day > today);

/**
 * The terms for an amount that is released today: it has the rate and the dates of the contract. The first release also contains
 * the financed insurance.
 */
export function termsOfRelease(operation: KeptOperation, amount: number, today: Date): LoanTerms {
  const { loan, releases } = operation;
  const dues = duesLeft(operation, today);
  if (dues.length === 0) throw refuse(422, 'O prazo para liberar este crédito terminou');
  const isFirst = releases.every(({ released }) => released === 0);
  return {
    amount,
    ...loan,
    count: dues.length,
    firstDue: dues[0],
    // From the contract's first instalment on, the interest is part of each one.
    paysGrace: loan.paysGrace && dues.length === loan.count,
    premium: isFirst ? financedPremium(operation) : 0,
  };
}

/** Adds the contract to the customer's pending signatures. */
function offerContract(bank: Bank, customer: Customer, proposal: KeptProposal) {
  const today = bank.clock.now();
  // The contract names the day, however much later the customer signs it.
  proposal.due = dueOf(proposal, today);
  const terms = termsOf(proposal, today);
  const documents = [
    {
      name: 'Cédula Rural Pignoratícia',
      lines: [
        `${customer.mainHolder.name} pagará ao Kovara ${writeMoney(terms.amount)}, com juros, depois da colheita ou da venda do rebanho.`,
        'O que o financiamento produz fica em garantia até o pagamento.',
      ],
    },
    {
      name: 'Condições Gerais do Crédito Rural',
      lines: ['O crédito é liberado em partes e só pode pagar o que está no orçamento da proposta.'],
    },
  ];
  const signature = {
    operationType: FORMALIZACAO_OPERACOES,
    numeroProposta: proposal.number,
    line: creditNameOf(proposal),
    terms,
    documents,
    requirement: 'Depois de assinar, você pede a liberação do crédito em partes.',
    onSigned: () => void contract(bank, customer, proposal),
    callOff: (reason = 'Você excluiu esta contratação em “Pendências”') => moveTo(bank, proposal, State.REFUSED, reason),
  } as const;
  awaitSignature(bank, customer, signature);
}

/** The name of the credit in every list, contract and statement. */
export const creditNameOf = ({ item }: { item: Item }) => `Custeio de ${item.name.toLowerCase()}`;

/** One third can be released each month, starting on the day of the contract. */
function contractOf(proposal: KeptProposal, today: Date): KeptOperation {
  const { number, item, size, budget, insurances } = proposal;
  const amount = costOf(proposal);
  const third = Math.floor(amount / 3);
  const releases = [third, third, amount - 2 * third].map((part, passed) => ({
    number: passed + 1,
    from: shift(today, passed, 'M'),
    amount: part,
    released: 0,
  }));
  const terms = { due: dueOf(proposal, today), loan: loanOf(proposal) };
  return { number, item, size, budget, insurances, amount, contractedOn: today, ...terms, releases };
}

export function addProposal(bank: Bank, customer: Customer, asked: Pick<KeptProposal, 'item' | 'size' | 'expectedYield'>) {
  const history = [{ state: State.FILLING_IN, date: bank.clock.now() }];
  const proposal: KeptProposal = {
    number: numberFor(bank, 'rural proposal', 60_200),
    state: State.FILLING_IN,
    history,
    properties: {},
    plots: [],
    ...asked,
  };
  ruralCreditOf(bank, customer).proposals.unshift(proposal);
  return proposal;
}

/** With `states`, the proposal must be in one of these states. */
export function findProposal(bank: Bank, customer: Customer, number: number, ...states: number[]): KeptProposal {
  const found = ruralCreditOf(bank, customer).proposals.find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Proposta não encontrada');
  if (states.length > 0 && !states.includes(found.state)) throw refuse(422, 'A proposta já passou desta etapa');
  return found;
}

export function findOperation(bank: Bank, customer: Customer, number: number): KeptOperation {
  const found = ruralCreditOf(bank, customer).operations.find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Operação não encontrada');
  return found;
}

export function moveTo(bank: Bank, proposal: KeptProposal, state: number, reason?: string) {
  Object.assign(proposal, { state, reason });
  proposal.history.unshift({ state, date: bank.clock.now() });
}

/** How long the sandbox's analysts take. */
const ANALYSIS_SECONDS = 10;

/** What the customer is told. Approved proposals only wait for their contract. */
const DECISIONS: Record<number, string | undefined> = {
  [State.DOCUMENT_RETURNED]: 'documento devolvido',
  [State.CONTRACT_READY]: 'contrato pronto',
  [State.REFUSED]: 'não aprovado',
};

function later(bank: Bank, customer: Customer, proposal: KeptProposal, decide: () => void) {
  const { state } = proposal;
  examine(bank, customer, ANALYSIS_SECONDS, () => {
    if (proposal.state !== state) return undefined;
    decide();
    const decision = DECISIONS[proposal.state];
    const mensagem = proposal.reason ?? 'Leia e assine o contrato para receber o crédito.';
    return decision
      ? { titulo: `${creditNameOf(proposal)}: ${decision}`, mensagem, opens: { opr: 'ProposalListScene' } }
      : undefined;
  });
}

/**
 * Checks the documents, then approves the credit and creates the contract. `findFault` returns the reason for returning a
 * document.
 */
export function analyse(bank: Bank, customer: Customer, proposal: KeptProposal, findFault: () => string | undefined) {
  moveTo(bank, proposal, State.IN_ANALYSIS);
  later(bank, customer, proposal, () => {
    const fault = findFault();
    if (fault) return moveTo(bank, proposal, State.DOCUMENT_RETURNED, fault);
    const hindrance = arrearsText(customer, bank.clock.now());
    if (hindrance) return moveTo(bank, proposal, State.REFUSED, hindrance);
    moveTo(bank, proposal, State.APPROVED);
    later(bank, customer, proposal, () => {
      moveTo(bank, proposal, State.CONTRACT_READY);
      offerContract(bank, customer, proposal);
    });
  });
}

/** After the signature, the proposal becomes a loan whose money can be released. */
export function contract(bank: Bank, customer: Customer, proposal: KeptProposal): KeptOperation {
  const credit = ruralCreditOf(bank, customer);
  const operation = contractOf(proposal, bank.clock.now());
  credit.proposals.splice(credit.proposals.indexOf(proposal), 1);
  credit.operations.unshift(operation);
  return operation;
}
