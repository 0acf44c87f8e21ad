/*
 * Walks through the exchange screens as a customer does, by pressing, typing and going back, with
 * a sandbox bank behind them. Most tests enter the bundle at one screen, follow the journey and
 * compare what is shown with what the bank was sent. The gateway before the bank replaces single
 * answers, and `misbehave` makes the bank itself fail or lose a response. Some tests start in the
 * middle of sending money, with a draft kept by `sendFlow`. Sandbox and gateway are new for each
 * test, so replaced answers don't carry over.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-central-cambio-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation, pressBack } from '@/core/navigation';
import { laterOn } from '@/core/query/testing';
import { KovFileSelector } from '@/core/shell';
import { field, prepareStage, press, pressEnter, routes, screenNow, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, type Gateway, lostAfter, reversed, rewritten, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { REPETIR_REMESSA } from './codes';
import { readComplement, withComplement } from './complement';
import { RecuperarTelaDinamicaService, responderTelaDinamica } from './described/operations';
import { buscaMoedasRequest, buscaTributosRequest, consultarDisponibilidade, validarRequest } from './operations';
import { listarRemetenteENatureza } from './receive/operations';
import { fetchDossieAsync, recuperarDadosDossieCambioCompra } from './remittances/operations';
import { SALE_ABROAD } from './send/dossier';
import { sendFlow } from './send/flow';
import {
  buscaBeneficiariosRequest,
  buscaMoedasFeriadoRequest,
  buscarValorMaximoPorNatureza,
  confirmarDossieVenda,
  enviarDocumentoDossie,
  excluirDossieRequest,
  gravaDossieRequest,
  gravarAceite,
  listarNaturezas,
  listarPagadorRecebedor,
  recuperarNaturezaMesmaPessoa,
  recuperarParametrosConfirmacao,
} from './send/operations';

// The exchange bundle comes from the import above. The base bundle is defined here with the shared
// journey screens and a home of a single line.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 15 May 2026 at noon.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
/**
 * Enters the exchange bundle at the given screen. The login is passed as a function, so
 * `enterBundle` decides when it happens. The result gives access to the customer's accounts.
 */
const enter = (who: 'marina' | 'bento', screen: string, params = {}) =>
  enterBundle(BUNDLES.CAMBIO, () => sandbox.logIn(who), screen, params);
/**
 * The number of a past remittance that most tests start from. The screen accepts it as text and as
 * a number.
 */
const LUCAS = 810_377;

/**
 * Expects the details of a past remittance on the screen, and ends at the confirmation with the
 * new dossier saved but not paid. The digits fill the field from the centavos, so 100000 means R$
 * 1.000,00.
 */
async function repeatRemittance() {
  await press('Repetir remessa');
  await press('Escolher o valor');
  await type('Valor em reais', '100000');
  await press('Continuar');
  await see('Confira sua remessa');
}

/** The order that waits for its confirmation, as the bank lists it. */
function savedDossier() {
  // Works only after the confirmation has loaded its parameters, because the number is taken from
  // that request.
  return { numeroIdentificadorDossie: gateway.lastTo(recuperarParametrosConfirmacao).numeroIdentificadorDossieCambio };
}

test("if the response to a repeated remittance was lost it's found again, and only paid once", async () => {
  const { accounts } = await enter('marina', 'DetalheRemessa', { numero: String(LUCAS) });
  // Read before the payment, because the balance of this account object changes with it.
  const before = accounts[0].balance;
  await repeatRemittance();
  expect(gateway.sent(gravaDossieRequest)).toBe(1);
  expect(gateway.lastTo(gravaDossieRequest)).toMatchObject({
    codigoInterfaceCanal: REPETIR_REMESSA,
    numeroIdentificadorDossieOrigem: LUCAS,
    codigoTipoOperacaoCambial: 'V',
  });
  // The bank carries out the payment, but its response never arrives. The app has to find out in
  // another way that the money has left.
  sandbox.bank.misbehave(confirmarDossieVenda, 'lost after acting');
  await press(/^Enviar R\$ 1\.060,00/);
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see('Remessa a caminho');
  // A second request could pay twice, so the success shown above must come from looking the
  // remittance up.
  expect(gateway.sent(confirmarDossieVenda)).toBe(1);
  // In centavos: the R$ 1.060,00 of the button, which is 60.00 more than the amount entered.
  expect(before - accounts[0].balance).toBe(106_000);
  await press('Ver comprovante');
  await see(/^Remessa ao exterior$/i);
});

test('the latest remittances come first, however the bank sorts them', async () => {
  await sandbox.logIn('marina');
  const days = async () => (await fetchDossieAsync()).map(({ dataOperacao }) => dataOperacao);
  const usual = await days();
  // If all remittances had the same day, the comparison below would hold for any order.
  expect(new Set(usual).size).toBeGreaterThan(1);
  gateway.at(fetchDossieAsync, reversed);
  expect(await days()).toEqual(usual);
});

test('a transfer without a date is found and can be opened', async () => {
  // Removes the date from the list's answer, so sorting and grouping must cope without one.
  gateway.at(fetchDossieAsync, without('dataOperacao'));
  await enter('marina', 'RemessasCambio');
  await press(/^Lucas/);
  await see('Repetir remessa');
});

test("a remittance of a type that we don't know has neither gone out nor come in", async () => {
  gateway.at(
    fetchDossieAsync,
    rewritten((name, value) => (name === 'codigoTipoOperacaoCambial' ? 'Z' : value)),
  );
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await see('Total em reais');
  // Checked only once the total is visible. Earlier, the line would be absent just because the
  // screen was still loading.
  expect(screen.queryByText(/^(De|Para) Lucas/)).toBeNull();
});

test("if the reason for a refusal can't be loaded, customers read the bank's words about it", async () => {
  // Every remittance in the list becomes a refused one, including the one opened below.
  gateway.at(
    fetchDossieAsync,
    rewritten((name, value) => (name === 'nomeEstadoDossie' ? 'RECUSADO' : value)),
  );
  // The text of this error takes the place of the reason on the screen.
  gateway.at(recuperarDadosDossieCambioCompra, answering(422, { error: 'O motivo sai em até 2 dias' }));
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await see('O motivo sai em até 2 dias');
});

test("a remittance whose confirmation never reached the bank isn't shown as sent, even if the bank lists the saved order", async () => {
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await repeatRemittance();
  // Must come after `repeatRemittance`, which creates the dossier. The state says that the order
  // is saved, not that it was paid.
  const saved = { ...savedDossier(), nomeEstadoDossie: 'Cadastrado' };
  gateway.at(fetchDossieAsync, answering(200, { response: { listaDossie: [saved] } }));
  // A 504 leaves open whether the bank has acted, so the app can claim neither success nor
  // failure.
  gateway.at(confirmarDossieVenda, answering(504, {}));
  await press(/^Enviar R\$ 1\.060,00/);
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see(/ainda não sabemos/i);
  expect(screen.queryByText('Remessa a caminho')).toBeNull();
});

// The same empty confirmation leads to different results, depending only on the state in the list.
// Neither may appear as a remittance on its way.
test.each([
  ['Recusado', 'O banco recusou esta remessa. Nada saiu da sua conta.'],
  ['Aguardando assinatura', 'Falta uma assinatura'],
])('if the bank accepts a remittance without saying its state, the list tells it: %s', async (nomeEstadoDossie, shown) => {
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await repeatRemittance();
  gateway.at(fetchDossieAsync, answering(200, { response: { listaDossie: [{ ...savedDossier(), nomeEstadoDossie }] } }));
  // Accepted, but with nothing about the state.
  gateway.at(confirmarDossieVenda, answering(200, {}));
  await press(/^Enviar R\$ 1\.060,00/);
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see(shown);
  expect(screen.queryByText('Remessa a caminho')).toBeNull();
});

test('if the exchange rate has changed in the meantime, the customer sees the new one at once', async () => {
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await press('Repetir remessa');
  await press('Escolher o valor');
  await type('Valor em reais', '100000');
  // Fetched before the answer is replaced, so the new currency keeps the bank's other fields and
  // only its rate changes.
  const [euro] = (await buscaMoedasRequest(SALE_ABROAD)).filter(({ siglaMoeda }) => siglaMoeda === 'EUR');
  const listaMoeda = [{ ...euro, valorTaxaVenda: 7.1234 }];
  gateway.at(buscaMoedasRequest, answering(200, { response: { listaMoeda } }));
  // The value screen has already loaded the old rate, and saving is what reveals the change.
  gateway.at(gravaDossieRequest, answering(422, { error: 'A cotação mudou. Volte e confira o valor.' }));
  await press('Continuar');
  await press(/^ok$/i);
  // Nobody has left the screen or asked for rates again: closing the message is enough to show
  // 7.1234.
  await see('R$ 7,1234');
});

test("a remittance doesn't wait for hints that can't be loaded", async () => {
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  // The currency holidays and the maximum for the purpose are only hints, so both may fail with a
  // 503.
  for (const hint of [buscaMoedasFeriadoRequest, buscarValorMaximoPorNatureza]) gateway.at(hint, answering(503, {}));
  // Reaching the confirmation is the whole proof, since the helper waits for it at its end.
  await repeatRemittance();
});

test.each([
  'fail',
  // The bank refuses the next try, because the dossier no longer exists.
  'lost after acting',
] as const)('leaving the confirmation cancels the dossier, also if a first try has failed: %s', async (how) => {
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await repeatRemittance();
  // Returns a function that ends the misbehaviour.
  const stopFailing = sandbox.bank.misbehave(excluirDossieRequest, how);
  pressBack();
  await see('Ao retornar, esta operação será excluída e você perderá a cotação do câmbio.');
  await press(/^sim$/i);
  await vi.waitFor(() => expect(gateway.sent(excluirDossieRequest)).toBe(1));
  await press(/^ok$/i);
  // After a failure the customer stays here and can try again, because the dossier may still
  // exist.
  expect(screenNow()).toBe('ConfirmarRemessa');
  // In the first case the bank now removes the dossier. In the second it has done so already, and
  // the refusal has to count as success.
  stopFailing();
  pressBack();
  await press(/^sim$/i);
  // The list is the only screen left, so going back can't lead into the cancelled order.
  await waitFor(() => expect(routes().map(({ name }) => name)).toEqual(['RemessasCambio']));
});

// Two documents get two pages each, and the third upload fails. The second attempt must begin with
// the failed page and leave out the two that arrived.
test("each document can have several pages, and only those that the bank doesn't have are sent again", async () => {
  const [letter, invoice] = [0, 1];
  // The contents differ, so the order of the uploads can be read from them.
  const contents = { letter1: 'iVBORw0KGgoA', letter2: 'iVBORw0KGgoB', invoice1: 'iVBORw0KGgoC', invoice2: 'iVBORw0KGgoD' };
  // Reads the uploads from what reached the bank's handler, in the order of sending and with
  // failed ones included.
  const sent = () =>
    vi
      .mocked(sandbox.bank.handle)
      .mock.calls.filter(([{ url }]) => url.endsWith(enviarDocumentoDossie.path))
      .map(([{ text }]) => JSON.parse(text ?? '').textoConteudoArquivo);
  // The count already includes the current request. Uploads 1 and 2 succeed, upload 3 gets a 503,
  // and uploads 4 and 5 succeed again.
  gateway.at(enviarDocumentoDossie, (pass) => answering(gateway.sent(enviarDocumentoDossie) === 3 ? 503 : 200, {})(pass));
  async function add(document: number, content: string) {
    // Stands in for the device's file picker and hands over the content at once. It is set again
    // for every page, because each has another content.
    vi.spyOn(KovFileSelector, 'fileSelector').mockImplementation((_kind, _options, done) => done(content, 8));
    // Each document has its own button with the same text, so the position picks the document.
    fireEvent.click((await see('Adicionar documento'))[document]);
    await press('Escolher da galeria');
    await press('Usar Essa');
  }
  await enter('marina', 'CentralVenda');
  // Keeps a draft and returns what the screens take as their `flow` parameter. The journey can
  // thus start at the documents without the steps before them.
  const flow = sendFlow.keep({ dossier: { numeroIdentificadorDossieCambio: 1 } });
  KovNavigation.navigation?.navigate('DocumentoDossie', { flow });
  await add(letter, contents.letter1);
  await add(letter, contents.letter2);
  fireEvent.click(screen.getByText('Enviar e continuar'));
  // The invoice has no page yet, so not even the finished letter may be sent.
  expect(sent()).toEqual([]);
  await add(invoice, contents.invoice1);
  await add(invoice, contents.invoice2);
  await press('Enviar e continuar');
  await press(/^ok$/i);
  await press('Enviar e continuar');
  await waitFor(() => expect(screenNow()).toBe('ConfirmarRemessa'));
  const { letter1, letter2, invoice1, invoice2 } = contents;
  // The first page of the invoice appears twice: once as the failed third upload and once as the
  // first of the second attempt.
  expect(sent()).toEqual([letter1, letter2, invoice1, invoice1, invoice2]);
});

test('accepted terms go back to the bank as it has sent them, whatever identifies them', async () => {
  // The terms carry `numeroDocumento` as their identification, here 1 and 2. The app must not
  // depend on that name.
  const listaDoTermo = ['Finalidade', 'Câmbio'].map((textoTitulo, place) => ({
    numeroDocumento: place + 1,
    textoTitulo,
    textoTermo: `Declaro: ${textoTitulo}.`,
  }));
  gateway.at(gravarAceite, answering(200, {}));
  await enter('marina', 'CentralVenda');
  const flow = sendFlow.keep({ dossier: { numeroIdentificadorDossieCambio: 1 }, listaDoTermo });
  KovNavigation.navigation?.navigate('AceiteCliente', { flow });
  for (const { textoTitulo } of listaDoTermo) {
    await press(textoTitulo);
    await press(/^entendi$/i);
  }
  // Both terms have to be marked as read before the customer agrees.
  await waitFor(() => expect(screen.getAllByText('Lido')).toHaveLength(2));
  await press('Li os documentos e concordo com eles');
  await press('Aceitar e continuar');
  await waitFor(() => expect(screenNow()).toBe('ConfirmarRemessa'));
  // The exact comparison covers every field, so a changed or dropped one would show.
  expect(gateway.lastTo(gravarAceite)).toEqual({ numeroIdentificadorDossieCambio: 1, listaDoTermo });
});

test('incoming money is explained, and then credited as the confirmation says', async () => {
  const { accounts } = await enter('marina', 'CentralCompra');
  const before = accounts[0].balance;
  // The sender's name may occur more than once on the screen, which a search for a single match
  // wouldn't accept.
  const [order] = await screen.findAllByText('Nordwind Studio GmbH');
  fireEvent.click(order);
  await press('Uma empresa');
  await press('Continuar');
  // Appears because the first attempt to continue leaves the complement empty. After it has been
  // filled in, the same button leads on.
  await see('O campo complemento do motivo da remessa é exigência do Banco Central do Brasil.');
  await press(/^ok$/i);
  await type('Complemento do motivo', 'Design de embalagens');
  await press('Continuar');
  await see('Câmbio, 1 EUR');
  await press('Receber R$ 7.380,89');
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see('Dinheiro na conta');
  // The R$ 7.380,89 promised by the button, in centavos.
  expect(accounts[0].balance - before).toBe(738_089);
});

// Covers three ways in: a new remittance, money received and a repeated remittance. Each time the
// customer must stay on the screen where they were.
test('outside exchange hours no remittance can be sent or received, and the screen explains why', async () => {
  // For this customer the sandbox itself reports that exchange is closed. For the next one the
  // answer has to be replaced.
  await enter('bento', 'CentralVenda');
  await press('Para outra pessoa ou empresa');
  await see(/^O câmbio está fechado/);
  expect(screenNow()).toBe('CentralVenda');

  await enter('marina', 'CentralCompra');
  gateway.at(consultarDisponibilidade, answering(200, { response: { codigoIndicadorSistemaFechamento: 'S' } }));
  fireEvent.click((await screen.findAllByText('Nordwind Studio GmbH'))[0]);
  await see(/^O câmbio está fechado/);
  expect(screenNow()).toBe('CentralCompra');

  // Without a second argument the bank's own answer applies again.
  gateway.at(consultarDisponibilidade);
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await see('Repetir remessa');
  // The system closes only after the details have been shown as usual, so its state has to be
  // looked at when the button is pressed.
  gateway.at(consultarDisponibilidade, answering(200, { response: { codigoIndicadorSistemaFechamento: 'S' } }));
  laterOn();
  await press('Repetir remessa');
  await see(/^O câmbio está fechado/);
  expect(screenNow()).toBe('DetalheRemessa');
});

test("money can be sent and received even if the exchange system doesn't say whether it is open; without rates, customers learn why not", async () => {
  // An unknown state doesn't count as closed, because the bank can still refuse the order itself.
  gateway.at(consultarDisponibilidade, answering(503, {}));
  // Without purposes the order can't be explained to the bank, so unlike the opening hours they do
  // stop the customer.
  gateway.at(listarRemetenteENatureza, without('listaNatureza'));
  await enter('marina', 'CentralCompra');
  fireEvent.click((await screen.findAllByText('Nordwind Studio GmbH'))[0]);
  await see('O banco não informou os motivos para receber esta remessa.');
  // The bank answers normally again, so trying once more leads on without starting over.
  gateway.at(listarRemetenteENatureza);
  await press('Tentar de novo');
  await see('Quem enviou é');

  await enter('marina', 'CentralVenda');
  // A currency without a selling rate gets the same message as a day without a quote.
  gateway.at(buscaMoedasRequest, without('valorTaxaVenda'));
  await press('Para outra pessoa ou empresa');
  await see('Cotação indisponível nesta data.');
});

// The refusal comes from the sandbox's own limits, right after the order is chosen and before any
// form.
test("an order that can't be received in the app is refused before the customer fills in anything", async () => {
  await enter('marina', 'CentralCompra');
  fireEvent.click(await screen.findByText('Harbor Estate Trust'));
  await see(/fora dos limites/);
  expect(screenNow()).toBe('CentralCompra');
});

test('if the exchange system asks something on a separate screen, the password answers it', async () => {
  await enter('marina', 'DetalheRemessa', { numero: 810_418 });
  await press('Responder ao banco');
  await type(/relação com quem recebe/, 'Irmã');
  await press('Declaro que a informação é verdadeira');
  await type('Senha de 8 dígitos', '11223344');
  await press('Enviar resposta');
  await see('Resposta recebida');
  // The exact comparison shows that the password isn't among the answers: it is taken out and goes
  // to the signing instead. A tick is sent as "S".
  expect(gateway.lastTo(responderTelaDinamica).listaResposta).toEqual([
    { identificador: 'txtRelacao', valor: 'Irmã' },
    { identificador: 'chkDeclaracao', valor: 'S' },
  ]);
});

// An empty response is read as a screen without components, which ends the questions. If the
// response gets lost, the app looks the transfer up, finds that it no longer waits for an answer,
// and ends in the same way.
test.each([
  ['nothing follows an answer', answering(200, '')],
  ["the bank's reaction to an answer gets lost", lostAfter],
])('if %s, the customer learns that the bank has it, and returns', async (_, how) => {
  gateway.at(responderTelaDinamica, how);
  await enter('marina', 'DetalheRemessa', { numero: 810_418 });
  await press('Responder ao banco');
  await type('Qual é a sua relação com quem recebe?', 'Irmã');
  await press('Declaro que a informação é verdadeira');
  await type('Senha de 8 dígitos', '11223344');
  await press('Enviar resposta');
  await see('O banco recebeu sua resposta.');
  expect(screenNow()).toBe('DetalheRemessa');
});

test('if an answer leads to further questions, their fields are empty, even if they have the same names', async () => {
  let asked = 0;
  // Gives every request the next number, but always the same identifiers, so fields that weren't
  // reset would show the earlier text and tick.
  const ask: Gateway = (pass) => {
    const listaComponentes = [
      { tipoComponente: 'GdcEntradaTexto', identificador: 'txt', rotulo: `Pergunta ${++asked}` },
      { tipoComponente: 'GdcTermosCondicoes', identificador: 'chk', rotulo: `Declaro ${asked}` },
      { tipoComponente: 'GdcSenha', rotulo: 'Enviar' },
    ];
    return answering(200, { response: { listaComponentes } })(pass);
  };
  // The first question and the reactions to answers come from the same function and share its
  // counter.
  gateway.at(RecuperarTelaDinamicaService, ask);
  gateway.at(responderTelaDinamica, ask);
  await enter('marina', 'DetalheRemessa', { numero: 810_418 });
  await press('Responder ao banco');
  for (const number of [1, 2, 3]) {
    expect(await field(`Pergunta ${number}`)).toHaveProperty('value', '');
    await type(`Pergunta ${number}`, 'Irmã');
    // By now the new question is on the screen, so this reads its tick and not the one set in the
    // round before.
    expect((await screen.findAllByRole('checkbox')).at(-1)?.getAttribute('aria-checked')).toBe('false');
    await press(`Declaro ${number}`);
    await type('Senha de 8 dígitos', '11223344');
    await press('Enviar');
  }
  // One question from the first request and one from each of the three answers make four.
  await see('Pergunta 4');
});

test('if the bank no longer tells who received a transfer, the customer chooses it again', async () => {
  // Without a name the list shows the remittance by its number, and without a country the app
  // can't take the beneficiary over.
  gateway.at(fetchDossieAsync, without('nomeParticipante', 'codigoPaisDestino'));
  gateway.at(buscaBeneficiariosRequest, without('textoComplemento'));
  await enter('marina', 'RemessasCambio');
  await press(`Remessa ${LUCAS}`);
  await press('Repetir remessa');
  await press('Escolher o valor');
  await type('Valor em reais', '100000');
  await press('Continuar');
  // The step that a repeated remittance otherwise skips: the customer picks the beneficiary from
  // the earlier ones.
  await press(/^Lucas/);
  await see('Confira sua remessa');
  // The name reaches the bank although the list of beneficiaries came without its complement.
  expect(readComplement(gateway.lastTo(gravaDossieRequest).textoComplemento).nmBnfc).toBe('Lucas Duarte Alves');
});

test("for the customer's own account, the bank only has to say the purpose", async () => {
  const nature = { codigoFatoOperacionalCambio: 55_000, textoFatoOperacionalCambioReduzido: 'Disponibilidade no exterior' };
  // Collects the bodies of all requests to an operation, where `lastTo` would give only the last.
  const bodiesFor = ({ path }: { path: string }) =>
    vi
      .mocked(sandbox.bank.handle)
      .mock.calls.filter(([{ url }]) => url.endsWith(path))
      .map(([{ text }]) => JSON.parse(text ?? ''));
  // The general list of purposes is refused, so the journey can only go on with the purpose for
  // the same person.
  gateway.at(listarNaturezas, answering(422, {}));
  gateway.at(recuperarNaturezaMesmaPessoa, answering(200, { response: nature }));
  await enter('marina', 'CentralVenda');
  await press('Para minha conta no exterior');
  await press('Moeda');
  await press(/^Euro/);
  await press('Continuar');
  await type('Valor em reais', '100000');
  await press('Continuar');
  await see('Em que país fica a sua conta?');
  // The list has one entry, so exactly one validation was sent. Its group 90 isn't part of the
  // bank's answer above, so the app adds it.
  expect(bodiesFor(validarRequest)).toMatchObject([{ codigoFatoOperacionalCambio: 55_000, codigoGrupoOperacionalCambio: 90 }]);
  // The bank may refuse a question about no money at all.
  expect(bodiesFor(buscaTributosRequest).map(({ valorOperacao }) => valorOperacao)).not.toContain(0);
});

// In the first row the draft already holds the kind, so a failed list doesn't matter. In the
// second the bank answers properly but has nothing to offer.
test.each([
  ['the purpose says it', 1, answering(503, {})],
  ['there are none to choose from', undefined, answering(200, { response: {} })],
])('the customer goes on without the list of kinds of beneficiaries if %s', async (_, codigoTipoPagadorRecebedor, kinds) => {
  gateway.at(listarPagadorRecebedor, kinds);
  await enter('marina', 'CentralVenda');
  const flow = sendFlow.keep({ dossier: { codigoPaisDestino: 63, codigoTipoPagadorRecebedor } });
  KovNavigation.navigation?.navigate('PagadorRecebedorScreen', { flow });
  await type(/^Nome completo/, 'Lucas Duarte Alves');
  await type(/^Endereço/, 'Lindenweg 8');
  await type(/^Cidade/, 'Bremen');
  await press('Continuar');
  await see('Conta de destino');
});

// The counterpart of the test above: here the list is refused and the draft has no kind, so the
// customer can't go on.
test("nobody sends money without saying who gets it because the bank doesn't list the kinds of beneficiaries", async () => {
  gateway.at(listarPagadorRecebedor, answering(422, { error: 'Consulta recusada' }));
  await enter('marina', 'CentralVenda');
  KovNavigation.navigation?.navigate('PagadorRecebedorScreen', { flow: sendFlow.keep({ dossier: { codigoPaisDestino: 63 } }) });
  await see('Consulta recusada');
  // Checked after the error has appeared, when the screen has finished loading.
  expect(screen.queryByText('Continuar')).toBeNull();
});

// The draft is shared by all steps, so what was chosen for the other person has to leave it again
// on the way back.
test('whoever wants to send to another person after all finds an empty form, and sends nothing of them after returning to the first', async () => {
  // Makes the app ask for the beneficiary, which a repeated remittance otherwise takes from the
  // earlier one.
  gateway.at(fetchDossieAsync, without('codigoPaisDestino'));
  await enter('marina', 'DetalheRemessa', { numero: LUCAS });
  await press('Repetir remessa');
  await press('Escolher o valor');
  await type('Valor em reais', '100000');
  await press('Continuar');
  await press('Outra pessoa ou empresa');
  await press('País de destino');
  await press('Alemanha');
  await press('Continuar');
  // The name of the earlier beneficiary must not be offered for somebody else.
  expect(await field(/^Nome completo/)).toHaveProperty('value', '');

  // The first step back leads to the country, the second to the list of beneficiaries.
  pressBack();
  await see('País de destino');
  pressBack();
  await press(/^Lucas/);
  await vi.waitFor(() => expect(gateway.sent(gravaDossieRequest)).toBe(1));
  // The indicator belongs to the country picked for the other person. If it stayed, the bank would
  // get it for a beneficiary it wasn't meant for.
  expect(gateway.lastTo(gravaDossieRequest)).not.toHaveProperty('indicadorExigenciaCodigoIban');
});

test("the address that the bank knows for the customer's own accounts stays, if they choose another one of them", async () => {
  await enter('marina', 'CentralVenda');
  const purpose = { codigoFatoOperacionalCambio: 1, textoFatoOperacionalCambioReduzido: '' };
  // Two addresses compete: this one from the bank's purpose, and the one in the draft's
  // complement. The form must show this one, also for another account of the customer.
  const nature = { ...purpose, nomeBeneficiarioFornecedor: 'Marina Duarte Alves', textoEnderecoBeneficiario: 'Lindenweg 8' };
  const flow = sendFlow.keep({ isOwn: true, nature, dossier: { textoComplemento: withComplement('', { txEndBnfc: 'Rua 12' }) } });
  KovNavigation.navigation?.navigate('BeneficiariosAnterioresMinhaContaScreen', { flow });
  await press('Outra conta minha');
  await press('País de destino');
  await press('Alemanha');
  await press('Continuar');
  expect(await field(/^Endereço/)).toHaveProperty('value', 'Lindenweg 8');
});

test("if the bank doesn't know who holds the customer's own account abroad, the customer enters it", async () => {
  await enter('marina', 'CentralVenda');
  // Unlike in the test before, the purpose names no beneficiary, so the form has to ask for the
  // person.
  const nature = { codigoFatoOperacionalCambio: 1, textoFatoOperacionalCambioReduzido: '', codigoGrupoOperacionalCambio: 90 };
  const flow = sendFlow.keep({ isOwn: true, nature, dossier: { codigoPaisDestino: 23, indicadorExigenciaCodigoIban: 'S' } });
  KovNavigation.navigation?.navigate('PagadorRecebedorScreen', { flow });
  await press('Uma pessoa');
  await type(/^Nome completo/, 'Marina Duarte Alves');
  await type(/^Endereço/, 'Lindenweg 8');
  await type(/^Cidade/, 'Bremen');
  await press('Continuar');
  // Only the request matters here, so the saving may fail, and the journey ends at this point.
  gateway.at(gravaDossieRequest, answering(503, {}));
  await type(/^IBAN/, 'DE89370400440532013000');
  await press('Continuar');
  // Pressing the button doesn't wait for the request, and `lastTo` below needs it to have been
  // sent.
  await vi.waitFor(() => expect(gateway.sent(gravaDossieRequest)).toBe(1));
  const saved = gateway.lastTo(gravaDossieRequest);
  // Choosing a person rather than a company gives kind 1.
  expect(saved.codigoTipoPagadorRecebedor).toBe(1);
  expect(readComplement(saved.textoComplemento)).toMatchObject({ nmBnfc: 'Marina Duarte Alves', txCidBnfc: 'Bremen' });
});
