import { isValidCpf } from '@/core/text';
import { ANY, answer, type Bank, type Customer, refuse } from '@/sandbox';
import { faseList, stateList } from '../constants';
import { analysePhase, findProposal, type KeptProposal, setPhase } from '../register/sandbox';
import * as operations from './operations';

type Kept = operations.Proponent;

/** The customer is always included, and comes first. */
export function proponentsOf(customer: Customer, numeroProposta: string | number): Kept[] {
  const { number } = findProposal(customer, numeroProposta);
  const all = customer.records('home proponents', (): Record<number, Kept[]> => ({}));
  const { mainHolder, email = '', phone } = customer;
  all[number] ??= [{ cpf: mainHolder.document, name: mainHolder.name, email, phone, main: 'S', attorneyCPF: '' }];
  return all[number];
}

function findProponent(customer: Customer, { numeroProposta, cpf }: { numeroProposta: string; cpf: string }): Kept {
  const found = proponentsOf(customer, numeroProposta).find((each) => each.cpf === cpf);
  if (!found) throw refuse(404, 'Proponente não encontrado');
  return found;
}

/** The insurer asks all buyers about their health on native screens. In the sandbox, the answers are given automatically. */
function askAboutHealth(bank: Bank, customer: Customer, proposal: KeptProposal) {
  if (proposal.phases[faseList.DPS] !== stateList.COMPLETED)
    analysePhase(bank, customer, proposal, faseList.DPS, () => stateList.COMPLETED);
}

/** New proponents still have to send documents and be confirmed. */
function reopen(proposal: KeptProposal) {
  for (const phase of [faseList.PROPONENTS, faseList.DOCUMENTATION, faseList.DPS])
    if (proposal.phases[phase] !== stateList.NOT_STARTED) setPhase(proposal, phase, stateList.PENDING);
}

export const answers = [
  answer(operations.getProponentsList, ({ customer, body }) => ({
    listaProponentes: proponentsOf(customer, body.numeroProposta).map(({ cpf, name, main, email, phone, attorneyCPF }) => ({
      cpf,
      nome: name,
      indicadorPrincipal: main,
      email,
      telefone: phone,
      cpfProcurador: attorneyCPF,
    })),
  })),
  answer(operations.includeProponent, ({ customer, body: { numeroProposta, cpf, nome, email, telefone } }) => {
    const proponents = proponentsOf(customer, numeroProposta);
    if (!isValidCpf(cpf)) throw refuse(422, 'CPF inválido');
    if (proponents.some((each) => each.cpf === cpf)) throw refuse(422, 'Esta pessoa já faz parte da proposta');
    proponents.push({ cpf, name: nome, email, phone: telefone, main: 'N', attorneyCPF: '' });
    reopen(findProposal(customer, numeroProposta));
  }),
  answer(
    operations.updateProponent,
    ({ customer, body }) => {
      const { cpf, cpfProcurador, possuiProcurador, email, telefone } = body;
      const proponent = findProponent(customer, body);
      if (possuiProcurador && (!isValidCpf(cpfProcurador) || cpfProcurador === cpf)) throw refuse(422, 'Procurador inválido');
      Object.assign(proponent, {
        email: email ?? proponent.email,
        phone: telefone ?? proponent.phone,
        attorneyCPF: possuiProcurador ? cpfProcurador : '',
      });
    },
    { fields: { possuiProcurador: ANY } },
  ),
  answer(operations.removeProponent, ({ customer, body }) => {
    const proponent = findProponent(customer, body);
    if (proponent.main === 'S') throw refuse(422, 'O proponente principal não pode ser removido');
    const proponents = proponentsOf(customer, body.numeroProposta);
    proponents.splice(proponents.indexOf(proponent), 1);
  }),
  answer(operations.hasOccurences, ({ bank, customer, body: { numeroProposta } }) => {
    const existeOcorrencia = proponentsOf(customer, numeroProposta).some(({ email, phone }) => !email || !phone);
    const proposal = findProposal(customer, numeroProposta);
    setPhase(proposal, faseList.PROPONENTS, existeOcorrencia ? stateList.PENDING : stateList.COMPLETED);
    if (!existeOcorrencia) askAboutHealth(bank, customer, proposal);
    return { existeOcorrencia };
  }),
];
