/*
 * Plays the bank's side of recovering and changing a password for accounts abroad. Recovery takes
 * four requests in order: the card is validated, a code is sent, the code is verified and the new
 * password is stored. The session's proof record links them: the card step sets `card`, the code
 * step needs it and sets `code`, and the last step needs `code` and then clears both. Every step
 * finds the customer again from the request and compares that object with the proof. Changing a
 * known password needs none of this and asks for the old one.
 */
import { WRONG_CARDS_A_DAY } from '@/base/passwords/sandbox';
import {
  type Answer,
  type Bank,
  type Customer,
  checkCode,
  checkNewPassword,
  checkPassword,
  countToday,
  refusalOf,
  refuse,
  type Session,
  SMS_CODE,
  sendCode,
} from '@/sandbox';
import { answerAbroad, answerAbroadToAnyone, inOwnLanguage } from '../frame/sandbox';
import { phonesOf } from '../phones/sandbox';
import {
  alterarSenhaUsuario,
  type ClienteInternacional,
  definirNovaSenha,
  enviaSMS,
  type NovaSenha,
  validarCartaoUsuario,
  verificaCodigoSMSRecebido,
} from './operations';

const TOLD = 2;

/** Whose card and code somebody who has forgotten a password has confirmed. With their own, nobody gets another customer's password. */
const proofOf = ({ records }: Session) => records('forgotten password abroad', (): { card?: Customer; code?: Customer } => ({}));

/**
 * Compares the key with a customer's first user. A customer in a mode other than 'AAI' gets the
 * same 404 as an unknown key, so callers can rely on getting an AAI customer.
 */
function findUser(bank: Bank, { textoClienteInternacional }: ClienteInternacional) {
  const customer = Object.values(bank.customers).find(({ users }) => users[0].key === textoClienteInternacional);
  if (customer?.mode !== 'AAI') throw refuse(404, 'Cliente não encontrado');
  return customer;
}

const purposeOf = ({ mainHolder: { mci } }: Customer) => `the new password of ${mci}`;

/** What the bank in Brazil refuses, in the customer's language. */
function inTheirWords(customer: Customer, act: () => void) {
  const refusal = refusalOf(act);
  if (refusal) throw refuse(refusal.status, inOwnLanguage(customer, refusal.message));
}

function checkNew({ senhaNova, senhaNovaConfirmacao }: NovaSenha) {
  if (!/^\d{8}$/.test(senhaNova)) throw refuse(422, 'A senha tem 8 dígitos');
  checkNewPassword(senhaNova, senhaNovaConfirmacao);
}

export const answers: Answer[] = [
  answerAbroadToAnyone(validarCartaoUsuario, ({ body, bank, session }) => {
    const customer = findUser(bank, body.clienteInternacional);
    const wrong = countToday(bank, `cards tried for ${purposeOf(customer)}`);
    // This comes before the comparison, so once the limit is reached even the right card is
    // refused for the day, and the proof stays as it was.
    if (wrong.times >= WRONG_CARDS_A_DAY) throw refuse(403, inOwnLanguage(customer, 'Você errou muitas vezes. Tente amanhã.'));
    const isTheirs = customer.cards.some(({ ending }) => body.numeroCartao.endsWith(ending));
    if (!isTheirs) wrong.times += 1;
    // A wrong card also wipes an earlier proof. A right one clears `code`, so the code has to be
    // confirmed again after each new card check.
    Object.assign(proofOf(session), { card: isTheirs ? customer : undefined, code: undefined });
    return {
      clienteInternacional: { ...body.clienteInternacional, codigoCliente: customer.mainHolder.mci },
      listaTelefoneHabilitadoCliente: isTheirs ? phonesOf(customer).list.filter(({ situacao }) => situacao === 'ATIVO') : [],
      sucesso: isTheirs,
    };
  }),
  answerAbroadToAnyone(enviaSMS, ({ body, bank, session }) => {
    const customer = findUser(bank, body.clienteInternacional);
    const sucesso = proofOf(session).card === customer;
    if (sucesso) inTheirWords(customer, () => sendCode(bank, purposeOf(customer)));
    return { ...body, chaveSMSHabilitacaoCelularDoisDigitosGerada: SMS_CODE.slice(0, TOLD), sucesso };
  }),
  answerAbroadToAnyone(verificaCodigoSMSRecebido, ({ body, bank, session }) => {
    const customer = findUser(bank, body.clienteInternacional);
    // The app was given the first TOLD characters and the customer types the rest, so both parts
    // are joined before the check.
    const code = SMS_CODE.slice(0, TOLD) + body.chaveSMSRecebidoInformado;
    inTheirWords(customer, () => checkCode(bank, purposeOf(customer), code));
    const proof = proofOf(session);
    const sucesso = proof.card === customer;
    if (sucesso) proof.code = customer;
    return { sucesso };
  }),
  answerAbroadToAnyone(definirNovaSenha, ({ body, bank, session }) => {
    const customer = findUser(bank, body.clienteInternacional);
    if (proofOf(session).code !== customer) throw refuse(403, 'Acesso negado');
    checkNew(body);
    customer.users[0].passwords[8] = { text: body.senhaNova, wrong: 0 };
    // One proof is good for one new password. If `checkNew` refuses, this line isn't reached, and
    // the customer can try another password without a new code.
    Object.assign(proofOf(session), { card: undefined, code: undefined });
  }),
  answerAbroad(alterarSenhaUsuario, ({ body, user }) => {
    checkPassword(user.passwords, body.senhaAntiga);
    checkNew(body);
    user.passwords[8] = { text: body.senhaNova, wrong: 0 };
  }),
];
