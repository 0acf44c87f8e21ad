/*
 * Answers the app's requests about Pix keys in the simulated bank. Each entry of `answers` pairs
 * an operation with a function that finds the keys of the visiting customer in the directory and
 * translates them into the field names and codes of the real responses. Requests for one key go
 * through `keyAt` or `keyIn`, which refuse the request before anything is changed. Changes and
 * deletions modify the directory's own key objects, so the next list or detail request shows them.
 */
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type CustomerVisit,
  checkCode,
  findNamed,
  type MenuEntry,
  partyOf,
  refuse,
  savingsWith,
  sendCode,
  senderOf,
} from '@/sandbox';
import { leavesMciOut } from '../shared/sandbox';
import { activeKeysOf, enter, isHere, type Key, keysOf, nameOf, namesOf } from './directory/sandbox';
import {
  changeAccountKeyWithAuthentication,
  consultKeyBySequenceAndOwner,
  excludeKeyWithAuthentication,
  gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio,
  getSavingAccounts,
  getUserKeys,
  type KeyAddress,
  type KeyRecord,
  type KeyRequest,
  type KeyTarget,
  listActiveKeys,
  listarEstadosChavesContaTransacaoNegocio,
  listClientKeys,
  type Possession,
  requestNamesOfClient,
} from './operations';
import { STATUS_NAME, type StateName } from './states';

/**
 * The name of the screen must be one of those in `keyScreens`.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 70,
    text: 'Minhas chaves',
    screen: 'DictKeyManagement',
    movesMoney: false,
    description: 'Cadastrar, trocar e excluir chaves Pix',
  },
];

/**
 * Small enough that a customer with six keys already needs a second page.
 */
const PAGE_LENGTH = 5;

const timestamp = (moment: Date) => DateUtil.format(moment, 'YYYY-MM-DD-HH.mm.ss.SSS');
/**
 * Turns "12009-X" into 12009. The digit must go first, because with an X the whole text wouldn't
 * be a number.
 */
const withoutDigit = (text: string) => Number(text.split('-')[0]);

/** The account in a request, which doesn't name the current account in use. For the directory, savings accounts are part of the current account. */
export function accountOf(inUse: Account, { numeroVariacaoPoupanca: variation, ...body }: Partial<KeyTarget>) {
  // A variation of 0 means the current account, just like a missing one. The number of the account
  // in use is part of the search, so savings that belong to another account aren't found.
  const account = variation ? findNamed(savingsWith(inUse), { number: inUse.number, variation }) : inUse;
  // The type must agree with the variation: 2 for savings, 1 otherwise. A request with type 2 but
  // no variation is refused, although the account exists.
  if (!account || body.codigoTipoContaTransacaoNegocio !== (variation ? 2 : 1)) throw refuse(422, 'Conta não localizada');
  return account;
}

/**
 * Undefined means that the request doesn't choose a name. The answer to a change relies on this to
 * tell a new name from a new account.
 */
export const nameIn = ({ codigoTipoOrigemCadastro: origin, indicadorExibirNomeFantasia }: Partial<KeyTarget>) =>
  origin === undefined ? undefined : { origin, isTradeName: indicadorExibirNomeFantasia === 'S' };

function recordOf(key: Key): KeyRecord {
  const { owner, variation, branch, number } = key.account;
  const code = STATUS_NAME[key.state];
  // The other side of a claim: the claimant if this key is the donor, otherwise the donor. Its
  // bank is only reported if that key is at another institution.
  const other = key.claim && (key.claim.donor === key ? key.claim.claimant : key.claim.donor);
  // States from 811 on are reported as `IN_CLAIM`, with the exact code in the type.
  // `POSSESSION_CLAIM` becomes 1 and 822, from which `stateOf` gets the name back, while `ACTIVE`
  // is 4 in both fields.
  return {
    codigoIdentificadorUnicoContaBancoCentralBrasil: key.text,
    nomeEnderecoVirtualPagamento: key.label,
    codigoProprietarioConta: Number(partyOf(owner, key.by).mci),
    codigoSequencialContaTransacaoNegocio: key.sequence,
    codigoEstadoAtualContaTransacaoNegocio: code >= STATUS_NAME.HELD_ELSEWHERE ? STATUS_NAME.IN_CLAIM : code,
    codigoTipoEstadoContaTransacaoNegocio: code,
    codigoAgenciaVinculado: withoutDigit(branch),
    numeroContaCorrenteVinculado: withoutDigit(number),
    codigoTipoContaTransacaoNegocio: variation ? 2 : 1,
    numeroVariacaoPoupanca: Number(variation ?? 0),
    nomeCliente: nameOf(key),
    codigoTipoOrigemCadastro: key.name.origin,
    indicadorExibirNomeFantasia: key.name.isTradeName ? 'S' : 'N',
    nomeInstituicaoParticipanteTransferencia: other && !isHere(other) ? other.bank : undefined,
    timestampLimiteReivindicacao: key.claim && timestamp(key.claim.deadline),
  };
}

type Visit<Q> = Pick<CustomerVisit<Q>, 'body' | 'bank' | 'customer'>;

/**
 * Finds a key by its sequence number among those of the customer. The owner's code must also be
 * that of the signer, and both failures give the same 404.
 */
export function keyAt({ body, bank, customer }: Visit<KeyAddress>): Key {
  const key = keysOf(bank, customer).find(({ sequence }) => sequence === body.codigoSequencialContaTransacaoNegocio);
  if (!key || body.codigoProprietarioConta !== Number(bank.signerOf(customer).mci)) throw refuse(404, 'Chave não localizada');
  return key;
}

/** Finds the key in a request, and checks that it is in one of these states. */
export function keyIn(
  { body, bank, customer }: Visit<Omit<KeyRequest, 'siglaSistemaResponsavelAlteracao'>>,
  ...states: StateName[]
): Key {
  // The same text can occur more than once, for example if a key was deleted and registered again.
  // The last record counts, and if its state doesn't fit, earlier ones aren't tried.
  const key = keysOf(bank, customer).findLast(({ text }) => text === body.codigoIdentificadorUnicoContaBancoCentralBrasil);
  if (!key) throw refuse(404, 'Chave não localizada');
  if (!states.includes(key.state))
    throw refuse(422, 'A situação desta chave mudou', { providencia: 'Confira em Minhas chaves.' });
  return key;
}

/**
 * Ties a code to one key of one person. Sending and checking must build the same text, so both
 * take it from here.
 */
const purposeOf = ({ text, by }: Key) => `the Pix key ${text} of ${by.mci}`;
export const sendKeyCode = (bank: Bank, key: Key) => sendCode(bank, purposeOf(key));
export const checkKeyCode = (bank: Bank, key: Key, { codigoConfirmacaoPosseChave }: Possession) =>
  checkCode(bank, purposeOf(key), codigoConfirmacaoPosseChave);

/**
 * Patterns for the requests, shared by several answers: a key is addressed either by owner and
 * sequence number or by its text. Signed requests also carry a credential in the headers.
 */
export const byAddress = { fields: { codigoProprietarioConta: ANY, codigoSequencialContaTransacaoNegocio: ANY } };
export const byKey = {
  fields: { siglaSistemaResponsavelAlteracao: 'QEL', codigoIdentificadorUnicoContaBancoCentralBrasil: ANY },
};
export const signedHeaders = { ...leavesMciOut, 'X-QOR-AUTH-CREDENTIAL': ANY } as const;
export const signedByKey = { ...byKey, headers: signedHeaders };

export const answers = [
  answer(
    getUserKeys,
    ({ bank, customer }) => ({ listaDict: activeKeysOf(bank, customer).map(({ text }) => ({ identificadorBacen: text })) }),
    { fields: { pjLogado: ANY } },
  ),
  answer(
    listClientKeys,
    ({ body, bank, customer, user }) => {
      const keys = keysOf(bank, customer);
      // Pages count from 1. With 7 keys page 1 covers 0 to 5 and says "S", and page 2 has the last
      // two and says "N". With exactly 5 keys page 1 is already the last.
      const end = body.numeroChamado * PAGE_LENGTH;
      const page = keys.slice(end - PAGE_LENGTH, end);
      // The document is sent as a number and loses its leading zeros, so the app has to restore
      // them.
      return {
        quantidadeRegistro: page.length,
        indicadorContinuarPesquisa: end < keys.length ? ('S' as const) : ('N' as const),
        listaContaTransacaoNegocio: page.map(recordOf),
        numeroContribuinteSecretariaReceitaFederal: Number(senderOf(customer.accounts[0], user).document),
      };
    },
    { fields: { numeroChamado: ANY } },
  ),
  answer(listActiveKeys, ({ bank, customer }) => ({
    listaContaTransacaoNegocio: activeKeysOf(bank, customer).map(({ text, label, account }) => ({
      codigoIdentificadorUnicoContaBancoCentralBrasil: text,
      nomeEnderecoVirtualPagamento: label,
      codigoTipoContaTransacaoNegocio: account.variation ? 2 : 1,
    })),
  })),
  answer(
    consultKeyBySequenceAndOwner,
    (visit) => {
      // This response names the branch and the account number differently from the lists, so both
      // are taken out and added again under their other names. The owner and the sequence number
      // are blanked, as the caller already sent them.
      const { codigoAgenciaVinculado, numeroContaCorrenteVinculado, ...record } = recordOf(keyAt(visit));
      return {
        ...record,
        codigoProprietarioConta: undefined,
        codigoSequencialContaTransacaoNegocio: undefined,
        codigoAgenciaVinculadoTransacaoNegocio: codigoAgenciaVinculado,
        numeroContaCorrenteKovara: numeroContaCorrenteVinculado,
      };
    },
    byAddress,
  ),
  answer(
    listarEstadosChavesContaTransacaoNegocio,
    (visit) => ({
      listaEstadoContaTransacaoNegocio: keyAt(visit).history.map(({ state, at }) => ({
        codigoTipoEstadoContaTransacaoNegocio: STATUS_NAME[state],
        timestampEstadoContaTransacaoNegocio: timestamp(at),
      })),
    }),
    byAddress,
  ),
  answer(getSavingAccounts, ({ account }) => ({
    listaVariacoes: savingsWith(account).map(({ variation }) => Number(variation)),
  })),
  answer(requestNamesOfClient, (visit) => {
    // New keys aren't in the directory yet.
    if (Object.keys(visit.body).length > 0) keyAt(visit);
    // The names depend on the customer and the user, not on the key. The lookup above matters only
    // for its refusal if the key doesn't exist.
    return {
      indicadorCadastroComDiferenca: visit.customer.mode === 'PJ' ? ('S' as const) : ('N' as const),
      listaNomeCliente: namesOf(visit.customer, visit.user).map(({ origin, name, tradeName }) => ({
        nomeCliente: name,
        nomeFantasiaCliente: tradeName,
        codigoTipoOrigemCadastroLista: origin,
      })),
    };
  }),
  answer(
    gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio,
    (visit) => {
      // The state is checked before a code is sent, so a key that isn't waiting for one gets a
      // refusal and no code.
      sendKeyCode(visit.bank, keyIn(visit, 'AWAITING_CODE', 'POSSESSION_CLAIM', 'POSSESSION_GRANTED'));
      return {};
    },
    byKey,
  ),
  answer(
    changeAccountKeyWithAuthentication,
    (visit) => {
      const key = keyIn(visit, 'ACTIVE');
      // A request changes either the name or the account. If it contains a name, its account
      // fields are ignored. If `accountOf` refuses the account, the key and its history stay as
      // they were.
      const name = nameIn(visit.body);
      // Another name doesn't move the key to the account in use.
      Object.assign(key, name ? { name } : { account: accountOf(visit.account, visit.body) });
      // Goes into the history only. The key itself stays `ACTIVE` and can be changed again.
      key.history.push({ state: 'CHANGED', at: visit.bank.clock.now() });
      return {};
    },
    { ...signedByKey, fields: { ...byKey.fields, codigoTipoSolicitacao: 1, numeroVariacaoPoupanca: ANY } },
  ),
  answer(
    excludeKeyWithAuthentication,
    (visit) => {
      // A key with a claim in progress, such as `POSSESSION_CLAIM` or `PORTABILITY_REQUESTED`,
      // can't be deleted, nor can one that is already deleted.
      const key = keyIn(visit, 'ACTIVE', 'AWAITING_SIGNATURE', 'AWAITING_CODE', 'HELD_ELSEWHERE', 'HELD_BY_OTHER');
      enter(key, 'DELETED', visit.bank.clock.now());
      return {};
    },
    signedByKey,
  ),
];
