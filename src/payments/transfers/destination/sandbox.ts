/*
 * Plays the bank while a recipient's account is entered. Accounts at this bank are found by branch
 * and number, and give a name and perhaps a photo. For accounts elsewhere, holderElsewhere goes by
 * the document that was sent, or by the sender if the account is the customer's own. The answers
 * also supply the purposes of TED and DOC and the customer's other savings accounts.
 */
import { isValidCnpj, isValidCpf } from '@/core/text';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { ANY, answer, type Bank, type CustomerVisit, holdersOf, refuse, savingsOf, senderOf, usersOf } from '@/sandbox';
import {
  type AccountHere,
  findBeneficiary,
  findPhoto,
  findProfile,
  findPurposes,
  loadVariations,
  type WireDestination,
} from '../operations';

const accountHere = (bank: Bank, { agenciaDestino: branch, contaDestino: number }: AccountHere) =>
  bank.findAccount({ branch, number });

/** The profile photo of the person who receives. Companies have none. */
export function photoAt(bank: Bank, destination: AccountHere): string | undefined {
  const account = accountHere(bank, destination);
  // Holders are counted from 1 and the array from 0: a 2 reads index 1, and a missing value means
  // the first holder. A number beyond the last user gives no photo.
  const place = Number(destination.titularidade_destino ?? 1) - 1;
  return account?.owner.mode === 'PF' ? usersOf(account)[place]?.photo : undefined;
}

export const EMERGENCY_AID = '73';

type Visit = Pick<CustomerVisit<unknown>, 'bank' | 'account' | 'user'>;

/** Owner of an account at another bank, if this bank knows it. */
export function holderElsewhere({ bank, account, user }: Visit, asked: WireDestination): { name?: string; document: string } {
  // This check comes first, so a DOC to a payment account is refused even if the account is the
  // customer's own.
  if (asked.tipoTransferencia === 'DOC' && asked.tipoConta === ACCOUNT_KINDS.pagamento) {
    throw refuse(422, 'Conta de pagamento não recebe DOC', { providencia: 'Envie por TED.' });
  }
  // The customer's own account needs no document in the request, because name and document are
  // taken from the sender. Returning here also skips the check of the document.
  if (asked.propriaContaDestino) {
    const { name, document } = senderOf(account, user);
    return { name: name.toUpperCase(), document };
  }
  const { cpfCnpj: document = '' } = asked;
  if (!isValidCpf(document) && !isValidCnpj(document)) throw refuse(422, 'CPF ou CNPJ do favorecido inválido');
  // A valid document that the bank doesn't know still succeeds, but without a name. The one
  // document written out here is the exception.
  const known = bank.findParty(document)?.name;
  return { document, name: (known ?? (document === '30448291789' ? 'Paulo Menezes' : undefined))?.toUpperCase() };
}

/**
 * Wraps pairs of code and text in a single group, the nested shape that the form flattens again.
 */
const purposes = (opcoes: string[][]) => ({
  centralTransferencias: { finalidades: [{ opcoes: opcoes.map(([valor, texto]) => ({ valor, texto })) }] },
});

export const namesAccount = { bancoDestino: ANY, agenciaDestino: ANY, contaDestino: ANY, tipoConta: ANY };
const namesAccountHere = { fields: { agenciaDestino: ANY, contaDestino: ANY } };

export const answers = [
  answer(loadVariations, ({ customer, account }) => {
    // The account in use is left out, so it isn't offered as its own destination. Objects are
    // compared here, not account numbers.
    const others = savingsOf(customer).filter((savings) => savings !== account);
    const opcoes = others.map(({ variation = '' }) => ({ valor: variation, texto: 'Poupança' }));
    return { centralTransferencias: { variacoes: { opcoes } } };
  }),
  answer(findPurposes.TED, () =>
    purposes([
      ['10', 'Crédito em conta'],
      ['05', 'Pagamento a fornecedor'],
      ['07', 'Aluguel ou condomínio'],
      ['09', 'Mensalidade escolar'],
    ]),
  ),
  answer(findPurposes.DOC, () =>
    purposes([
      ['01', 'Crédito em conta corrente'],
      ['02', 'Aluguel ou condomínio'],
      ['11', 'Crédito na conta do favorecido'],
    ]),
  ),
  answer(
    findProfile,
    ({ body, bank }) => {
      const account = accountHere(bank, body);
      // An account that isn't found leaves the name undefined instead of causing a refusal, and
      // destinationProfile turns that into an empty beneficiary.
      const nomeClienteDestino = account && holdersOf(account).toUpperCase();
      return { centralTransferencias: { nomeClienteDestino, fotoClienteDestino: photoAt(bank, body) } };
    },
    namesAccountHere,
  ),
  answer(
    findPhoto,
    ({ body, bank }) => ({ centralTransferencias: { fotoClienteDestino: photoAt(bank, body) } }),
    namesAccountHere,
  ),
  ...Object.entries(findBeneficiary).map(([way, operation]) =>
    answer(
      operation,
      (visit) => {
        // A missing name is sent as an empty string, which getDocTedData treats as no beneficiary.
        const { name = '', document } = holderElsewhere(visit, visit.body);
        // A CPF has 11 digits and gives "1", while a CNPJ has 14 and gives "2". For the customer's
        // own account, getDocTedData picks the document's format by this indicator.
        const named = { nomeFavorecido: name, CPFCGC: document, indicadorPessoa: document.length > 11 ? '2' : '1' };
        // Each entry becomes a pair of `chave` and `valor`, so "CPFCGC" and the others must be
        // spelled exactly as getDocTedData looks them up.
        return { centralTransferencias: { parametros: Object.entries(named).map(([chave, valor]) => ({ chave, valor })) } };
      },
      { fields: { ...namesAccount, tipoTransferencia: way } },
    ),
  ),
];
