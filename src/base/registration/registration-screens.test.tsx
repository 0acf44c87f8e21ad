/*
 * Drives the registration, privacy and life proof screens as a customer would, with the sandbox as
 * the bank. `start` logs in and opens a route, the tests then press and type, and `signIt` enters
 * the password where an operation must be signed. Tests about failures begin at the empty `Start`
 * scene or change the bank midway, so that the changed answer is in place before the app asks for
 * it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { HomeHeader } from '@/base/home/screen/HomeHeader';
import { lifeProofScreens } from '@/base/life-proof/screens';
import { BASE_BUNDLE, screensFor } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, type Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { findAddress } from '@/journeys/address/operations';
import { addressAt } from '@/journeys/address/sandbox';
import { press, pressEnter, pushScreen } from '@/journeys/flow/testing';
import { answering, hurry, lostAfter, rewritten, standBefore } from '@/journeys/testing';
import { answerAnyone, keepContact, refuse, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { requestPublishFile } from '@/base/life-proof/operations';
import { executeGetPhoneNumbers } from '@/base/passwords/operations';
import { findAddresses, saveAddress, validateAddress } from './addresses/operations';
import { addContact, findContacts } from './contacts/operations';
import { findRequests, findTreatments, oppose } from './privacy/operations';
import { registrationScreens } from './screens';

// `Start` renders nothing. It gives tests a place to stand while they prepare the bank, before the
// screen under test loads its data.
defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    Start: { screen: () => null },
    ...registrationScreens,
    ...lifeProofScreens,
    ...screensFor('everybody', { DocumentPreviewScreen: () => import('@/journeys/documents/DocumentPreviewScreen') }),
  },
});

/**
 * The login comes before rendering, so the screens find a customer. The route can only be pushed
 * once the stage has set `KovNavigation.navigation`, hence the wait.
 */
async function start(route: string, options?: Parameters<typeof startSandbox>[0]) {
  const sandbox = startSandbox(options);
  await sandbox.logIn('marina');
  render(<BundleStage />);
  await waitFor(() => expect(KovNavigation.navigation).toBeDefined());
  pushScreen(route, { animated: false });
  return sandbox;
}

/**
 * The password field appears with some delay after the button that asks for it, so it is awaited
 * and not just looked up.
 */
async function signIt() {
  fireEvent.change(await screen.findByLabelText('Senha de 8 dígitos'), { target: { value: '11223344' } });
  await pressEnter();
}

test('a deleted address disappears from the list', async () => {
  await start('RegistrationAddresses');
  await press('Comercial');
  await press('Excluir');
  await screen.findByText('Excluir este endereço?');
  // The same label twice: the first press asks for the deletion, this one answers the question.
  // The next button belongs to the signature.
  await press('Excluir');
  await press('Excluir endereço');
  await signIt();
  await screen.findByText('Endereço excluído');
  await waitFor(() => expect(screen.queryByText(/· 01310-100/)).toBeNull());
  // The other address must still be there, otherwise an empty or broken list would pass as well.
  screen.getByText(/· 70297-410/);
});

test('the answer to a privacy request can be read', async () => {
  await start('Start');
  pushScreen('PrivacyRequests', { animated: false });
  // Matches the finished report that the sandbox gives marina from the start. It is a PDF, so it
  // opens in the preview instead of being shared.
  await press(/Concluído/);
  await waitFor(() => expect(KovNavigation.navigation?.getState().routes.at(-1)?.name).toBe('DocumentPreviewScreen'));
});

// Each row names the list's route, the operation that fills it, the button to add an entry and the
// route of the form behind that button.
test.each([
  ['RegistrationEmails', findContacts, 'Adicionar e-mail', 'RegistrationNewContact'],
  ['RegistrationAddresses', findAddresses, 'Adicionar endereço', 'CepSearchScreen'],
] as const)('in %s, customers can add their first one even if the bank refuses to list none', async (route, list, add, form) => {
  const { bank } = await start('Start');
  // An error status instead of an empty list, which the screens must not treat as a failure that
  // blocks adding.
  standBefore(bank).at(list, answering(422, { error: 'Nenhum registro encontrado' }));
  pushScreen(route, { animated: false });
  await press(add);
  await waitFor(() => expect(KovNavigation.navigation?.getState().routes.at(-1)?.name).toBe(form));
});

// Each row names the route, the operation, the member whose value is replaced by 7, and the
// neutral words expected in return.
test.each([
  ['PrivacyRequests', findRequests, 'codigoTipoAtendimento', 'Pedido sobre seus dados'],
  ['ValidateAddressAutoRedirect', validateAddress, 'codigoEstadoPendencia', 'Recebemos seu endereço'],
] as const)("%s claims nothing about a code that the app doesn't know", async (route, asking, member, words) => {
  const { bank } = await start('Start');
  standBefore(bank).at(
    asking,
    rewritten((name, value) => (name === member ? 7 : value)),
  );
  // The number of the address is meant for the second route; the list of requests doesn't read it.
  pushScreen(route, { animated: false, numeroSequencialEndereco: 1 });
  await screen.findByText(words);
});

test("the back key doesn't return to the form of an address that has been sent", async () => {
  await start('RegistrationAddresses');
  await screen.findByText(/· 01310-100/);
  pushScreen('CepSearchScreen', { animated: false });
  await screen.findByLabelText('CEP');
  // The stack now holds the list, the form and the confirmation. Going back must skip the form,
  // where the address could be sent a second time.
  pushScreen('ValidateAddressAutoRedirect', { animated: false, numeroSequencialEndereco: 1 });
  await screen.findByText('Confirmando endereço');
  // Escape plays the part of the back key.
  fireEvent.keyDown(window, { key: 'Escape' });
  await waitFor(() => expect(KovNavigation.navigation?.getState().routes.at(-1)?.name).toBe('RegistrationAddresses'));
});

test('whoever deletes a phone learns that its paid notices by SMS go on, and how to end them', async () => {
  const { bank } = await start('Start');
  const { marina } = bank.customers;
  // Takes the number from marina's own notice plan, so the test doesn't depend on a fixed phone.
  const { DDD, number } = marina.noticePlans[0].phone;
  // Only this first phone receives paid notices. The others serve for comparison, and the main one
  // is never deleted here.
  keepContact(marina, 'telefone', DDD + number);
  keepContact(marina, 'telefone', '61988880001', { isMain: true });
  keepContact(marina, 'telefone', '61988880002');
  keepContact(marina, 'telefone', '61988880003');
  pushScreen('RegistrationPhones', { animated: false });
  const words = /^Este número continua recebendo avisos por SMS/;
  await press(/8888-0002/);
  await press('Excluir');
  await signIt();
  await waitFor(() => expect(screen.queryByText(/8888-0002/)).toBeNull());
  // A phone without a plan must not bring up the warning.
  expect(screen.queryByText(words)).toBeNull();
  // Builds the number as the list writes it, with a hyphen after five digits: 988880002 would
  // become 98888-0002.
  const former = new RegExp(`${number.slice(0, 5)}-${number.slice(5)}`);
  await press(former);
  await press('Excluir');
  await screen.findByText(words);
  await signIt();
  await waitFor(() => expect(screen.queryByText(former)).toBeNull());

  // The phone can be deleted even if the bank can't tell.
  standBefore(bank).at(executeGetPhoneNumbers, answering(503, { error: 'Fora do ar' }));
  await press(/8888-0003/);
  await press('Excluir');
  // With the plans unknown, the warning only speaks of what happens if there are notices.
  await screen.findByText(/^Se este número recebe avisos por SMS/);
  await signIt();
  await waitFor(() => expect(screen.queryByText(/8888-0003/)).toBeNull());
});

test('the home and the next login greet customers by their social name, and by the registered one after they delete it', async () => {
  const { logIn } = await start('RegistrationPersonalData');
  // The header stands next to the registration on the same page, so the greeting has to change
  // without a new login. Nothing in it is pressed, so an empty navigation will do.
  render(<HomeHeader isInFront navigation={{} as Navigation} onPressMark={() => {}} />);
  // The order matters: the second round deletes the name that the first one has saved.
  for (const [name, greeting] of [
    ['Nina Alves', 'Olá, Nina'],
    ['', 'Olá, Marina'],
  ]) {
    await press('Atualizar dados');
    fireEvent.change(await screen.findByLabelText(/^Nome social/), { target: { value: name } });
    await press('Salvar');
    await signIt();
    await screen.findByText(greeting);
    await screen.findByText('Atualizar dados');
    // A fresh login shows that the name was kept by the bank and not just changed on the screen.
    await logIn('marina');
    // An empty string would match any nickname, so the round without a social name checks for the
    // registered one instead.
    expect(KovUser.account?.nickname).toMatch(name || /^Marina/);
  }
});

test('a residence requires the kind of property and the move-in date, and is found at the bank if the answer gets lost', async () => {
  const { bank } = await start('CepSearchScreen');
  const type = async (label: string, value: string) =>
    fireEvent.change(await screen.findByLabelText(label), { target: { value } });
  await type('CEP', '70297400');
  await type('Número', '101');
  const property = await screen.findByLabelText(/^Imóvel, /);
  // Pressed with both fields still empty, to see both messages at once.
  await press('Continuar');
  await screen.findByText('O campo "Imóvel" é obrigatório');
  await screen.findByText('O campo "Resido nesse endereço desde" é obrigatório');
  fireEvent.click(property);
  await press('Alugado');
  await type('Resido nesse endereço desde', '01022020');
  await press('Continuar');
  await screen.findByText('Confira o novo endereço');
  // From here on the bank saves the address but its answer gets lost. The request for a proof of
  // residence at the end can then only appear if the app has found the new address at the bank.
  standBefore(bank).at(saveAddress, lostAfter);
  await press('Adicionar endereço');
  await signIt();
  await screen.findByText('Falta um comprovante');
});

test.each(['13010001', '99999999'])('the postal code %s, which has expired or never existed, is invalid', async (code) => {
  // Refuses only 99999999. The other code gets a regular address from `addressAt`, so the screen
  // has to recognise from that answer that the code is no longer in use.
  const unknown = answerAnyone(findAddress, ({ body }) => {
    if (body.cep === '99999999') throw refuse(422, 'ARGSO003');
    return addressAt(body.cep);
  });
  // The answer is handed to `start` because that also opens the screen.
  await start('CepSearchScreen', { answers: [unknown] });
  fireEvent.change(await screen.findByLabelText('CEP'), { target: { value: code } });
  await screen.findByText('CEP inválido');
});

test('customers can object to a use of their data even if the bank neither lists the uses nor tells a protocol number', async () => {
  const { bank } = await start('Start');
  const gateway = standBefore(bank);
  // Without the bank's list only the choice that the app adds itself is left, the one pressed
  // below.
  gateway.at(findTreatments, answering(404, { error: 'Nenhum tratamento encontrado' }));
  // A success without `numeroProtocolo`. `signRequest` turns this into '', which must still lead
  // to the confirmation.
  gateway.at(oppose, answering(200, { situacao: 'Recebido' }));
  pushScreen('OppositionReview', { animated: false });
  await press(/^Manifestar oposição/);
  await press('Se opor a outro tratamento');
  fireEvent.change(await screen.findByLabelText('Conte o motivo'), { target: { value: 'Não quero ofertas' } });
  await press('Enviar pedido');
  await signIt();
  await screen.findByText('Recebemos seu pedido');
});

test('customers who want to add a phone only read that a code was sent if that is known', async () => {
  const { bank } = await start('Start');
  // After a timeout at the gateway nobody can tell whether the bank has sent the code, so the
  // screen may claim neither.
  standBefore(bank).at(addContact, answering(504));
  pushScreen('RegistrationNewContact', { tipo: 'telefone', animated: false });
  fireEvent.change(await screen.findByLabelText('Celular com DDD'), { target: { value: '61987651234' } });
  await press('Continuar');
  await signIt();
  await screen.findByText(/^Ainda não sabemos se enviamos um SMS para/);
  expect(screen.queryByText(/^Enviamos/)).toBeNull();
});

test('the uses of their data that customers can object to come by themselves once the connection is back', async () => {
  const { bank } = await start('Start');
  // `onTestFinished` calls the function that `hurry` returns, even if the test fails, so later
  // tests aren't affected.
  onTestFinished(hurry());
  const mendLine = standBefore(bank).cutLine();
  pushScreen('OppositionReview', { animated: false });
  // This choice can be pressed while the line is cut, because it doesn't come from the bank.
  await press('Se opor a outro tratamento');
  await screen.findByText(/^Não foi possível consultar a lista de tratamentos/);
  mendLine();
  // Nothing is pressed after the line is mended, so the app has to fetch the list again on its
  // own.
  await waitFor(() => expect(screen.getAllByRole('radio').length).toBeGreaterThan(3));
  expect(screen.queryByText(/^Não foi possível consultar/)).toBeNull();
});

test('a life proof continues after an interrupted upload', async () => {
  const { bank } = await start('LifeProofSelfieScreen');
  // The upload fails until `repair` is called, so the first 'Continuar' runs into the
  // interruption.
  const repair = bank.misbehave(requestPublishFile, 'fail');
  await press('Tirar selfie');
  await press('Continuar');
  await press('Continuar de onde parei');
  repair();
  // The selfie isn't taken again: continuing has to work with the one from before the failure.
  await press('Continuar');

  // Being asked for the type of document shows that the proof has moved on past the selfie.
  await press('Enviar documento');
  await screen.findByText(/^Favor selecionar o tipo de documento/);
});
