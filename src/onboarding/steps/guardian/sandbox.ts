/*
 * Plays the bank's side of the guardian's consent in the sandbox. The answers share the bank's
 * opening requests: a request belongs to the adult whose document equals its `guardianCpf`, and it
 * counts as authorised once `guardian` is set. Authorising sets that field, and the list, the
 * check and the waiting step's question read it afterwards.
 */
import {
  ANY,
  answer,
  answerAnyone,
  type Bank,
  type MenuEntry,
  type OpeningRequest,
  openings,
  type Party,
  refuse,
  wireDay,
} from '@/sandbox';
import { addressesOnFile } from '../address/sandbox';
import { authorizeDependent, checkDependent, DEPENDENT_STATE, findConsent, listDependents } from './operations';

/**
 * Cancelled requests drop out here, so the list, the check and the authorisation treat them all as
 * absent.
 */
const dependentsOf = (bank: Bank, { document }: Party) =>
  openings.requestsOf(bank).filter(({ guardianCpf, isCancelled }) => guardianCpf === document && !isCancelled);

function stateOf({ customer, guardian }: OpeningRequest) {
  // The customer is tested first, so an opened account gives 100 even if its guardian is set too.
  // With a guardian alone the state is 2, and with neither it is 0.
  if (customer) return DEPENDENT_STATE.OPENED;
  return guardian ? DEPENDENT_STATE.AUTHORISED : DEPENDENT_STATE.WAITING;
}

export const answers = [
  answer(listDependents, ({ bank, asker }) => ({
    listaDependente: dependentsOf(bank, asker).map((request) => ({
      nomeClienteDependente: request.applicant.name,
      numeroCpfDependente: request.applicant.cpf,
      codigoClienteDependente: request.applicant.mci,
      numeroProtocoloDependente: request.protocol,
      codigoEstadoSolicitacaoDependente: stateOf(request),
      dataLimiteAberturaConta: request.lastDay && wireDay(request.lastDay),
    })),
  })),
  answer(
    checkDependent,
    ({ bank, asker, body }) => {
      const request = dependentsOf(bank, asker).find(({ applicant }) => applicant.cpf === body.numeroCpf);
      if (!request) return { handcrash: 'Este pedido foi cancelado.' };
      return { handcrash: request.guardian ? 'Este pedido já foi autorizado.' : '' };
    },
    { fields: { numeroCpf: ANY, codigoProduto: 36 } },
  ),
  answer(authorizeDependent, ({ bank, asker, user, body }) => {
    const request = dependentsOf(bank, asker).find(({ protocol }) => protocol === body.numeroProtocoloDependente);
    // The address has to be on file for the adult who signs, because it becomes the home in the
    // applicant's file below.
    const home = addressesOnFile(bank, asker.mci).find((each) => each.codigoSequencialEndereco === body.codigoSequencialEndereco);
    // Both lookups are checked before anything changes, so a refusal leaves the request as it was.
    if (!request || !home) throw refuse(422, 'Este pedido não pode mais ser autorizado');
    request.guardian = user;
    openings.fileOf(request).home = home;
  }),
  answerAnyone(findConsent, (visit) => ({
    indicadorAutorizacao: openings.requestOf(visit).guardian ? ('S' as const) : ('N' as const),
  })),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Autorizar dependentes',
    description: 'Pedidos de Conta Brotal',
    screen: 'DependentAuthorizationList',
    kinds: ['PF'],
  },
];
