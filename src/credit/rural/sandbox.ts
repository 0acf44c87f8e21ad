/*
 * Plays the bank's side of the list, the tracking and the removal of rural credit proposals. The
 * state is kept per customer in `ruralCreditOf`, with open proposals and signed operations in
 * separate lists. Signed operations are turned into the shape of a proposal on each request, so
 * one mapping serves both and nothing is stored twice.
 */
import { flag } from '@/core/text';
import { answer, type Bank, type Customer, type MenuEntry, reais, wireDay } from '@/sandbox';
import { ProposalState as State } from './codes';
import * as agro from './operations';
import type { ListedProposal } from './records';
import {
  costOf,
  debtsOf,
  duesLeft,
  findOperation,
  findProposal,
  type KeptOperation,
  type KeptProposal,
  ruralCreditOf,
} from './register/sandbox';

/** The rural credit system's answer to a successful change. */
export const DONE = { info: 'Operação realizada com sucesso.' };

/**
 * The same number identifies the proposal and its later operation. Removal depends on the numeric
 * order of the states: whatever comes before `IN_ANALYSIS` can be removed.
 */
const listed = ({ number, item, state }: KeptProposal): ListedProposal => ({
  numeroProposta: number,
  numeroUnicoOperacao: number,
  textoDescricaoItem: item.name,
  indicadorPecuaria: flag(item.isLivestock),
  codigoEstadoProposta: state,
  indicadorExclusaoProposta: flag(state < State.IN_ANALYSIS),
});
/**
 * Both conditions are needed: a contract with no dues ahead can still have debts.
 */
const isOver = ({ clock }: Bank, customer: Customer, operation: KeptOperation) =>
  duesLeft(operation, clock.now()).length === 0 && debtsOf(customer, operation).length === 0;

/**
 * An operation doesn't keep everything that a proposal has. The yield falls back to the item's
 * first one, the land stays empty, and the history has just the signature, even if the contract
 * has ended by now.
 */
const asProposal = (bank: Bank, customer: Customer, operation: KeptOperation): KeptProposal => ({
  ...operation,
  state: isOver(bank, customer, operation) ? State.ENDED : State.CONTRACTED,
  expectedYield: operation.item.yields[0],
  history: [{ state: State.CONTRACTED, date: operation.contractedOn }],
  properties: {},
  plots: [],
});

/** A proposal, also once its contract is signed. */
export function track(bank: Bank, customer: Customer, number: number): KeptProposal {
  // Signed operations are looked up first. `Number()` is there because the strict comparison would
  // never match a number that arrived as text.
  const { operations } = ruralCreditOf(bank, customer);
  const isSigned = operations.some((operation) => operation.number === Number(number));
  return isSigned ? asProposal(bank, customer, findOperation(bank, customer, number)) : findProposal(bank, customer, number);
}

export const answers = [
  answer(agro.requestClientIsHabilited, ({ customer }) => ({ indicadorHabilitacaoAcolhimentoProposta: flag(customer.isFarmer) })),
  answer(agro.requestLoansList, ({ bank, customer }) => {
    const { proposals, operations } = ruralCreditOf(bank, customer);
    const signed = operations.map((operation) => asProposal(bank, customer, operation));
    return { listaOcorrenciaOperacao: [...proposals, ...signed].map(listed) };
  }),
  answer(agro.requestTracking, ({ bank, customer, body }) => {
    // Uses `track`, so the same number goes on working after the signature.
    const proposal = track(bank, customer, body.numeroUnicoOperacao);
    const listaHistorico = proposal.history.map(({ state, date }) => ({ codigoEstadoProposta: state, data: wireDay(date) }));
    return { ...listed(proposal), valorProposta: reais(costOf(proposal)), textoMotivo: proposal.reason, listaHistorico };
  }),
  answer(agro.requestConsultProposal, ({ bank, customer, body }) => {
    const { number, item, size } = findProposal(bank, customer, body.numeroProposta);
    return {
      numeroProposta: number,
      codigoItem: item.code,
      codigoSequencialEmpreendimento: 1,
      textoDescricaoItem: item.name,
      indicadorPecuaria: flag(item.isLivestock),
      quantidadeAreaUnidade: size,
    };
  }),
  answer(agro.requestRemoveProposal, ({ bank, customer, body }) => {
    // `indexOf` compares by identity, so `findProposal` has to return the kept object itself. With
    // a copy it would give -1, and `splice` would remove the last proposal instead.
    const proposal = findProposal(bank, customer, body.numeroProposta, State.FILLING_IN, State.AWAITING_DOCUMENTS);
    const { proposals } = ruralCreditOf(bank, customer);
    proposals.splice(proposals.indexOf(proposal), 1);
    return DONE;
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 10,
    text: 'Custeio agropecuário',
    description: 'Pedir crédito e acompanhar propostas',
    screen: 'ProposalListScene',
  },
];
