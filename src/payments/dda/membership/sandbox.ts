/*
 * Plays the bank's side of joining and leaving for the sandbox. The four answers share the
 * customer's membership, whose contract is the only sign of having joined: accepting the accession
 * sets it, accepting the cancellation removes it along with the rules. Joining twice, or leaving
 * without a contract, is refused with 422.
 */
import { formatDocument } from '@/core/text';
import { ANY, answer, type CustomerVisit, dayText, refuse } from '@/sandbox';
import { rulesOf } from '../rules/sandbox';
import { membershipOf, type Visit } from '../shared/sandbox';
import { acceptAccession, acceptCancellation, getAccession, getCancellation, type Payer } from './operations';

const JOINING = [
  'Autorizo o Kovara a me cadastrar como pagador eletrônico. Os boletos emitidos em meu nome, por qualquer banco, passam a ser apresentados no aplicativo e podem deixar de ser enviados em papel.',
  'Nenhum boleto é pago sem a minha ordem. Cabe a mim acompanhar os vencimentos. Posso sair do serviço a qualquer momento, sem custo.',
].join('\n\n');

const LEAVING = [
  'Peço ao Kovara que encerre meu cadastro como pagador eletrônico. Os boletos em meu nome deixam de aparecer no aplicativo e continuam devidos.',
  'Os agendamentos automáticos são excluídos. Os pagamentos já agendados continuam valendo.',
].join('\n\n');

function signTerm(
  { bank, asker, body }: Pick<CustomerVisit<Payer>, 'bank' | 'asker' | 'customer' | 'body'>,
  title: string,
  term: string,
  numeroContrato: string,
) {
  // The order matters, as the default for cpfCdt reads cnpjCdt. An empty body falls back to the
  // asker's own document and passes the check below, which matches the empty payer the app may
  // send.
  const { cnpjCdt, cpfCdt = cnpjCdt ?? asker.document } = body;
  if (cpfCdt !== asker.document) throw refuse(422, 'O documento não é o do titular da conta');
  const facts = [`Pagador: ${asker.name}`, `CPF/CNPJ: ${formatDocument(asker.document)}`, `Contrato: ${numeroContrato}`];
  // The empty string makes a blank line between the facts and the text of the terms.
  const termoAceite = [title, ...facts, `Data: ${dayText(bank.clock.now())}`, '', term].join('\n');
  return { termoAceite, nomeSacado: asker.name, numeroContrato };
}

/**
 * Serves both reading and accepting the cancellation, so the two refuse in the same way.
 */
function contractOf({ bank, customer }: Visit) {
  const { contract } = membershipOf(bank, customer);
  if (!contract) throw refuse(422, 'Você ainda não aderiu ao DDA');
  return contract;
}

const needs = { headers: { 'X-QOR-AUTH-CREDENTIAL': ANY } } as const;
/**
 * Shared by all customers and raised before use, so the first contract ends in -2 and no ending
 * repeats while the module stays loaded.
 */
let contracts = 1;

export const answers = [
  answer(getAccession, ({ bank, customer }) => ({ textoTermo: JOINING, numeroContrato: membershipOf(bank, customer).contract })),
  answer(getCancellation, (visit) => ({ textoTermo: LEAVING, numeroContrato: contractOf(visit) })),
  answer(
    acceptAccession,
    (visit) => {
      const membership = membershipOf(visit.bank, visit.customer);
      if (membership.contract) throw refuse(422, 'Você já aderiu ao DDA');
      // The contract is stored only after signing succeeds. A refused document leaves the
      // membership unchanged, though the number is used up.
      const signed = signTerm(visit, 'Adesão ao DDA', JOINING, `${visit.asker.mci}-${++contracts}`);
      membership.contract = signed.numeroContrato;
      return signed;
    },
    needs,
  ),
  answer(
    acceptCancellation,
    (visit) => {
      // Must come before the contract is removed, since the signed text quotes its number and
      // contractOf refuses without one.
      const signed = signTerm(visit, 'Cancelamento do DDA', LEAVING, contractOf(visit));
      membershipOf(visit.bank, visit.customer).contract = undefined;
      rulesOf(visit.customer).clear();
      return signed;
    },
    needs,
  ),
];
