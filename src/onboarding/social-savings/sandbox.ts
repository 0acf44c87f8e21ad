/*
 * Answers the operations for opening a social savings account in the sandbox, and puts the entry
 * for it in the menu. `identifySaver` begins a stay and sends a code, and `checkCode` has the
 * guest of that stay prove it. The later answers ask `provenGuest` for the person, so they depend
 * on those two having gone before. The passwords arrive in separate calls and gather on the
 * request that `requestOf` finds for the guest, until `updateAccountStatus` opens the account from
 * it.
 */
import { KovAccountType } from '@/core/accounts';
import { ANY, answerAnyone, type Bank, checkNewPassword, type MenuEntry, openings, provingPhonesOf, refuse } from '@/sandbox';
import type { Access } from '../guided/access';
import { beginStay, checkNoAccount, drawTerm, prove, provenGuest, requestFor, sendProof, stayOf } from '../guided/sandbox';
import { digitsOf, numbersOf } from '../steps/passwords/sandbox';
import {
  checkCode,
  downloadTerm,
  identifySaver,
  includePassword6,
  includePassword8,
  judgePassword,
  listSavingsAccount,
  listTerms,
  resendCode,
  updateAccountStatus,
} from './operations';

const TERMS = ['Termo de abertura da poupança social', 'Condições gerais da poupança'];

/**
 * Keeps everything from `simplara` except the name and the account type. Each call must lead to
 * the same request, because one answer stores a password on it and another reads it.
 */
function requestOf(visit: { bank: Bank; body: Access }) {
  const product = { ...openings.PRODUCTS.simplara, name: 'Poupança social Guardix', accountType: KovAccountType.POUPANCA };
  return requestFor(visit.bank, provenGuest(visit), product);
}

/**
 * The length is compared before anything is stored: `setPassword(6)` refuses '1234567' with status
 * 422. Each length is also the key under which the password is kept, so the two calls don't
 * overwrite each other.
 */
const setPassword = (length: 6 | 8) => (visit: { bank: Bank; body: Access & { senha: string } }) => {
  if (visit.body.senha.length !== length) throw refuse(422, `A senha tem ${length} números`);
  checkNewPassword(visit.body.senha);
  requestOf(visit).passwords[length] = visit.body.senha;
};

export const answers = [
  answerAnyone(
    identifySaver,
    ({ bank, body }) => {
      // Has to come first, so that no code is sent and no stay begins for somebody who can't open
      // this account.
      checkNoAccount(bank, body.numeroCpf);
      const { numeroCpf: cpf, nomeCliente: name, numeroCelular: phone } = body;
      // Existing customers can only prove who they are with a phone that the bank knows.
      const known = bank.findCustomer(cpf);
      // A CPF that the bank doesn't know passes with whatever phone was typed.
      if (known && !provingPhonesOf(bank.clock, known).includes(phone)) {
        // The hint gives just the last four digits, so 61988887777 is shown as 7777.
        throw refuse(422, 'Este celular não está no seu cadastro', {
          providencia: `Informe o número que termina em ${known.phone.slice(-4)}.`,
        });
      }
      // The proof and the stay share this one object, which is how `resendCode` and `checkCode`
      // find the same guest again through the token.
      const guest = { cpf, name, phone, done: new Set<string>() };
      sendProof(bank, guest);
      return { token: beginStay(bank, guest) };
    },
    { fields: { numeroCpf: ANY, nomeCliente: ANY, numeroCelular: ANY } },
  ),
  answerAnyone(resendCode, (visit) => sendProof(visit.bank, stayOf(visit).guest)),
  answerAnyone(checkCode, (visit) => prove(visit, stayOf(visit), visit.body.codigo)),
  answerAnyone(judgePassword, (visit) => {
    provenGuest(visit);
    checkNewPassword(visit.body.senha);
  }),
  answerAnyone(listTerms, (visit) => {
    provenGuest(visit);
    // The codes start at 1, and `downloadTerm` subtracts 1 again: code 2 is `TERMS[1]`. A change
    // of order in `TERMS` therefore changes the codes.
    return { listaDadosFormulario: TERMS.map((nomeFormulario, place) => ({ codigoFormulario: place + 1, nomeFormulario })) };
  }),
  answerAnyone(downloadTerm, async (visit) => ({
    formBase64: await drawTerm(visit.bank, TERMS[visit.body.codigoFormulario - 1], provenGuest(visit).name),
  })),
  answerAnyone(listSavingsAccount, (visit) => {
    // `numbersOf` gives the branch first and the account second.
    const request = requestOf(visit);
    const [codigoDependenciaConta, numeroConta] = numbersOf(request);
    return { codigoDependenciaConta, numeroConta, ...digitsOf(request) };
  }),
  answerAnyone(includePassword6, setPassword(6)),
  answerAnyone(includePassword8, setPassword(8)),
  answerAnyone(updateAccountStatus, (visit) => {
    const request = requestOf(visit);
    // Without this check an account could be opened with a password missing, since nothing else
    // makes both calls happen before this one.
    if (!request.passwords[6] || !request.passwords[8]) throw refuse(422, 'Cadastre as duas senhas antes de abrir a conta');
    openings.openCustomer(request, visit.bank);
    return {};
  }),
];

/**
 * `screen` has to be a name that `socialSavingsScreens` registers.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Poupança social',
    description: 'Abrir a poupança Guardix',
    screen: 'GuardixStartScreen',
    kinds: ['NC'],
  },
];
