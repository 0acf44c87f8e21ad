/*
 * Tests the vehicle inspection from the list of operations to the photos and the completing,
 * mostly through the real screens. Each test gets a new sandbox bank, with a gateway before it
 * that counts requests and can replace an answer. A test logs in first, then opens the bundle with
 * enter, unless photographMotorcycle does both. The helpers below the setup read from the bank
 * itself, so that a test can compare the screen with what was really stored.
 */
import { cleanup, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetAnswers } from '@/core/query/testing';
import '@/bundles/gst-vistoria-garantia-qelapp';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { endLoan, type Loan, startSandbox } from '@/sandbox';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import '@/ui-kit/register';
import { countVehicles, findOperation, loadGroups, stateView } from './inspections';
import { concludeTechnicalService, getProtocolDetail, listPhotos, listStateGroups, sendPhoto, serviceOf } from './operations';

// The inspection bundle is opened on top of a base bundle, which here needs no more than one
// screen with a text to wait for.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Screens, user and cached answers are cleared before the new bank starts, or a test would see the
// operations of the one before.
beforeEach(() => {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  forgetAnswers();
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
  // Starts at 0 for each test, so foto1 is the first photo picked in that test, foto2 the second,
  // and so on. This lets a test tell from the stored content which pick ended up where.
  let taken = 0;
  vi.spyOn(KovDocumentSelector.prototype, 'beginPicker').mockImplementation((_, keep) =>
    keep(`foto${++taken}`, 'image', 'image/png'),
  );
});

/**
 * Needs a login beforehand, because the list is loaded for the current customer.
 */
async function enter() {
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.GARANTIA, {});
}

/**
 * Leaves the customer on the photo list with all three photos chosen but none sent. The chassis
 * gets foto1, the front foto2 and the rear foto3.
 */
async function photographMotorcycle() {
  await sandbox.logIn('marina');
  await enter();
  await press(/^Operação 77/);
  await press('Corisco City 160');
  await press('Tirar as fotos');
  for (const name of ['Chassi', 'Frente', 'Traseira']) await press(`${name} do veículo`);
}

/**
 * Reads the first operation anew on each call, so its counts and state are those of that moment.
 */
const sample = async () => (await loadGroups()).flatMap(({ operacoes = [] }) => operacoes)[0];
/**
 * The vehicle is given by its place in the operation: 0 is the first, and 1 is the motorcycle.
 */
async function photosOf(vehicle: number) {
  const operation = await sample();
  return (
    (await listPhotos({ ...serviceOf(operation), chassi: operation.itensFinanciados?.[vehicle].chassi ?? '' })).imagens ?? []
  );
}
/**
 * Sends every photo of both vehicles directly to the bank, past the screens. The content "antiga"
 * differs from any picked photo, so a replacement can be recognised later. Returns the service,
 * ready to be completed.
 */
async function sendAll() {
  const service = serviceOf(await sample());
  for (const { codigoTipoImagem, numeroResultadoExecucaoFormulario } of [...(await photosOf(0)), ...(await photosOf(1))]) {
    const photo = { codigoTipoImagem, numeroResultadoExecucaoFormulario, base64: 'antiga' };
    await sendPhoto({ ...service, ...photo, alterarEstadoServicoTecnico: false });
  }
  return service;
}

test('vehicles are counted even if the list is missing', () => {
  const item = { nomeItemFinanciado: '', chassi: '', quantidadeFotos: 0 };
  const lists = [[item], [item, item, item], undefined];
  expect(lists.map((itensFinanciados) => countVehicles({ itensFinanciados }))).toEqual(['1 veículo', '3 veículos', 'x veículo']);
});

test('an inspection in a state that we know nothing about reads as the bank calls it', () => {
  // 44 and 45 share one view. 7 isn't in the table, so the text passed along is shown.
  expect([44, 45, 7].map((state) => stateView(state, 'Dispensada').label)).toEqual([
    'Vistoria a enviar',
    'Vistoria a enviar',
    'Dispensada',
  ]);
});

test('customers with nothing to inspect are told so', async () => {
  await sandbox.logIn('bento');
  await enter();
  await see('Você não possui operação disponível para solicitar vistoria');
});

// The three protocols cover the lists that may be missing: one person who hasn't signed counts as
// 0 of 1, a company is shown by its name, and with neither list a message takes their place.
test.each([
  [{ intervenientesPf: [{ nome: 'Marina Duarte', papel: 'Cliente' }] }, 'Assinaturas: 0 de 1'],
  [{ intervenientesPj: [{ razaoSocial: 'Loja de Motos' }] }, 'Loja de Motos'],
  [{}, 'Ninguém precisa assinar este protocolo'],
])('a contract may only be signed by people, only by companies, or by nobody: %j', async (protocol, shown) => {
  await sandbox.logIn('marina');
  gateway.at(getProtocolDetail, answering(200, protocol));
  await enter();
  await press(/^Operação 77/);
  await press('Assinaturas do contrato');
  await see(shown);
});

test('nobody has to photograph a vehicle whose loan has ended', async () => {
  const { loans } = await sandbox.logIn('marina');
  const { numeroOperacao } = await sample();
  // The operation number is the loan's contract number, which is how the loan behind an inspection
  // is found.
  const loan = loans.find(({ contract }) => contract === numeroOperacao) as Loan;
  endLoan(sandbox.bank.clock, loan, 'cancelled');
  expect((await loadGroups()).flatMap(({ operacoes = [] }) => operacoes)).toEqual([]);
});

test("each photo goes to its place, only a failed one is sent again, and the inspection can't be completed while some are missing", async () => {
  await photographMotorcycle();
  // Fails the second sending only. The photos go out in the bank's order of front, rear, chassis,
  // so it is the rear that is reported as missing although it was picked last.
  gateway.at(sendPhoto, (pass) => (gateway.sent(sendPhoto) === 2 ? answering(422, { error: 'Falhou' })(pass) : pass()));
  await press(/^avançar$/i);
  await see(/Falta enviar: Traseira do veículo\./);
  await press(/^ok$/i);
  await press(/^avançar$/i);
  await see(/CHASSI.*Fotos enviadas/);
  // Three in the first round and one in the second. Sending all of them again would make six.
  expect(gateway.sent(sendPhoto)).toBe(4);
  // The bank's order differs from the order of picking, so this would fail if photos were matched
  // to places by position.
  expect((await photosOf(1)).map(({ base64 }) => base64)).toEqual(['foto2', 'foto3', 'foto1']);
  // 45 means that sending has begun. The other vehicle still lacks its photos, which is why
  // completing is refused below.
  expect((await sample()).codigoTipoEstadoServicoTecnico).toBe(45);

  await press('Concluir vistoria');
  await see('Ainda faltam fotos');
  expect(gateway.sent(concludeTechnicalService)).toBe(0);
});

test('operations with the same technical service can be told apart', async () => {
  await sandbox.logIn('marina');
  const first = await sample();
  const second = { ...first, numeroOperacao: '2' };
  const groups = [{ codigoTipoEstado: 44, textoTipoEstado: '', operacoes: [first, second] }];
  // Compares by identity: the first operation has the same service numbers, so a search by those
  // alone would return it instead.
  expect(findOperation(groups, second)?.operation).toBe(second);
});

test("if the new counts can't be loaded, photos that were sent aren't shown as missing", async () => {
  await photographMotorcycle();
  // Set after the pictures are taken, so the list loads normally at first and fails when it is
  // refreshed after sending.
  gateway.at(listStateGroups, answering(503));
  await press(/^avançar$/i);
  await see('Não foi possível carregar');
  expect(screen.queryByText(/fotos pendentes/)).toBeNull();
  // Without an answer of its own, the request reaches the bank again.
  gateway.at(listStateGroups);
  await press('Tentar de novo');
  await see(/CHASSI.*Fotos enviadas/);
});

test('if the response to completing is lost, the status is checked instead of completing again', async () => {
  await sandbox.logIn('marina');
  await sendAll();
  await enter();
  // The bank carries out the request first and its answer is then replaced by a 504, so the
  // inspection is completed although the app sees a failure.
  gateway.at(concludeTechnicalService, (pass) => pass().then(() => answering(504)(pass)));
  await press(/^Operação 77/);
  await press('Concluir vistoria');
  await see(/^Tem certeza/);
  await press(/^confirmar$/i);
  await see('Vistoria em análise');
  // A second sending would show that the app had repeated the request instead of looking up the
  // state.
  expect(gateway.sent(concludeTechnicalService)).toBe(1);
});

test('only rejected photos are taken again, and if a deletion is refused the list and the new photo stay', async () => {
  await sandbox.logIn('marina');
  await concludeTechnicalService(await sendAll());
  // Moves the bank's clock on so that the analysis takes place. It rejects one photo of the first
  // vehicle and none of the motorcycle's.
  sandbox.bank.clock.advance(1);
  await enter();
  await press(/^Operação 77/);
  await press('Corisco City 160');
  await see('Não existem imagens rejeitadas para este veículo.');
  await press(/^ok$/i);
  await press(/1 fotos pendentes de reenvio/);
  await see('Foto sem nitidez');
  await press('Enviar novas fotos');
  await press('Tirar as fotos');
  await press(/^avançar$/i);
  await see(/Troque a foto recusada/);

  await press('Frente do veículo · Recusada');
  await press(/^Escolher Outra$/i);
  // Once a new photo is chosen the label loses "Recusada", so the slot is now found by its plain
  // name.
  await press('Frente do veículo');
  await press('Excluir');
  await see('Opa...');
  await press(/^ok$/i);
  // The rear photo wasn't rejected and so must not be offered for a resend.
  expect(screen.queryByText(/^Traseira do veículo/)).toBeNull();
  await press(/^avançar$/i);
  // foto1 in place of "antiga" proves that the new photo was kept after the refused deletion and
  // then sent. Sending goes on after the press, hence the waiting.
  await vi.waitFor(async () => expect((await photosOf(0))[0].base64).toBe('foto1'));
});
