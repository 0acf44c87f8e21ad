/*
 * Runs the follow-up screens against the sandbox bank, from the list of proposals to documents,
 * contract and tracking. A gateway stands before the bank, so a test can replace, delay or rewrite
 * the answer to one request while the others still reach it. Each test gets a new sandbox and
 * gateway, and then logs in through enterRural.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { renewAnswers } from '@/core/query';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressLabel, routes, see } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { requestSendToAnalysis } from '../documents/operations';
import { requestClientIsHabilited, requestLoansList, requestRemoveProposal, requestTracking } from '../operations';
import { analyse, findProposal } from '../register/sandbox';
import { enterRural } from '../testing';

// Leaving the rural bundle needs somewhere to arrive, so the base bundle gets a plain home screen.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// A fixed day keeps due dates and states the same on every run.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
/**
 * Reads the variable when called, so it uses the sandbox that beforeEach has just made.
 */
const logIn = () => sandbox.logIn('sebastiao');
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

// The alert can be dismissed in two ways, and both must close the bundle, since nothing is usable
// behind it.
test.each([
  ['the button', () => press(/^ok$/i)],
  ['the back key', () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }))],
])('customers without permission are told so, see no list, and leave the bundle with %s', async (_, leave) => {
  await enterRural(() => sandbox.logIn('marina'));
  await see('Não foi possível atender sua solicitação. Procure sua agência.');
  expect(screen.queryByText(/Propostas|Pedir novo custeio/)).toBeNull();
  await leave();
  await waitFor(() => expect(routes().at(-1)?.name).toBe('HomeTabContainer'));
});

test('a deleted proposal disappears immediately, and comes back if the bank still has it', async () => {
  await enterRural(logIn);
  await see('Proposta 60104');
  // The place counts the proposals in the list from 0. The same index finds the row and its
  // button, which works because each row has its button even while closed.
  const remove = async (place: number) => {
    fireEvent.keyDown(screen.getAllByText(/^Proposta 60/)[place], { key: 'ArrowLeft' });
    await waitFor(() => fireEvent.click(screen.getAllByLabelText('Excluir')[place]));
  };
  // The third proposal may not be deleted here, so an alert comes instead of the question.
  await remove(2);
  await see(/Contate sua agência/);
  await press(/^ok$/i);

  // Holds the bank's answer back until refuse is called. Without that pause, the row could return
  // before the test has seen it disappear. The empty function is replaced at once, as a promise
  // runs its executor immediately.
  let refuse = () => {};
  const decided = new Promise<void>((resolve) => (refuse = resolve));
  gateway.at(requestRemoveProposal, (pass) => decided.then(() => answering(422, { error: 'Agora não deu' })(pass)));
  await remove(0);
  await see('Excluir proposta?');
  await press(/^(sim|excluir|confirmar)$/i);
  await waitFor(() => expect(screen.queryByText('Proposta 60104')).toBeNull());
  refuse();
  await see(/Agora não deu/);
  await see('Proposta 60104');
  await press(/^ok$/i);

  // Here only the answer gets lost.
  gateway.at(requestRemoveProposal, async (pass) => {
    // Lets the bank carry out the deletion before the timeout is returned, so the proposal is
    // really gone although the app can't know it. It must therefore stay hidden.
    await pass();
    return answering(504)(pass);
  });
  await remove(0);
  await see('Excluir proposta?');
  await press(/^(sim|excluir|confirmar)$/i);
  await see(/Ainda não sabemos/);
  await waitFor(() => expect(screen.queryByText('Proposta 60104')).toBeNull());
});

test('a contract that has been paid back is shown as ended, and offers no more credit', async () => {
  // Moves the clock far enough for nothing to be left to release or pay.
  sandbox.bank.clock.advance(400);
  await enterRural(logIn);
  await press('Café arábica');
  await see('Não há mais nada a liberar nem a pagar deste contrato.');
  expect(screen.queryByText('Liberar crédito')).toBeNull();
});

test('customers may not apply if the bank has no answer about their permission', async () => {
  // The list screen alerts on exactly false, so an answer without the permission must be read as
  // false and not as undefined.
  gateway.at(requestClientIsHabilited, answering(200, {}));
  await enterRural(logIn);
  await see('Não foi possível atender sua solicitação. Procure sua agência.');
  expect(screen.queryByText('Pedir novo custeio')).toBeNull();
});

test.each([
  ['we know nothing of', 77, 'Situação não informada'],
  ['we take for a signed contract', 7, 'Contratada'],
])('documents and contract can be opened in a state that %s', async (_, code, shown) => {
  // Replaces the state code wherever it occurs in an answer and leaves all other values alone.
  const inOwnState = rewritten((name, value) => (name === 'codigoEstadoProposta' ? code : value));
  // Both answers need the same code, because the list and the tracking each derive what they offer
  // from it.
  for (const operation of [requestLoansList, requestTracking]) gateway.at(operation, inOwnState);
  await enterRural(logIn);
  await press('Proposta 60102');
  await see(shown);
  await press('Documentos');
  await see('Orçamento do empreendimento');
  await pressLabel('Voltar');
  await press('Contrato');
  await see('Cédula Rural Pignoratícia');
});

test('whoever sends the documents for analysis reads so, even if the bank still lists the same ones', async () => {
  await enterRural(logIn, 'ProposalDocumentsScene', { numeroProposta: 60_103 });
  // The refusal comes first, to show that the confirmation text appears after a success and not
  // merely after pressing the button.
  gateway.at(requestSendToAnalysis, answering(422, { error: 'Falta a escritura' }));
  await press(/^enviar para análise$/i);
  await see(/Falta a escritura/);
  await press(/^ok$/i);
  expect(screen.queryByText('Documentos enviados para análise.')).toBeNull();
  gateway.at(requestSendToAnalysis, answering(200, { info: 'OK' }));
  await press(/^enviar para análise$/i);
  await see('Documentos enviados para análise.');
});

test('the tracking shows each step from the returned document to the contract', async () => {
  const farmer = await enterRural(logIn, 'TrackingTabBar', { numeroUnicoOperacao: 60_103 });
  await see('Enviar documentos');
  const { bank } = sandbox;
  const proposal = findProposal(bank, farmer, 60_103);
  // The first round returns a document with a fault, which must be shown as the reason. The second
  // finds none, so the proposal moves on to signing.
  for (const [fault, shown] of [
    ['A escritura está cortada.', 'A escritura está cortada.'],
    [undefined, 'Ler e assinar'],
  ]) {
    // The outcome isn't visible yet: the proposal is first under analysis, and the result appears
    // once the clock has advanced.
    analyse(bank, farmer, proposal, () => fault);
    // The sandbox changes without telling the app, so the answers are renewed after each change.
    // The call isn't awaited, as see waits for the text.
    void renewAnswers();
    await see('Estamos analisando sua proposta.');
    bank.clock.advance(1);
    void renewAnswers();
    await see(shown as string);
  }
});
