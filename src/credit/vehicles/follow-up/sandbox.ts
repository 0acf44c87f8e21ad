/*
 * Plays the bank's part for vehicle credit proposals: it keeps them in the customer's records,
 * prices them and moves them through their states. An analysis puts a proposal into a waiting
 * state, and a callback handed to `examine` decides the next one. Credit analysis leads to
 * approval or refusal, and paper analysis to a return or a contract that is ready. Changes of
 * state go through `moveTo`, which updates the details and the history together. Proposals are
 * changed in place, so whoever holds one sees its new state.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { arrearsText, type Bank, type Customer, cents, examine, type LoanTerms, refuse, wireDay } from '@/sandbox';
import { figuresOf } from '../../contracts/sandbox';
import { reachesSeller } from '../../shared/seller/sandbox';
import { isOpen, ProposalStatus as Status } from '../constants';
import { withDefaults } from '../figures';
import type { Conditions, NewProposal, ProposalData, ProposalDetails, StatusEntry } from '../records';

export interface KeptProposal extends ProposalData, Pick<NewProposal, 'vehicle' | 'debits'> {
  /**
   * Newest first, because `moveTo` puts entries at the front.
   */
  status: StatusEntry[];
  /**
   * `analyseCredit` hands this date to the clock once, so assigning another one later doesn't move
   * the expiry.
   */
  validity: Date;
  /** The names of the documents that have been received. */
  arrived: Set<string>;
}

export const proposalsOf = ({ records }: Customer) => records('vehicle proposals', (): KeptProposal[] => []);

/** With `states`, the proposal must be in one of these states. */
export function findProposal(customer: Customer, number: number, ...states: number[]) {
  // `Number` lets a proposal number that arrives as text match too, so "123" finds proposal 123.
  const proposal = proposalsOf(customer).find(({ details }) => details.proposalNumber === Number(number));
  if (!proposal) throw refuse(404, 'Proposta não encontrada');
  if (states.length > 0 && !states.includes(proposal.details.statusProposal))
    throw refuse(422, 'A proposta já passou desta etapa');
  return proposal;
}

export const termsOf = (conditions: Conditions, count: number): LoanTerms => ({
  amount: cents(conditions.financingValue),
  count,
  monthlyRate: conditions.isNewVehicle ? 1.39 : 1.79,
  firstDue: DateUtil.newDate(conditions.firstDueDate),
  skipped: conditions.monthsJumps,
  isTaxed: true,
});

export function optionOf(conditions: Conditions, count: number, today: Date) {
  // The same conditions can give another instalment on another day, which is what
  // `recalculationOf` looks for.
  const figures = figuresOf(termsOf(conditions, count), today);
  return withDefaults({
    number: count,
    value: figures.valorParcela,
    annualInterestRate: figures.percentualJuroAnual,
    monthlyInterestRate: figures.percentualJuroMensal,
    monthlyIofValue: figures.valorImpostoSobreOprFinanceiras,
    lastDueDate: figures.dataVencimentoUltimoParcela,
    cet: figures.percentualCustoEfetivoTotalAnual,
  });
}

export function moveTo(bank: Bank, proposal: KeptProposal, code: number, more: Partial<ProposalDetails> = {}) {
  // Clears the reason and the document request of the state before, so that an old complaint
  // doesn't outlive it. `more` comes last and can set both again.
  Object.assign(proposal.details, { statusProposal: code, reason: undefined, documentResend: undefined }, more);
  // The customer may correct what they have sent before.
  if (proposal.status[0]?.code === code) proposal.status.shift();
  // A repeat of the newest state replaces its entry, but a state that returns after another one
  // gets a second entry. `analysePapers` searches this history, so entries must not be dropped.
  proposal.status.unshift({ code, date: wireDay(bank.clock.now()), reason: more.reason });
}

/** How long the sandbox's analysts take. */
const ANALYSIS_SECONDS = 3;
const HIGHEST_CREDIT = 300_000;

const DECISIONS: Record<number, string | undefined> = {
  [Status.APPROVED]: 'Crédito para veículo aprovado',
  [Status.REFUSED]: 'Crédito para veículo não aprovado',
  [Status.DOCUMENT_RETURNED]: 'Crédito para veículo: documento devolvido',
  [Status.SELLER_RETURNED]: 'Crédito para veículo: confira o vendedor',
  [Status.READY]: 'Crédito para veículo: contrato pronto',
};

/**
 * `decide` has to call `moveTo` itself, because the message is built from the state it leaves
 * behind. If that state has no title in `DECISIONS`, there is no message.
 */
function analyse(bank: Bank, customer: Customer, proposal: KeptProposal, code: number, decide: () => void) {
  moveTo(bank, proposal, code);
  examine(bank, customer, ANALYSIS_SECONDS, () => {
    const { details } = proposal;
    // The proposal may have left this state during the wait, for example by expiring, and a late
    // decision must not bring it back.
    if (details.statusProposal !== code) return undefined;
    decide();
    const titulo = DECISIONS[details.statusProposal];
    return titulo
      ? {
          titulo,
          mensagem: details.reason ?? `Continue a proposta do ${details.vehicleName}.`,
          opens: { opr: 'propostasVeiculo' },
        }
      : undefined;
  });
}

/**
 * The offer's ten days also stand in `OFFER_DAYS` of the screen that sends documents, so change
 * both together.
 */
export const validityFrom = (day: Date) => shift(day, 10, 'd');

export function analyseCredit(bank: Bank, customer: Customer, proposal: KeptProposal) {
  const { details } = proposal;
  // The state is checked when the time comes, not now, so a proposal that is closed by then keeps
  // its state.
  bank.clock.at(proposal.validity, () => isOpen(details.statusProposal) && moveTo(bank, proposal, Status.EXPIRED));
  analyse(bank, customer, proposal, Status.CREDIT_ANALYSIS, () => {
    // Arrears are looked at first, then the limit. A financing value of exactly 300,000 still
    // passes, while 300,000.01 is refused.
    const refusal =
      arrearsText(customer, bank.clock.now()) ??
      (details.financingValue > HIGHEST_CREDIT && 'A parcela ficou alta para a sua renda. Tente com uma entrada maior.');
    if (refusal) moveTo(bank, proposal, Status.REFUSED, { reason: refusal });
    else moveTo(bank, proposal, Status.APPROVED);
  });
}

/** Vehicles built before 2021 still have a paper certificate. */
export const transferPaperOf = ({ vehicle }: KeptProposal) => (Number(vehicle.yearManufacture) < 2021 ? 'CRV' : 'ATPV');

/** Makes every state reachable: the document of a used vehicle is returned once, and so is a seller whose account doesn't exist. */
export const analysePapers = (bank: Bank, customer: Customer, proposal: KeptProposal) =>
  analyse(bank, customer, proposal, Status.DOCUMENTS_ANALYSIS, () => {
    // The history decides, not the current state. The first analysis of a used vehicle finds no
    // returned document and ends here; the next one finds the entry and goes on to the seller.
    if (!proposal.details.isNewVehicle && !proposal.status.some(({ code }) => code === Status.DOCUMENT_RETURNED)) {
      const reason = 'Não conseguimos ler o documento do veículo. Envie uma imagem mais nítida.';
      // Only the transfer paper is requested again, not the invoice: `CRV` for a vehicle built in
      // 2020, `ATPV` for one built in 2021.
      moveTo(bank, proposal, Status.DOCUMENT_RETURNED, { reason, documentResend: transferPaperOf(proposal) });
    } else if (proposal.seller && !reachesSeller(bank, proposal.seller)) {
      moveTo(bank, proposal, Status.SELLER_RETURNED, { reason: 'O banco do vendedor não encontrou esta conta.' });
    } else moveTo(bank, proposal, Status.READY);
  });

/** Interest is calculated from today until the contract is signed, so the instalment may change. */
export function recalculationOf({ details, recalculation }: KeptProposal, today: Date) {
  if (!isOpen(details.statusProposal)) return recalculation;
  const now = optionOf(details, details.installment.number, today);
  // Nothing is returned while the agreed instalment still holds. If it was 500.10 and today gives
  // 500.25, the caller gets the whole new option, not just the difference.
  return now.value === details.installment.value ? undefined : now;
}
