import { wantsAccount } from '@/base/login/sandbox';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import {
  ANY,
  type Answer,
  answer,
  answerAnyone,
  type Bank,
  blockPassword,
  CATEGORIES,
  type Customer,
  checkCode,
  checkNewPassword,
  checkPassword,
  countToday,
  hasAccount,
  type MenuEntry,
  notify,
  refuse,
  type Session,
  sendCode,
  type User,
  usersOf,
} from '@/sandbox';
import { noticePhones } from '@/services/notification-plans/sandbox';
import { PasswordType } from './kinds';
import type { ClientParameters } from './operations';
import * as passwords from './operations';
import type { DeviceProof } from './proveDevice';

/** A customer's session for changing passwords. */
interface Visit {
  id: string;
  customer: Customer;
  user: User;
  /** What the customer has confirmed. */
  proof?: 'card' | 'code';
}

const visits = ({ records }: Session) => records('password visit', () => ({}) as Partial<Visit>);

function visitOf(session: Session, { idSessaoAvaliacao }: { idSessaoAvaliacao: string }): Visit {
  const visit = visits(session);
  if (!visit.id || visit.id !== idSessaoAvaliacao) throw refuse(403, 'Seu tempo acabou', { providencia: 'Comece de novo.' });
  return visit as Visit;
}

function findOwner(bank: Bank, who: ClientParameters): Pick<Visit, 'customer' | 'user'> {
  const account = who.mode === 'PF' ? bank.findAccount({ branch: who.agencia, number: who.conta }) : undefined;
  for (const customer of account ? [account.owner] : Object.values(bank.customers)) {
    const user = customer.users.find((each) => {
      const { cpf, key } = each;
      if (who.mode === 'PF') return account && each === usersOf(account)[who.titularidade - 1];
      return who.mode === 'NC'
        ? customer.mode === 'NC' && cpf === who.cpf
        : key === (who.mode === 'PJ' ? who.enterpriseKey : who.chave);
    });
    if (user) return { customer, user };
  }
  if (who.mode === 'NC' && bank.findCustomer(who.cpf)?.mode === 'PF') throw wantsAccount();
  throw refuse(404, 'Cliente não encontrado', { providencia: 'Confira o que você digitou.' });
}

/**
 * With these, users prove who they are. The card of a colleague or of the other holder proves nothing, a blocked one may have been
 * stolen, and one that hasn't been released may still be on its way.
 */
const proofsOf = (bank: Bank, { customer, user }: Pick<Visit, 'customer' | 'user'>) =>
  bank.actAs(user, () => ({
    phone: customer.phone,
    cards: customer.cards.filter(({ holder, isBlocked, awaitsRelease }) => holder === user && !isBlocked && !awaitsRelease),
  }));

/** The security code on a card has only three digits. */
export const WRONG_CARDS_A_DAY = 3;

const purposeOf = ({ user }: Pick<Visit, 'user'>) => `the new password of ${user.mci}`;

/** Which of the user's passwords it is. */
function lengthOf({ length }: string): 4 | 6 | 8 {
  if (length === 4 || length === 6 || length === 8) return length;
  throw refuse(422, 'Confira quantos dígitos a senha tem');
}

function setPassword(
  bank: Bank,
  { customer, user }: Pick<Visit, 'customer' | 'user'>,
  { novaSenha, confirmacaoNovaSenha }: { novaSenha: string; confirmacaoNovaSenha: string },
  awaitsCashMachine = false,
) {
  const length = lengthOf(novaSenha);
  const password = user.passwords[length];
  checkNewPassword(novaSenha, confirmacaoNovaSenha);
  if (password.text === novaSenha) throw refuse(422, 'Escolha uma senha diferente da atual');
  user.passwords[length] = awaitsCashMachine ? { ...password, next: novaSenha } : { text: novaSenha, wrong: 0 };
  const told = {
    titulo: 'Nova senha criada',
    mensagem: 'Se não foi você, ligue para 0800 404 0001.',
    opens: { opr: 'PasswordCentralAccess' },
  };
  // The customer's other phones show this message too, in case somebody else has changed the password.
  bank.actAs(user, () => notify(bank, customer, { ...CATEGORIES.notice, ...told, isPersonal: true }));
}

/** Three wrong tries block a password. Whoever also types three wrong ones here is guessing, or has forgotten it. */
const MOST_WRONG = 6;

function unlock({ passwords: known }: User, typed: string) {
  const length = lengthOf(typed);
  const password = known[length];
  if (password.isExposed) {
    throw refuse(422, 'Outra pessoa pode conhecer esta senha', { providencia: 'Crie outra em “Esqueci minha senha”.' });
  }
  if (password.text !== typed) {
    password.wrong += 1;
    password.isExposed = password.wrong >= MOST_WRONG;
    throw refuse(403, length === 8 ? 'Senha incorreta. G176-314' : 'Senha incorreta', {
      providencia: 'Confira e digite de novo.',
    });
  }
  password.wrong = 0;
}

const challenges = ({ records }: Session) => records('device challenges', () => new Map<string, string>());

/** Refuses operations that don't come from the customer's phone. Each proof can only be used once. */
export function checkDevice(session: Session, { idDesafio = '', respostaDesafio }: DeviceProof): void {
  const text = challenges(session).get(idDesafio);
  challenges(session).delete(idDesafio);
  const isRight = text && (respostaDesafio === undefined || atob(respostaDesafio).endsWith(`:${text}`));
  if (!isRight) throw refuse(403, 'Não reconhecemos este telefone', { providencia: 'Tente de novo em instantes.' });
}

export const answers: Answer[] = [
  answerAnyone(passwords.startChallenge, ({ session }) => {
    const [idDesafio, textoDesafio] = [crypto.randomUUID(), crypto.randomUUID()];
    challenges(session).set(idDesafio, textoDesafio);
    return { idDesafio, textoDesafio };
  }),
  answerAnyone(
    passwords.doAccountChallenge,
    ({ body, bank, session }) => {
      const owner = findOwner(bank, body);
      const { customer, user } = Object.assign(visits(session), owner, { id: crypto.randomUUID(), proof: undefined }) as Visit;
      return {
        idSessaoAvaliacao: (visits(session) as Visit).id,
        nomeCliente: session.user === user ? user.name : user.name.split(' ')[0],
        indCartaoAtivo: proofsOf(bank, owner).cards.length > 0,
        // New customers have taken a selfie when they opened the account.
        indBiometria: customer.mode === 'AAI' || Boolean(customer.isNewcomer),
      };
    },
    { fields: { idDispositivo: ANY, idRegistroNotificacao: ANY } },
  ),

  answerAnyone(passwords.checkCard, ({ body, bank, session }) => {
    const visit = visitOf(session, body);
    const { cards } = proofsOf(bank, visit);
    const wrong = countToday(bank, `cards tried for ${purposeOf(visit)}`);
    if (wrong.times >= WRONG_CARDS_A_DAY) {
      throw refuse(403, 'Você errou muitas vezes hoje', { providencia: 'Tente de novo amanhã, ou confirme por SMS.' });
    }
    if (!cards.some(({ ending, code }) => ending === body.finalCartao && code === body.codigoSeguranca)) {
      wrong.times += 1;
      throw refuse(422, 'Não reconhecemos este cartão', { providencia: 'Confira os números e digite de novo.' });
    }
    visit.proof = 'card';
  }),
  answerAnyone(passwords.findPhones, ({ body, bank, session }) => ({
    telefones: [{ id: '1', numero: maskPhone(proofsOf(bank, visitOf(session, body)).phone) }],
  })),
  answerAnyone(passwords.executeGetPhoneNumbers, ({ body, session: { customer } }) => {
    if (body.textoChavePessoaJuridica) return { quantidadeRegistro: 1 };
    if (!customer) throw refuse(400, 'Informe a chave da empresa');
    const listaTelefone = noticePhones(customer);
    return { quantidadeRegistro: listaTelefone.length, listaTelefone };
  }),
  answerAnyone(passwords.sendCode, ({ body, bank, session }) => {
    const visit = visitOf(session, body);
    const { phone } = proofsOf(bank, visit);
    if (body.finalTelefone !== undefined && !phone.endsWith(body.finalTelefone)) {
      throw refuse(422, 'Este número não está no seu cadastro', {
        providencia: `No banco de testes, seu celular termina em ${phone.slice(-4)}.`,
      });
    }
    sendCode(bank, purposeOf(visit));
  }),
  answerAnyone(passwords.checkCode, ({ body, bank, session }) => {
    const visit = visitOf(session, body);
    checkCode(bank, purposeOf(visit), body.codigo);
    visit.proof = 'code';
  }),
  answerAnyone(passwords.savePassword, ({ body, bank, session }) => {
    const { customer, user, proof } = visitOf(session, body);
    checkDevice(session, body);
    if (!proof) throw refuse(403, 'Confirme antes que é você');
    const isOfAccount = body.mode === 'PJ' && body.tipoSenha === PasswordType.SixDigits;
    if (isOfAccount && !hasAccount(customer, bank.findAccount({ branch: body.agencia, number: body.conta }))) {
      throw refuse(422, 'Informe de qual conta da empresa é a senha');
    }
    setPassword(bank, { customer, user }, body, proof === 'code' && customer.mode !== 'PJ');
  }),

  ...[passwords.unlockPassword4Digits, passwords.unlockPassword6Digitos, passwords.unlockPassword8Digitos].map((operation) =>
    answerAnyone(operation, ({ body, session }) => {
      checkDevice(session, body);
      unlock(visitOf(session, body).user, body.senhaConta);
    }),
  ),
  ...[passwords.changePassword4Digits, passwords.changePassword6Digits].map((operation) =>
    answerAnyone(operation, ({ body, bank, session }) => {
      const visit = visitOf(session, body);
      checkDevice(session, body);
      checkPassword(visit.user.passwords, body.senhaAtual, lengthOf(body.novaSenha));
      setPassword(bank, visit, body);
    }),
  ),

  answer(passwords.registerPassword4Digits, (visit) => {
    checkDevice(visit.session, visit.body);
    if (visit.body.novaSenha.length !== 4) throw refuse(422, 'Esta senha tem quatro dígitos');
    setPassword(visit.bank, visit, visit.body);
  }),
  answer(passwords.lockPassword4Digits, ({ user }) => blockPassword(user.passwords, 4)),
  answer(passwords.lockPassword8Digits, ({ user }) => blockPassword(user.passwords, 8)),
  answer(passwords.requestSyllabicCode, () => {}),
];

export const menu: MenuEntry[] = [
  {
    group: 'Segurança',
    place: 10,
    text: 'Senhas',
    screen: 'PasswordCentralAccess',
    description: 'Criar, trocar, bloquear e desbloquear',
  },
];

export const parameters = { WHATSAPP_CENTRAL_RELACIONAMENTO: '(61) 4004-0001' };
