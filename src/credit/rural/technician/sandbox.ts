/*
 * Answers the request that adds a technical adviser to a rural proposal. What it accepts is kept
 * in the customer's sandbox records, where `assistanceOf` reads it back.
 */
import { answer, type Customer, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { nameOfClient } from '../person/sandbox';
import { findProposal } from '../register/sandbox';
import { requestInsertTechnicalAssitence } from './operations';

interface Assistance {
  name: string;
  /** "" if there is none. */
  project: string;
}

/**
 * Keyed by proposal number, so a second request for the same proposal overwrites the adviser of
 * the first.
 */
const assistances = ({ records }: Customer) => records('rural assistance', () => new Map<number, Assistance>());
export const assistanceOf = (customer: Customer, numeroProposta: number) => assistances(customer).get(numeroProposta);

export const answers = [
  answer(requestInsertTechnicalAssitence, ({ bank, customer, body }) => {
    const { number, budget } = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    const name = nameOfClient(bank, body.codigoClienteAssistencia);
    if (!name) throw refuse(404, 'Assistência técnica não encontrada');
    // An empty project number is refused only if the proposal has a `budget`; otherwise "" is
    // stored.
    if (budget && !body.numeroProjetoTecnico) throw refuse(422, 'O orçamento alterado precisa de projeto técnico');
    assistances(customer).set(number, { name, project: body.numeroProjetoTecnico });
    return {};
  }),
];
