/*
 * Plays the bank's part for guarantors: whether a proposal needs one, who they are, and whether it
 * can be concluded. Each proposal has one set of customer numbers in the customer's records, which
 * listing, including, removing and concluding all share. Need is worked out from the proposal's
 * cost whenever it is asked for.
 */
import { flag } from '@/core/text';
import { answer, type Bank, type Customer, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { requestCheckGuarantorNeeded, requestConcludeProposal } from '../operations';
import { nameOfClient } from '../person/sandbox';
import { costOf, findProposal, moveTo } from '../register/sandbox';
import { DONE } from '../sandbox';
import { requestIncludeGuarantor, requestListGuarantors, requestRemoveGuarantor } from './operations';

/** In cents. Larger loans need a guarantor. */
const MOST_WITHOUT_GUARANTOR = 50_000_000;
/**
 * The limit itself is still allowed: a cost of exactly 50,000,000 cents needs no guarantor, one
 * cent more does.
 */
const needsGuarantor = (proposal: Parameters<typeof costOf>[0]) => costOf(proposal) > MOST_WITHOUT_GUARANTOR;

/** The sample contract for coffee. Whoever works on the same farm guarantees it. */
const COFFEE = 60_101;

/** The customer numbers of those who pay if the borrower doesn't. A signed contract has the same number as its proposal. */
export const guarantorsOf = ({ customers }: Bank, { records }: Customer, number: number) =>
  records(`rural guarantors ${number}`, () => new Set(number === COFFEE ? [Number(customers.dalva.mainHolder.mci)] : []));

export const answers = [
  answer(requestCheckGuarantorNeeded, ({ bank, customer, body }) => ({
    indicadorNecessidadeGarantiaPessoal: flag(needsGuarantor(findProposal(bank, customer, body.numeroProposta))),
  })),
  answer(requestConcludeProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    // Checked again here, whatever the app has asked before. A refusal comes before the move, so
    // the proposal keeps its state.
    if (needsGuarantor(proposal) && guarantorsOf(bank, customer, proposal.number).size === 0)
      throw refuse(422, 'Falta incluir um avalista');
    moveTo(bank, proposal, ProposalState.AWAITING_DOCUMENTS);
    return DONE;
  }),
  answer(requestListGuarantors, ({ bank, customer, body }) => ({
    listaAvalista: [...guarantorsOf(bank, customer, body.numeroProposta)].map((codigoCliente) => ({
      codigoCliente,
      nomeCliente: nameOfClient(bank, codigoCliente) ?? '',
    })),
  })),
  answer(requestIncludeGuarantor, ({ bank, asker, customer, body }) => {
    const { number } = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    // A number without a known name counts as not found, so this also keeps nameless entries out
    // of the list.
    if (!nameOfClient(bank, body.codigoCliente)) throw refuse(404, 'Avalista não encontrado');
    // Compares with whoever is asking. `mci` is converted because the request carries a number.
    if (body.codigoCliente === Number(asker.mci)) throw refuse(422, 'Você não pode ser avalista da sua própria proposta');
    // In a set, including the same person twice leaves one entry.
    guarantorsOf(bank, customer, number).add(body.codigoCliente);
    return DONE;
  }),
  answer(requestRemoveGuarantor, ({ bank, customer, body }) => {
    const { number } = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    // Removing someone who isn't in the set changes nothing and still succeeds.
    guarantorsOf(bank, customer, number).delete(body.codigoCliente);
    return DONE;
  }),
];
