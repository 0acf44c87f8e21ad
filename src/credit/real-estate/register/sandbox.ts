import { shift } from '@/core/date/shift';
import {
  type Bank,
  type Customer,
  examine,
  firstDueAfter,
  type LoanTerms,
  numberFor,
  partOf,
  refuse,
  writeMoney,
} from '@/sandbox';
import { faseList, stateList } from '../constants';

// The sandbox's data about home loans. Amounts are in cents.

/** Added to the loan. */
export const COSTS = { valuation: 310_000, registration: 140_000, insurancePercent: 1 };
export const insuranceOf = ({ amount }: Pick<LoanTerms, 'amount'>) => partOf(amount, COSTS.insurancePercent, 100);

/** Only homes that the customer doesn't live in are taxed. */
export function termsFor(amount: number, count: number, propertyType: string): LoanTerms {
  const isHome = propertyType === '1';
  const expenses = COSTS.valuation + COSTS.registration;
  return { amount, count, premium: insuranceOf({ amount }), expenses, monthlyRate: isHome ? 0.82 : 0.98, isTaxed: !isHome };
}

export function checkAmount(amount: number, propertyValue: number): void {
  const [least, most] = [3_000_000, partOf(propertyValue, 80, 100)];
  if (amount < least) throw refuse(422, `Financiamos a partir de ${writeMoney(least)}`);
  if (amount > most) throw refuse(422, `Para este imóvel, financiamos até ${writeMoney(most)}`);
}

export interface KeptSimulation {
  number: number;
  terms: LoanTerms;
  propertyValue: number;
  /** "1" if the customer will live there. */
  propertyType: string;
  /** The name of the home, if the bank knows it. */
  home?: string;
}

const sample: KeptSimulation = {
  number: 49_871,
  terms: termsFor(24_000_000, 240, '1'),
  propertyValue: 32_000_000,
  propertyType: '1',
};
/** Marina has begun to apply for a loan. */
const hasBegun = ({ mainHolder: { name }, isNewcomer }: Customer) => name.startsWith('Marina') && !isNewcomer;

export const simulationsOf = (customer: Customer) =>
  customer.interim('home simulations', (): KeptSimulation[] => (hasBegun(customer) ? [sample] : []));

export function findSimulation(customer: Customer, number: string | number): KeptSimulation {
  const found = simulationsOf(customer).find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Simulação não encontrada');
  return found;
}

export function keepSimulation(bank: Bank, customer: Customer, simulation: Omit<KeptSimulation, 'number'>): KeptSimulation {
  const kept = { number: numberFor(bank, 'home simulation', 50_000), ...simulation };
  simulationsOf(customer).unshift(kept);
  return kept;
}

export interface KeptProposal {
  number: number;
  simulation: KeptSimulation;
  /** The state of each phase by its code. */
  phases: Record<number, number>;
  /** The day of the month on which the customer wants to pay. */
  day?: number;
  /** Set once the bank has prepared the contract. */
  contract?: 'unsigned' | 'signed';
  ending?: 'cancelled' | 'contracted';
}

/**
 * What the contract says if it's prepared today. The first instalment is one to two months away. Until the customer has chosen the day, it's
 * as late as possible, so no choice makes the instalments higher than those that the customer has accepted.
 */
export function termsOf(terms: LoanTerms, today: Date, day?: number): LoanTerms {
  const earliest = firstDueAfter(today);
  const latest = shift(earliest, 1, 'M');
  if (!day) return { ...terms, firstDue: latest };
  const thisMonth = new Date(earliest.getFullYear(), earliest.getMonth(), day);
  return { ...terms, firstDue: thisMonth >= earliest ? thisMonth : shift(thisMonth, 1, 'M') };
}

const PHASES = Object.values(faseList);
export const newPhases = () => Object.fromEntries(PHASES.map((phase): [number, number] => [phase, stateList.NOT_STARTED]));

export const proposalsOf = (customer: Customer) =>
  customer.records('home proposals', (): KeptProposal[] =>
    hasBegun(customer) ? [{ number: 6_912, simulation: sample, phases: newPhases() }] : [],
  );

/** A proposal is created when the customer completes the first phase. */
export function createProposal(bank: Bank, customer: Customer, simulationNumber: string | number): KeptProposal {
  const simulation = findSimulation(customer, simulationNumber);
  const proposal: KeptProposal = { number: numberFor(bank, 'home proposal', 7_000), simulation, phases: newPhases() };
  proposalsOf(customer).unshift(proposal);
  return proposal;
}

export function findProposal(customer: Customer, number: string | number): KeptProposal {
  const found = proposalsOf(customer).find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Proposta não encontrada');
  return found;
}

/** Hiring becomes possible once all other phases are complete. */
export function setPhase({ phases }: KeptProposal, phase: number, state: number) {
  phases[phase] = state;
  // A proposal that has been sent can't be sent again.
  if (phase === faseList.HIRING || phases[faseList.HIRING] > stateList.IN_PROGRESS) return;
  const isReady = PHASES.every((each) => each === faseList.HIRING || phases[each] === stateList.COMPLETED);
  phases[faseList.HIRING] = isReady ? stateList.IN_PROGRESS : stateList.NOT_STARTED;
}

/** How long the sandbox's analysts take. */
const ANALYSIS_SECONDS = 4;

/** The customer doesn't wait for the other phases. */
const DECISIONS: Record<number, Record<number, string | undefined> | undefined> = {
  [faseList.CREDIT_ANALYSIS]: {
    [stateList.COMPLETED]: 'Crédito imobiliário aprovado',
    [stateList.REJECTED]: 'Crédito imobiliário não aprovado',
  },
  [faseList.DOCUMENTATION]: {
    [stateList.COMPLETED]: 'Crédito imobiliário: documentos aceitos',
    [stateList.PENDING]: 'Crédito imobiliário: documento devolvido',
  },
  [faseList.HIRING]: {
    [stateList.IN_ANALYSIS]: 'Crédito imobiliário: contrato pronto para assinar',
    [stateList.COMPLETED]: 'Contrato registrado: seu financiamento começou',
  },
};

/** Leaves the phase with the bank for a while. `decide` then returns its new state. */
export function analysePhase(bank: Bank, customer: Customer, proposal: KeptProposal, phase: number, decide: () => number) {
  setPhase(proposal, phase, stateList.IN_ANALYSIS);
  examine(bank, customer, ANALYSIS_SECONDS, () => {
    if (proposal.ending || proposal.phases[phase] !== stateList.IN_ANALYSIS) return undefined;
    const state = decide();
    setPhase(proposal, phase, state);
    const titulo = DECISIONS[phase]?.[state];
    return titulo
      ? { titulo, mensagem: `Veja os próximos passos da proposta ${proposal.number}.`, opens: { opr: 'RealEstateCredit' } }
      : undefined;
  });
}

export function situationOf({ phases, contract, ending }: KeptProposal): string {
  const isAny = (...states: number[]) => Object.values(phases).some((state) => states.includes(state));
  if (ending) return ending === 'cancelled' ? 'Cancelada' : 'Contratada';
  if (contract) return contract === 'signed' ? 'Contrato em registro' : 'Contrato para assinar';
  if (isAny(stateList.REJECTED)) return 'Não aprovada';
  if (phases[faseList.HIRING] === stateList.IN_PROGRESS) return 'Pronta para contratar';
  if (isAny(stateList.PENDING)) return 'Com pendência';
  return isAny(stateList.WAITING, stateList.IN_ANALYSIS) ? 'Em análise' : 'Em preenchimento';
}
