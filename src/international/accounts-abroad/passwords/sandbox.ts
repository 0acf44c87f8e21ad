import { type Answer, type Bank, checkNewPassword, checkPassword, refuse, type Session } from '@/sandbox';
import { answerAbroad, answerAbroadToAnyone } from '../frame/sandbox';
import { phonesOf, SMS_KEY } from '../phones/sandbox';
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

/** How far the customer has got with replacing a forgotten password. */
const proofOf = ({ records }: Session) => records('forgotten password abroad', () => ({ hasCard: false, hasCode: false }));

function findUser(bank: Bank, { textoClienteInternacional }: ClienteInternacional) {
  const customer = Object.values(bank.customers).find(({ users }) => users[0].key === textoClienteInternacional);
  if (customer?.mode !== 'AAI') throw refuse(404, 'Cliente não encontrado');
  return customer;
}

function checkNew({ senhaNova, senhaNovaConfirmacao }: NovaSenha) {
  if (!/^\d{8}$/.test(senhaNova)) throw refuse(422, 'A senha tem 8 dígitos');
  checkNewPassword(senhaNova, senhaNovaConfirmacao);
}

export const answers: Answer[] = [
  answerAbroadToAnyone(validarCartaoUsuario, ({ body, bank, session }) => {
    const customer = findUser(bank, body.clienteInternacional);
    const isTheirs = customer.cards.some(({ ending }) => body.numeroCartao.endsWith(ending));
    proofOf(session).hasCard = isTheirs;
    return {
      clienteInternacional: { ...body.clienteInternacional, codigoCliente: customer.mainHolder.mci },
      listaTelefoneHabilitadoCliente: isTheirs ? phonesOf(customer).list.filter(({ situacao }) => situacao === 'ATIVO') : [],
      sucesso: isTheirs,
    };
  }),
  answerAbroadToAnyone(enviaSMS, ({ body, session }) => ({
    ...body,
    chaveSMSHabilitacaoCelularDoisDigitosGerada: SMS_KEY.slice(0, TOLD),
    sucesso: proofOf(session).hasCard,
  })),
  answerAbroadToAnyone(verificaCodigoSMSRecebido, ({ body, session }) => {
    const proof = proofOf(session);
    proof.hasCode = proof.hasCard && body.chaveSMSRecebidoInformado === SMS_KEY.slice(TOLD);
    return { sucesso: proof.hasCode };
  }),
  answerAbroadToAnyone(definirNovaSenha, ({ body, bank, session }) => {
    if (!proofOf(session).hasCode) throw refuse(403, 'Acesso negado');
    checkNew(body);
    const [user] = findUser(bank, body.clienteInternacional).users;
    user.passwords[8] = { text: body.senhaNova, wrong: 0 };
    Object.assign(proofOf(session), { hasCard: false, hasCode: false });
  }),
  answerAbroad(alterarSenhaUsuario, ({ body, user }) => {
    checkPassword(user.passwords, body.senhaAntiga);
    checkNew(body);
    user.passwords[8] = { text: body.senhaNova, wrong: 0 };
  }),
];
