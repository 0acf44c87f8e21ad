/*
 * Tests tickets and visits at branches against a sandbox bank, partly by calling the operations
 * directly and partly by pressing through the screens. A gateway in front of the bank can replace
 * the answer of a single operation, which is how failures and odd answers are produced. Sandbox
 * and gateway are made anew before each test, so a ticket issued in one doesn't exist in the next.
 * Tests that call operations without opening a screen first have to log in themselves, while enter
 * passes the login along.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import '@/bundles/qel-emissao-senha-atendimento-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovRNLocationManagerWithResult } from '@/core/shell';
import { field, prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import * as gat from './operations';
import { emitScheduledTicket, getSchedulingHours, isCheckInAllowed } from './service';

// A one-word home screen is enough for the base bundle, as the tests only look at the screens
// opened from the other one.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is noon on 15 May 2026. The dates used below, such as 18/05/2026,
// are relative to that day.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = (screen: string, params = {}) => enterBundle(BUNDLES.SENHAS, () => sandbox.logIn('marina'), screen, params);
const agency = { codigoAgencia: 1234, codigoUor: 481_234, nomeAgencia: 'Asa Norte', textoEndereco: '' };
/**
 * Two of these values reappear in the requests checked below: the number of the manager with an F
 * in front, and the customer's number as cpf.
 */
const portfolio: gat.CustomerPortfolio = {
  codTipoPessoa: 1,
  codTipoCarteira: 120,
  codPrioridade: 1,
  numMatriculaAdmCarteira: '4410927',
  nomeAdmCarteira: '',
  numInscricaoSecretariaReceitaFederal: '12345678909',
};

// In the last row the second entry has a usable time, yet the empty object at the start is enough
// to reject the whole answer.
test.each([
  [{}, 'Nenhum horário disponível nessa data.'],
  [{ listaHorarioAgendamento: [] }, 'Erro: lista vazia.'],
  [{ listaHorarioAgendamento: [{}, { horaAtendimento: '10:00' }] }, 'Erro: objeto vazio na posição inicial.'],
])('a response with the available times %j is an error', async (answer, message) => {
  await sandbox.logIn('marina');
  gateway.at(gat.listBranchHours, answering(200, answer));
  await expect(getSchedulingHours(agency, '18/05/2026')).rejects.toThrow(message);
});

test('the two kinds of visit name their fields differently, and only an explicit "no" prevents the check-in', async () => {
  await sandbox.logIn('marina');
  const visit = {
    codUor: 481_234,
    codAgencia: 1234,
    nomeAgencia: '',
    textoEndereco: '',
    numProtocolo: 70_401,
    dataPrevisaoAtendimento: '05/03/2024',
    horaPrevisaoAtendimento: '15:30:00',
    indicadorAtendimentoGerente: 'N',
    registroEntrada: 'S',
  };
  // Only the request matters here, so a refusal by the bank is ignored; what was sent is read from
  // the recorded calls.
  await emitScheduledTicket(visit, portfolio).catch(() => {});
  await emitScheduledTicket({ ...visit, indicadorAtendimentoGerente: 'S' }, portfolio).catch(() => {});
  // Calls are recorded in order, so bodies[0] belongs to the visit with 'N' and bodies[1] to the
  // one with 'S'.
  const letters = vi.mocked(sandbox.bank.handle).mock.calls.map(([letter]) => letter);
  const bodies = letters.filter(({ url }) => url.endsWith('/emitir-senha')).map(({ text }) => JSON.parse(text));
  // The date goes out with dots instead of slashes, 05/03/2024 as 05.03.2024, while the time stays
  // as it is.
  expect(bodies[0]).toMatchObject({
    dataPrevisaoAtendimento: '05.03.2024',
    horarioPrevisaoAtendimento: '15:30:00',
    numProtocoloAtendimento: 70_401,
    cpf: '12345678909',
    agenciaCliente: '1234-5',
    contaCliente: '45678-9',
  });
  expect(bodies[1]).toMatchObject({ horaPrevisaoAtendimento: '15:30:00', numProtocolo: 70_401, chaveFuncionario: 'F4410927' });
  expect(bodies[1]).not.toHaveProperty('cpf');

  // This answer has content but says nothing about the check-in, and that counts as permission.
  gateway.at(gat.findCheckIn, answering(200, { outro: 1 }));
  expect(await isCheckInAllowed(visit)).toBe(true);
  // Without content, the bank hasn't said anything.
  for (const operation of [gat.findCheckIn, gat.getSchedulings]) gateway.at(operation, answering(200));
  await expect(isCheckInAllowed(visit)).rejects.toThrow();
  await expect(gat.getSchedulings()).rejects.toThrow();
});

test('a ticket from the queue leaves the appointment at the same branch as it is', async () => {
  await sandbox.logIn('marina');
  const [visit] = await gat.getSchedulings();
  const queue = () =>
    gat.emitTicketNow({ codUor: visit.codUor, agenciaCliente: '1234-5', contaCliente: '45678-9', nomeCliente: 'Marina' });
  await queue();
  // The ticket from the first call blocks another one from the queue, but not the one for the
  // appointment, which is why the list ends up with two.
  await expect(queue()).rejects.toThrow('Você já tem a senha');
  const protocol = { codUor: visit.codUor, numProtocolo: visit.numProtocolo };
  // The arrival is reported first and the appointment is read again afterwards, so the ticket is
  // requested with its state after the check-in.
  await gat.checkIn(protocol);
  await emitScheduledTicket(await gat.consultScheduling(protocol), portfolio);
  expect(await gat.listTickets()).toHaveLength(2);
});

test('whoever tells the branch of their arrival gets the ticket', async () => {
  await sandbox.logIn('marina');
  const [{ codUor, numProtocolo }] = await gat.getSchedulings();
  // The screen's parameter is numProtocol, without the final o that the field of the operation
  // has.
  await enter('ScheduledTicketFromList', { codUor, numProtocol: numProtocolo });
  await press('Avisar que cheguei');
  await press('Retirar senha');
  await see('Aguardando ser chamado');
});

test.each([{}, { response: {} }])("an answer without a ticket (%j) isn't shown as one", async (answer) => {
  // Status 200 alone proves nothing: with no ticket inside, the screen has to say that
  // confirmation is lacking.
  gateway.at(gat.emitBranchTicket, answering(200, answer));
  await sandbox.logIn('marina');
  const [{ codUor, numProtocolo }] = await gat.getSchedulings();
  await enter('ScheduledTicketFromList', { codUor, numProtocol: numProtocolo });
  await press('Avisar que cheguei');
  await press('Retirar senha');
  await see('Sem confirmação');
});

const ticket = { codSenha: 'A12', tipoAtendimento: 'Caixa e serviços', dataEmissao: '15.05.2026' };

test.each([
  [gat.listTickets, 'Atendimento agendado', /consultar suas senhas/],
  [gat.getSchedulings, 'Caixa e serviços', /consultar suas visitas/],
])('if only one of the two lists fails, the other is shown, and what is missing (%#)', async (failing, shown, missing) => {
  // The order matters: tickets get a good answer first, and the next line overrides it when
  // listTickets is the one to fail. In the other case this ticket is what remains visible.
  gateway.at(gat.listTickets, answering(200, { listaSenha: [ticket] }));
  gateway.at(failing, answering(500));
  await enter('ViewEmittedTickets');
  await see(shown);
  await see(missing);
});

test("an appointment that nobody has kept isn't listed on the following day", async () => {
  await sandbox.logIn('marina');
  expect(await gat.getSchedulings()).toHaveLength(1);
  // Moves the clock on by a day in the same sandbox, so nothing but the date can remove the visit.
  sandbox.bank.clock.advance(1);
  expect(await gat.getSchedulings()).toEqual([]);
});

test('without a location the search still finds a branch, and a new search clears the selection', async () => {
  const isAvailable = vi.spyOn(KovRNLocationManagerWithResult, 'isLocationRelatedInfoAreAvailable');
  // Reports through the callback, for the whole test, that no location is available.
  isAvailable.mockImplementation((tell) => tell(false));
  // Registered before the steps, so the spy is removed even if one of them fails and later tests
  // get the real function.
  onTestFinished(() => isAvailable.mockRestore());
  await enter('AgencySelectionScreen');
  await see(/Não sabemos onde você está/);
  await see('Asa Norte');
  await type('Nome, bairro ou cidade', 'centro');
  await press('Buscar agências');
  await press('Rua XV de Novembro 210, Curitiba');
  await type('Nome, bairro ou cidade', 'savassi');
  // The branch in Curitiba is selected by now. This search fails, and the one after it succeeds
  // with other branches.
  gateway.at(gat.getAgencySearch, answering(503));
  await press('Buscar agências');
  await press('OK');
  // A failed search hasn't found that there is none.
  expect(screen.queryByText('Nenhuma agência encontrada')).toBeNull();
  // Without an answer given, the gateway stops replacing this operation and the sandbox replies
  // again.
  gateway.at(gat.getAgencySearch);
  await press('Buscar agências');
  await see('Rua Pernambuco 900, Belo Horizonte');
  // The earlier selection must be gone: if it had survived the new search, this would lead on with
  // a branch that is no longer in the list.
  await press('Continuar');
  await see('Por favor, selecione uma agência para o seu atendimento.');
  await press('OK');
  // The hint stays on the screen after the dialog is closed.
  await see('Selecione uma agência.');
  await press('Savassi');
  await press('Continuar');
  await see('Quando você quer vir?');
});

test('whoever allows their location later sees the branches nearby', async () => {
  const isAvailable = vi.spyOn(KovRNLocationManagerWithResult, 'isLocationRelatedInfoAreAvailable');
  // Only the first question is answered with no. Later ones reach the real function, as if the
  // permission had been given in the meantime.
  isAvailable.mockImplementationOnce((tell) => tell(false));
  onTestFinished(() => isAvailable.mockRestore());
  await enter('AgencySelectionScreen');
  await press('Ver agências próximas');
  await see('Perto de você');
  expect(screen.getAllByText('Asa Norte'), 'in several lists it would be marked several times').toHaveLength(1);
});

test('customers who search for their own branch can ask for their manager', async () => {
  await enter('AgencySelectionScreen');
  await see('Sua agência');
  await type('Nome, bairro ou cidade', 'asa norte');
  await press('Buscar agências');
  await see('Agências encontradas');
  await press('Asa Norte');
  await press('Continuar');
  await see('Com meu gerente');
});

test('if both lists of branches fail, other ways to find a branch remain', async () => {
  // The two messages differ so that the test can tell them apart; it waits for the one from the
  // closest branches.
  gateway.at(gat.fetchSuggestedAgencies, answering(500, { error: 'Primeira falha' }));
  gateway.at(gat.fetchClosestAgencies, answering(500, { error: 'Segunda falha' }));
  await enter('AgencySelectionScreen');
  await see('Segunda falha');
  expect(await field('Nome, bairro ou cidade')).toBeTruthy();
});

test("an immediate visit doesn't ask for a manager; going back leads to the list", async () => {
  await enter('ViewEmittedTickets');
  await press('Retirar senha agora');
  await press('Asa Norte');
  await press('Continuar');
  await see('Retirar uma senha para hoje?');
  await press('Retirar senha');
  await see('Ainda não avisou');
  await press('Avisar que cheguei');
  await see('Aguardando ser chamado');
  (await field('Voltar')).click();
  // The routes are the whole stack, so a single entry shows that no step of the finished flow is
  // left to go back to. The change may come after the click, hence the waiting.
  await waitFor(() => expect(routes()).toEqual([expect.objectContaining({ name: 'ViewEmittedTickets' })]));
  await see('Caixa e serviços');
});
