/*
 * Plays the bank's side of a registration for the sandbox. An inclusion stores a key that awaits
 * its signature; signing it either sends a code or registers it directly, and confirming the code
 * registers it as well. Each step finds the key by the state the previous one left, so the order
 * can't be changed. The remaining answers deliver the term and the contacts that suggestions are
 * made of.
 */
import { ANY, answer, type Bank, contactTextsOf, refuse, senderOf } from '@/sandbox';
import { isValidKeyByBacenPattern } from '../../shared/key';
import { personOfKey } from '../../shared/sandbox';
import { APPLICATION_FLUX_TYPE } from '../constants';
import { addKey, directoryOf, documentOf, enter, type Key, keysOf } from '../directory/sandbox';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirmPossession,
  emailListRequest,
  gerarTermoCompromisso,
  type Inclusion,
  includeKey,
  phoneListPJRequest,
  phoneListRequest,
  type SignedKey,
  assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote as signTerms,
} from '../operations';
import { accountOf, byKey, checkKeyCode, keyIn, nameIn, sendKeyCode, signedHeaders } from '../sandbox';
import { STATUS_NAME } from '../states';

/**
 * Matches DELETED, states ending in _AWAY and states starting with REQUEST_. The rest, such as
 * AWAITING_SIGNATURE, count as alive: they fill the account's limit and block a second
 * registration.
 */
const GONE = /^(DELETED|.*_AWAY|REQUEST_.*)$/;
const isAlive = ({ state }: Key) => !GONE.test(state);

/**
 * Returns the first problem as a text for the refusal, or undefined if the key may be included.
 * The document is the one of the account holder, used to reject other people's.
 */
function problemOf(body: Inclusion, document: string): string | undefined {
  const text = body.codigoIdentificadorUnicoContaBancoCentralBrasil;
  const kind = body.tipoChave.value;
  // Handled before the format checks, because the text of a random key is created during the
  // inclusion and not taken from the request.
  if (kind === 'EVP') {
    if (body.codigoTipoInclusao === APPLICATION_FLUX_TYPE.PORTABILITY) return 'Chave aleatória não tem portabilidade';
    return body.nomeEnderecoVirtualPagamento ? undefined : 'Informe o nome da chave';
  }
  // Capital letters are refused instead of converted, so the caller has to send the text in lower
  // case, as createKeyItem does.
  if (!isValidKeyByBacenPattern(text) || text !== text.toLowerCase()) return 'Chave em formato inválido';
  // For "+5561999990000" the parts 55, 61 and 999990000 fit: the text starts with "+5561" and ends
  // with "999990000". Other kinds come without parts, so the result is used for TELEFONE only.
  const hasParts =
    text.startsWith(`+${body.codigoPaisVinculado}${body.numeroDiscagemDireta}`) &&
    text.endsWith(`${body.numeroTelefoneVinculado}`);
  if (kind === 'TELEFONE' && !hasParts) return 'Telefone inválido';
  // Whatever kind the request names, nobody gets a key that is somebody else's document.
  if (/^\d+$/.test(text) && text !== document) return 'O documento não é do titular da conta';
}

/** Called when the key is signed and confirmed. It then belongs to the customer, unless somebody else has it. */
function register(bank: Bank, key: Key) {
  const holder = personOfKey(bank, key.text);
  // Looks through the whole directory, not just this customer's keys. A key with the same text in
  // a state ending in _GRANTED is promised to somebody, and the refusal is thrown before the state
  // of the new key changes.
  const isPromised = directoryOf(bank).keys.some(({ text, state }) => text === key.text && state.endsWith('_GRANTED'));
  if (isPromised) throw refuse(422, 'Esta chave está em uma reivindicação', { providencia: 'Tente de novo mais tarde.' });
  // Tells the customer's own key at another institution from somebody else's key. Without a holder
  // the value is ignored and the key becomes ACTIVE.
  const taken = holder?.document === documentOf(key) ? 'HELD_ELSEWHERE' : 'HELD_BY_OTHER';
  enter(key, holder ? taken : 'ACTIVE', bank.clock.now());
}

function signTerm(bank: Bank, key: Key): SignedKey {
  const { owner } = key.account;
  // Counted per account, not per customer: 20 keys for a company and 5 for a person.
  const limit = owner.mode === 'PJ' ? 20 : 5;
  // Accounts are compared as objects, so a key has to refer to the very account object of the
  // bank. Keys awaiting their signature are left out of the count below, among them the one being
  // signed: with four active keys a person can sign a fifth, with five the next is turned down.
  const held = keysOf(bank, owner).filter((each) => each.account === key.account && isAlive(each));
  if (held.filter(({ state }) => state !== 'AWAITING_SIGNATURE').length >= limit) {
    const textoMensagemRetorno = `Esta conta já tem ${limit} chaves. Exclua uma para cadastrar outra.`;
    // Reported as an entry with state 0 and a message, not thrown, because the answer carries one
    // result for each key in the list.
    return { codigoTipoEstadoContaTransacaoNegocio: 0, textoMensagemRetorno };
  }
  // A leading "+" marks a phone number and an "@" an e-mail address; both need a code first.
  // Documents and random keys match neither and are registered at once.
  if (/^\+|@/.test(key.text)) {
    sendKeyCode(bank, key);
    enter(key, 'AWAITING_CODE', bank.clock.now());
  } else register(bank, key);
  // Read after the branches above, since both of them change the state of the key.
  return { codigoTipoEstadoContaTransacaoNegocio: STATUS_NAME[key.state] };
}

const TERM = [
  'Autorizo o Kovara a registrar esta chave no diretório do Pix, mantido pelo Banco Central, ligada à conta que escolhi.',
  'Sei que quem usa Pix e conhece a chave pode ver o nome do titular, o documento (de uma pessoa, só em parte) e o nome do banco.',
  'Posso excluir a chave ou levá-la para outra instituição quando quiser.',
].join('\n\n');

export const answers = [
  answer(
    includeKey,
    ({ body, bank, customer, account: inUse, user }) => {
      const problem = problemOf(body, senderOf(customer.accounts[0], user).document);
      if (problem) throw refuse(422, problem);
      const isRandom = body.tipoChave.value === 'EVP';
      // A random key gets a new UUID with each inclusion, so repeating the request adds another
      // key instead of finding the earlier one.
      const text = isRandom ? crypto.randomUUID() : body.codigoIdentificadorUnicoContaBancoCentralBrasil;
      const account = accountOf(inUse, body);
      // Keys that are gone don't match, so a deleted key can be registered again.
      const known = keysOf(bank, customer).find((key) => key.text === text && isAlive(key));
      if (known && known.state !== 'AWAITING_SIGNATURE') {
        throw refuse(422, 'Você já cadastrou esta chave', { providencia: 'Confira em Minhas chaves.' });
      }
      // An unfinished registration is taken up again, not doubled. The assignment below then
      // replaces its account, name and label with those of the latest request.
      const key = known ?? addKey(directoryOf(bank), account, text, 'AWAITING_SIGNATURE', bank.clock.now());
      Object.assign(key, { account, by: user, name: nameIn(body), label: body.nomeEnderecoVirtualPagamento });
      // Only the random text is returned, since the caller already knows any other key.
      return { textoEnderecoVirtualPagamento: isRandom ? text : undefined };
    },
    {
      fields: {
        siglaSistemaResponsavelInclusao: 'QEL',
        codigoIdentificadorUnicoContaBancoCentralBrasil: ANY,
        'tipoChave.value': ANY,
        codigoTipoInclusao: ANY,
        codigoTipoOrigemCadastro: ANY,
        indicadorExibirNomeFantasia: ANY,
        numeroVariacaoPoupanca: ANY,
      },
    },
  ),
  answer(
    signTerms,
    ({ body, bank, customer }) => ({
      listaContaTransacaoNegocio: body.listaContaTransacaoNegocio.map((entry) =>
        signTerm(bank, keyIn({ body: entry, bank, customer }, 'AWAITING_SIGNATURE')),
      ),
    }),
    { fields: { siglaSistemaResponsavelAlteracao: 'QEL', quantidadeRegistro: 1 }, headers: signedHeaders },
  ),
  answer(
    confirmPossession,
    (visit) => {
      // The key must still await its code, and the code is checked before register gives the key
      // its final state.
      const key = keyIn(visit, 'AWAITING_CODE');
      checkKeyCode(visit.bank, key, visit.body);
      register(visit.bank, key);
      return {};
    },
    byKey,
  ),
  answer(gerarTermoCompromisso, () => ({ textoFormulario: TERM })),
  answer(emailListRequest, ({ customer }) => ({ emails: contactTextsOf(customer, 'email') })),
  answer(phoneListRequest, ({ customer }) => ({ telefones: contactTextsOf(customer, 'telefone').map((phone) => `+55${phone}`) })),
  answer(phoneListPJRequest, ({ customer }) => ({
    listaTelefones: contactTextsOf(customer, 'telefone').map((phone) => ({
      numeroDiscagemDiretaDistancia: Number(phone.slice(0, 2)),
      numeroTelefone: Number(phone.slice(2)),
    })),
  })),
];
