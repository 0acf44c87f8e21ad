/*
 * Plays the applicant's steps on the real screens against a sandbox bank. `at` begins a request,
 * skips to the task under test and opens it; `type`, `press` and `choose` then act as the
 * customer. The outcome is read from the bank's side, in the request and its file, or from the
 * gateway, which counts what was sent. A failure has to be switched on before the press that runs
 * into it, and `mend` called before the next try.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { field, press, see, stack, type } from '@/journeys/flow/testing';
import * as location from '@/journeys/location/mayLocate';
import { standBefore } from '@/journeys/testing';
import { answerAnyone, openings, type Product, startSandbox } from '@/sandbox';
import type { OpeningClient } from '../core/client';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { finishTask } from '../core/operations';
import { TASKS, type Task } from '../core/tasks';
import { openingScreens } from '../screens';
import { navigation, openRequest, prepareOpening } from '../testing';
import { addressesOnFile } from './address/sandbox';
import { listSchooling } from './personal/operations';
import { listCellphones, sendActivationLink, sendSmsCode, validateSmsCode } from './phone/operations';
import { authorizeDevice } from './phone/requests';
import { listSecurityPhones } from './security/operations';

// A plain paragraph takes the place of the login screen; the test that needs a login calls its
// `onLoginSuccess` itself.
prepareOpening(openingScreens, { NewAccount: { screen: () => <p>Login</p> } });

const { digital, simplara, creditCard, teen } = openings.PRODUCTS;
/**
 * The CPF decides what the bank has on file. Tests that pick a stored phone or address use one of
 * the two holders; the newcomer has to type everything.
 */
const [NEWCOMER, CARD_HOLDER, ACCOUNT_HOLDER] = ['52998224725', '22255588846', '12345678909'];

interface Start {
  product?: Product;
  cpf?: string;
  client?: Partial<OpeningClient>;
  sandbox?: ReturnType<typeof startSandbox>;
}

/**
 * The default sandbox is made anew at every call, so tests don't share a bank. A test passes its
 * own when a login, a prepared answer or a failure must be in place before the screen opens.
 */
async function at(task: Task, { product = digital, cpf = NEWCOMER, client, sandbox = startSandbox() }: Start = {}) {
  const request = openings.begin(sandbox.bank, product, { cpf, name: 'Joana Reis' });
  openings.skipTo(request, task);
  // The gateway is put in place before the request opens, so that its counts include what the
  // first screen sends.
  const gateway = standBefore(sandbox.bank);
  await openRequest(openings.describe(request), client);
  return { ...sandbox, request, gateway, file: openings.fileOf(request) };
}

async function choose(label: string, option: string) {
  // The comma ends the label, so a field whose label merely begins with the same words isn't
  // matched.
  (await field(new RegExp(`^${label}, `))).click();
  await press(option);
}

async function dismiss(alert: string | RegExp) {
  await see(alert);
  await press(/^ok$/i);
}

/**
 * Waits, because the next route appears only after the bank has answered. Only the top of the
 * stack is compared.
 */
const reaches = (route: string) => waitFor(() => expect(stack().at(-1)).toBe(route));
const typeCode = (code = '112233') => type('Código de 6 dígitos', code);

test('a wrong code releases nothing, and a failure after the right one asks for no other', async () => {
  const { bank, phone, request, gateway, file } = await at(TASKS.CONTACT);
  await type('Celular com DDD', '61988887777');
  await type('E-mail', 'Joana@Exemplo.com.br');
  await press('Continuar');
  // The wrong code must leave no trace: neither the release of the phone nor the WhatsApp number
  // may be stored yet.
  await typeCode('000000');
  await dismiss(/Código incorreto/);
  expect(file).toMatchObject({ isPhoneReleased: false });
  expect(file.whatsapp).toBeUndefined();

  // Now the code is accepted but finishing the task fails, so the step stops between the two
  // calls.
  const mend = bank.misbehave(finishTask, 'fail');
  await press('Continuar');
  await field('Código de 6 dígitos');
  // The same SMS is reported twice, as if the event were repeated. It must be checked only once.
  for (const _ of [1, 2]) phone.emit('AtoSmsReceived', { smsToken: '112233' });
  await dismiss(/Serviço indisponível/);
  mend();
  await press('Continuar');
  await see('Pronto, seu telefone já está liberado!');
  await press('AVANÇAR');
  // Two codes were sent, one for each start with a number. Two were checked, the wrong one and the
  // right one: neither the repeated SMS nor the last try after `mend` adds a call.
  expect([sendSmsCode, validateSmsCode].map(gateway.sent)).toEqual([2, 2]);
  // The e-mail was typed with capitals and is stored in lower case.
  expect(request.applicant).toMatchObject({ phone: '61988887777', email: 'joana@exemplo.com.br' });
  expect(file.whatsapp).toBe('61988887777');
});

// Beside codigoCliente the branch and account go along as 0. A request that is known by protocol
// and task must go without them.
test.each([
  [{ codigoCliente: 5 }, { agencia: 0, conta: 0 }],
  [{ numeroProtocoloSolicitacao: 9, codigoTarefa: 121 }, {}],
])('the code of %o goes with an account only beside a customer number', async (identity, account) => {
  const sent = vi.fn();
  startSandbox({ answers: [answerAnyone(validateSmsCode, ({ body }) => sent(body))] });
  // Only `identity` matters here, and `as never` lets this partial task pass the type check.
  await authorizeDevice({ identity } as never, '4821');
  // Comparing the whole list of calls also proves that the code was sent exactly once. `toEqual`
  // overlooks undefined keys, so an account of 0 in the second row would fail, but an undefined
  // one would not.
  expect(sent.mock.calls).toEqual([
    [{ codigoTipoEquipamento: 9, ...identity, ...account, titularidade: 0, codigoLiberacao: '4821' }],
  ]);
});

test('personal data, document, address and occupation reach the bank, past a list that fails', async () => {
  // The sandbox is made first, because the schooling list has to fail as soon as the form opens.
  const sandbox = startSandbox();
  const mend = sandbox.bank.misbehave(listSchooling, 'fail');
  const { bank, file, request } = await at(TASKS.PERSONAL_DATA, { sandbox });
  await type('Data de nascimento', '10031994');
  await see('Falha ao tentar recuperar opções');
  mend();
  await press('Tentar de novo');
  await choose('UF de nascimento', 'Bahia');
  await choose('Cidade de nascimento', 'Ilhéus');
  // Changing the state after a city was chosen must not keep the old city. The check of the file
  // below expects SP with the city chosen second.
  await choose('UF de nascimento', 'São Paulo');
  await waitFor(() => expect(screen.queryByText('Ribeirão Preto')).toBeNull());
  await choose('Cidade de nascimento', 'Santos');
  await type('Nome da mãe', 'Ana Reis');
  await press('Meu documento não tem o nome do pai');
  await choose('Sexo', 'Feminino');
  await choose('Escolaridade', 'Ensino médio');
  await choose('Estado Civil', 'Casado(a)');
  // Being married makes the property regime necessary, so the form must refuse to go on until it
  // is chosen.
  await press('Continuar');
  await dismiss(/Regime não informado/);
  await choose('Regime de bens', 'Comunhão parcial');
  await press('Continuar');

  await type('Número do documento', '1234567');
  await choose('Tipo de documento', 'Passaporte');
  await type('Data de emissão', '05062015');
  // The issuer is typed in lower case and apart from its state; the two are joined on sending, so
  // 'ssp' and Bahia become 'SSP BA'.
  await type('Órgão emissor', 'ssp');
  await choose('Estado emissor', 'Bahia');
  await press('Continuar');

  // This postcode isn't found, which must lead to the choice between a new postcode and a search,
  // not to a dead end.
  await type('CEP', '13010001');
  await see('Insira novo CEP ou busque pelo seu endereço');
  await press('Novo CEP');
  await type('CEP', '01310100');
  await type('Número', '1200');
  await choose('Tipo de imóvel', 'Alugado');
  await press('Continuar');

  await see('O que você faz?');
  await choose('Profissão', 'Estudante');
  await press('Continuar');
  // Only the profession was chosen; nature 12 follows from 179. The occupation is sent last, so
  // once it has arrived the earlier data can be checked without waiting.
  await waitFor(() => expect(file.occupation).toMatchObject({ codigoOcupacao: 179, codigoNaturezaOcupacao: 12 }));
  // The bank gets the birth date with dots, and an empty father's name because the customer said
  // that the document has none.
  expect(file.basic).toMatchObject({
    dataNascimento: '10.03.1994',
    nomePai: '',
    cidadeNascimento: { siglaUf: 'SP', cdMun: 3 },
    nomeOrgaoEmitenteDocumentoIdentificacao: 'SSP BA',
  });
  // The house number 1200 travels in textoComplemento, and the rented home as kind 2.
  expect(file.home).toMatchObject({ numeroCep: '01310100', textoComplemento: '1200', codigoTipoPropriedade: 2 });
  // The address must also be found under the customer number that the request gets once the
  // customer is opened.
  expect(addressesOnFile(bank, openings.openCustomer(request, bank).mci)).toMatchObject([
    { textoLogradouro: 'Avenida Paulista' },
  ]);
});

test('the identity check is passed only by the login of the same person', async () => {
  const { request, logIn } = await at(TASKS.SECURITY_VERIFICATION, { cpf: CARD_HOLDER });
  // Without a login the task can't simply be declared done: the call has to reject.
  await expect(OnboardingJobManager.markJobAsDone({ jobCode: TASKS.SECURITY_VERIFICATION.code })).rejects.toThrow();
  await press('Continuar');
  await reaches('NewAccount');
  // The callback and the filled-in CPF are read while the login route is on top, because going
  // back removes the route and its parameters.
  const { onLoginSuccess, formParameters } = navigation().getState().routes.at(-1)?.params ?? {};
  expect(formParameters.cpf).toBe(CARD_HOLDER);
  navigation().goBack();
  // This login succeeds but carries another customer number. The customer must be told, and the
  // task must not be recorded at the bank.
  onLoginSuccess({ currentClient: { mci: '700100101' } });
  await dismiss('Informe o mesmo CPF do início da solicitação.');
  expect(request.states.has(TASKS.SECURITY_VERIFICATION.code)).toBe(false);

  // The session is opened at the sandbox bank first; then the callback reports the matching
  // customer number.
  await logIn('rafael');
  onLoginSuccess({ currentClient: { mci: '700300301' } });
  await press('(61) *****-7777');
  await press('Continuar');
  await typeCode();
  await press('AVANÇAR');
  // The second list is about the WhatsApp number, so a new one can be given without touching the
  // phone that was just proved.
  await press('Meu número não está na lista');
  await press('Continuar');
  await type('Celular com DDD', '11977776666');
  // Only the area code differs, 21 instead of 11, so the comparison has to cover the whole number.
  await type('Repita o celular', '21977776666');
  await press('Continuar');
  await dismiss('Os números informados devem ser iguais!');
  await type('Repita o celular', '11977776666');
  await press('Continuar');
  await reaches('PersonalDataStep');
  // The two numbers stay apart: the one proved by code is the applicant's phone, the newly typed
  // one is kept for WhatsApp.
  expect([request.applicant.phone, openings.fileOf(request).whatsapp]).toEqual(['61988887777', '11977776666']);
});

test('who has no password proves their identity by SMS, also after the list of phones has failed', async () => {
  const { bank } = await at(TASKS.SECURITY_VERIFICATION, { cpf: ACCOUNT_HOLDER });
  // The request is already open here, so only the list of phones fails and the customer can ask
  // for it again on the same screen.
  const mend = bank.misbehave(listSecurityPhones, 'fail');
  await press('Continuar');
  await press('Receber código');
  await see('TENTAR NOVAMENTE');
  mend();
  await press('TENTAR NOVAMENTE');
  // The phone is shown masked, with no more than its last four digits.
  await see('(xx) xxxxx - 0000');
  await press('Continuar');
  await typeCode();
  await press('AVANÇAR');
  await reaches('WhatsappOptInScreen');
});

test("a company's representative releases a number on file, and keeps it beside a new e-mail", async () => {
  const { bank } = startSandbox();
  const company = { cnpj: '22333444000181', name: 'Doces da Marina' };
  // `at` can't be used, because a company's request takes the company as a further argument and
  // starts at its first task.
  const request = openings.begin(bank, openings.COMPANY_PRODUCTS.application, { cpf: ACCOUNT_HOLDER, name: '' }, company);
  // The client also needs the company's own customer number, which is not that of its
  // representative.
  await openRequest(openings.describe(request), { variant: 'company', mciCompany: request.company?.mci });
  await press('(61) *****-7777');
  await press('Continuar');
  await typeCode();
  await press('AVANÇAR');
  await press('Usar este e-mail');
  for (const label of ['E-mail', 'Repita o e-mail']) await type(label, 'doces@exemplo.com.br');
  await press('Continuar');
  // Sending the new e-mail must not overwrite the phone released two screens earlier, so both are
  // checked together.
  await waitFor(() => expect(request.applicant).toMatchObject({ phone: '61988887777', email: 'doces@exemplo.com.br' }));
});

test('without a number on file there is no going on, only giving up', async () => {
  // The bank answers with an empty list, although this customer would otherwise have a phone on
  // file.
  const sandbox = startSandbox({ answers: [answerAnyone(listCellphones, () => ({ telefones: [] }))] });
  const { request } = await at(TASKS.PHONE_LIST, { cpf: CARD_HOLDER, sandbox });
  await see('Não há celular no seu cadastro');
  await press('Cancelar pedido');
  await see('Cancelar o pedido?');
  // The first press only opened the question; this second one, on a button of the same name,
  // confirms it.
  await press('Cancelar pedido');
  await waitFor(() => expect(request.isCancelled).toBe(true));
});

test('a link is sent once, and its tap moves the request on', async () => {
  const { bank, gateway, request } = await at(TASKS.CONTACT_BY_LINK, { product: simplara });
  await type('Celular com DDD', '61988887777');
  await type('E-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await see('Toque no link que enviamos por WhatsApp.');
  // Nobody taps the link in the test. Moving the bank's clock on lets the tap happen, so that
  // AVANÇAR finds the phone released.
  bank.clock.advance(1);
  await press('AVANÇAR');
  // Asking whether the link was tapped must not send another one.
  expect([gateway.sent(sendActivationLink), request.applicant.phone]).toEqual([1, '61988887777']);
});

test("a card's applicant passes location, code and e-mail", async () => {
  const { request } = await at(TASKS.PHONE_ENTRY, { product: creditCard });
  for (const label of ['Celular com DDD', 'Repita o celular']) await type(label, '61988887777');
  await press('Continuar');
  await see('Podemos usar a sua localização?');
  await press('Continuar');
  await press('Confirmar');
  await typeCode();
  await press('AVANÇAR');
  await type('E-mail', 'joana@exemplo.com.br');
  // The ending '.br' is missing, so the two fields differ and the step must not go on until they
  // agree.
  await type('Repita o e-mail', 'joana@exemplo.com');
  await press('Continuar');
  await dismiss('Escreva o mesmo e-mail nos dois campos.');
  await type('Repita o e-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await reaches('PersonalDataStep');
  expect(request.applicant.phone).toBe('61988887777');
});

test('a location that is granted is not asked for, and one that is refused stops the request', async () => {
  const granted = vi.spyOn(location, 'isLocationGranted').mockResolvedValueOnce(true);
  // The refusal is queued before the first part, which must not ask at all. If it did, it would
  // use up the refusal and be stopped there.
  vi.spyOn(location, 'mayLocate').mockResolvedValueOnce(false);
  await at(TASKS.PHONE_ENTRY, { product: creditCard });
  async function giveNumber() {
    for (const label of ['Celular com DDD', 'Repita o celular']) await type(label, '61988887777');
    await press('Continuar');
  }
  await giveNumber();
  // Reaching the confirmation proves that no question about the location came first. Going back to
  // correct the number then runs the same step a second time.
  await press('Corrigir o número');
  await reaches('PhoneEntryScreen');
  // This time nothing is granted, so the question appears, and the refusal queued above ends the
  // way.
  granted.mockResolvedValueOnce(false);
  await giveNumber();
  await see('Podemos usar a sua localização?');
  await press('Continuar');
  await see('Precisamos da sua localização');
});

test('a customer of before chooses an address on file and confirms the rest', async () => {
  const { file } = await at(TASKS.ADDRESS_LIST, { cpf: CARD_HOLDER });
  await press(/Avenida Paulista/);
  await press('Continuar');
  await see('Professor');
  await press('Confirmar');
  await see('Confira seus dados');
  await see('rafael@exemplo.com.br');
  // The address is stored by its sequence number at the bank, 2, because it was chosen and not
  // typed.
  expect(file.home?.codigoSequencialEndereco).toBe(2);
});

test('a card alone goes to another address, with the second kind of property unless one is chosen', async () => {
  const { bank } = startSandbox();
  const request = openings.begin(bank, creditCard, { cpf: NEWCOMER, name: 'Joana Reis' });
  // Card and home are put into the request by hand before it opens, so that the delivery step has
  // an address to show and to replace.
  request.card = { name: 'Kovara', limit: 0 };
  openings.fileOf(request).home = { numeroCep: 70297400, textoLogradouro: 'SQS 116 Bloco A' };
  openings.skipTo(request, TASKS.DELIVERY_ADDRESS);
  await openRequest(openings.describe(request));
  await press('Usar outro endereço');
  await type('CEP', '01310100');
  // Nobody has chosen the kind of property yet: the second one, rented, is already selected.
  await see('Alugado');
  await press('Salvar endereço');
  // One message for each empty field. The three are the number, the complement and the district,
  // which the next line fills.
  expect(await see('Campo obrigatório.')).toHaveLength(3);
  for (const label of ['Número', 'Complemento', 'Bairro']) await type(label, '7');
  await press('Salvar endereço');
  await see('Avenida Paulista, 7, 7');
});

test("a teenager's request waits until the adult has signed", async () => {
  const sandbox = startSandbox();
  // The adult is logged in on the same device from the start, so that the request can be
  // authorized without a login in between.
  await sandbox.logIn('marina');
  const { request } = await at(TASKS.GUARDIAN_CONSENT, { product: teen, client: { variant: 'teen' }, sandbox });
  // The request names the adult who has to agree; the CPF is that of the person logged in above.
  request.guardianCpf = ACCOUNT_HOLDER;
  // Asking too early changes nothing: the teenager is told and stays on this step.
  await press('Já foi autorizado');
  await dismiss('A autorização ainda não chegou');
  await press('Sou responsável e quero autorizar');
  await press('Joana Reis');
  await press('Autorizar');
  await type('Senha de 8 dígitos', '11223344');
  await press('CONFIRMAR');
  await see('Em andamento');
  // Back on the waiting step, the same button now finds the signature and leads on.
  navigation().goBack();
  await press('Já foi autorizado');
  await reaches('PhoneRegistrationScreen');
  expect(request.guardian?.document).toBe(ACCOUNT_HOLDER);
});
