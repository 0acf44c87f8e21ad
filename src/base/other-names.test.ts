/*
 * Runs one test body over a table of bank operations, checking that an operation gives the same
 * answer when the fields in the bank's reply carry other names. A row holds the operation, a
 * function that performs the read, and a map that pairs field names. The helpers above the table
 * exist for reads that need a value from an earlier request, such as a session or a debate's
 * number. Before the read, the body logs in, cancels a pendency and makes a privacy request, so
 * the rows share the same preparation.
 */
import { test } from 'vitest';
import { KovUser } from '@/core/user';
import { countUnread, requestListDebates, requestListMessageData } from '@/engagement/debates/operations';
import { requestCancelPendencie, requestPendencies } from '@/journeys/pendencies/operations';
import { prepareBank, readRenamed, sandbox } from '@/journeys/testing';
import { findReleasePhones } from './device/operations';
import { credentialsOf } from './login';
import { startAccountChallenge } from './passwords';
import { findPhones } from './passwords/operations';
import { requestHistory } from './profile/pendencies/operations';
import { findContacts } from './registration/contacts/operations';
import { findPersonalData } from './registration/personal-data/operations';
import { findRequests, findTreatments, requestData } from './registration/privacy/operations';
import { findOtherQuestions, findRecentTransactions, findSavingsEntries, findSavingsVariations } from './security/operations';

// Runs while the module is loaded, before Vitest starts a row of the table.
prepareBank();

/**
 * Needs a logged-in user with at least one pendency: on an empty list the destructuring throws,
 * and the row fails before its read starts.
 */
async function cancelPendency() {
  const [{ numeroSequencialOperacaoPendente }] = await requestPendencies({});
  await requestCancelPendencie({ numeroSequencialOperacaoPendente });
}
/**
 * Messages are read by the number of their debate, so the first listed debate supplies it. An
 * empty list throws here.
 */
async function readDebate() {
  const [{ numeroSequencial }] = await requestListDebates();
  return requestListMessageData({ numeroSequencial });
}
/**
 * The phones belong to a session for passwords, which is started first. Without a logged-in
 * account, `startAccountChallenge` throws its request to log in, so this has to run after `logIn`.
 */
async function readPhones() {
  const { idSessaoAvaliacao } = await startAccountChallenge(KovUser.account && credentialsOf(KovUser.account));
  return findPhones({ idSessaoAvaliacao });
}
/**
 * Takes the first variation. If there were none, `variacao` would be undefined, since indexing an
 * empty array doesn't throw.
 */
const readSavings = async () => findSavingsEntries({ variacao: (await findSavingsVariations())[0] });

// The first two columns are equal where the read needs no arguments; otherwise the second wraps
// the call. `%#` puts the row's index, counted from 0, in the test's name: a failure marked (3) is
// `requestHistory`.
test.each([
  [findReleasePhones, findReleasePhones, { listaTelefone: 'telefones', codigoTelefone: 'numeroTelefone' }],
  [findPhones, readPhones, { telefones: 'listaTelefone', id: 'codigoTelefone', numero: 'numeroTelefone' }],
  [
    requestPendencies,
    () => requestPendencies({}),
    {
      listaPendencia: 'list',
      textoOperacao: 'nomeTransacao',
      valorOperacao: 'valorTransacao',
      nomeFavorecido: 'nomeBeneficiario',
    },
  ],
  [
    requestHistory,
    () => requestHistory({ pagina: 1 }),
    { listaPendencia: 'list', textoOperacao: 'descricaoPendencia', indicadorEstado: 'textoSituacao' },
  ],
  [findContacts, () => findContacts({ tipo: 'email' }), { listaContato: 'listaEmail', textoContato: 'textoEmail' }],
  [
    findPersonalData,
    findPersonalData,
    { textoProfissao: 'nomeOcupacao', valorRendaMensal: 'valorRenda', nomeMae: 'nomeMaeCliente' },
  ],
  [
    findRequests,
    findRequests,
    { listaRequisicao: 'requisicoes', textoEstado: 'textoSituacao', dataSolicitacao: 'dataRequisicao' },
  ],
  [countUnread, async () => ({ unread: await countUnread() }), { quantidadeMensagensNaoLidas: 'quantidade' }],
  [findTreatments, () => findTreatments({ codigoFiltro: 1 }), { listaTratamento: 'tratamentos' }],
  [findRecentTransactions, findRecentTransactions, { listTransaction: 'transactions' }],
  [
    findOtherQuestions,
    () => findOtherQuestions({ analysisCode: 1, eventCode: 1, transactionCode: 1 }),
    { listQuestions: 'questions', listOption: 'items', textQuestion: 'textDescription', codeQuestion: 'code' },
  ],
  [findSavingsEntries, readSavings, { listaLancamento: 'lancamentos', textoHistorico: 'historico', valorLancamento: 'valor' }],
  [
    requestListMessageData,
    readDebate,
    { textoMensagem: 'texto', timestampCriacaoMensagem: 'timestamp', nomeIdentificacao: 'nome' },
  ],
])('the same is read if the bank has other names for it (%#)', async (operation, ask, names) => {
  // The login comes first because the later steps act for the current user, and `readPhones` takes
  // its account from `KovUser`.
  await sandbox.logIn('bento');
  await cancelPendency();
  await requestData({ codigoTipoAtendimento: 2 }, '11223344');
  await readRenamed(operation, ask, names);
});
