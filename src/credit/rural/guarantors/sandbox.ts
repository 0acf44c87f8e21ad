import { answer, type Customer, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { nameOfClient } from '../person/sandbox';
import { findProposal } from '../register/sandbox';
import { DONE } from '../sandbox';
import { requestIncludeGuarantor, requestListGuarantors, requestRemoveGuarantor } from './operations';

const guarantorsOf = ({ records }: Customer, numeroProposta: number) =>
  records(`rural guarantors ${numeroProposta}`, () => new Set<number>());

export const answers = [
  answer(requestListGuarantors, ({ bank, customer, body }) => ({
    response: {
      listaAvalista: [...guarantorsOf(customer, body.numeroProposta)].map((codigoCliente) => ({
        codigoCliente,
        nomeCliente: nameOfClient(bank, codigoCliente) ?? '',
      })),
    },
  })),
  answer(requestIncludeGuarantor, ({ bank, asker, customer, body }) => {
    const { number } = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    if (!nameOfClient(bank, body.codigoCliente)) throw refuse(404, 'Avalista não encontrado');
    if (body.codigoCliente === Number(asker.mci)) throw refuse(422, 'Você não pode ser avalista da sua própria proposta');
    guarantorsOf(customer, number).add(body.codigoCliente);
    return DONE;
  }),
  answer(requestRemoveGuarantor, ({ bank, customer, body }) => {
    const { number } = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    guarantorsOf(customer, number).delete(body.codigoCliente);
    return DONE;
  }),
];
