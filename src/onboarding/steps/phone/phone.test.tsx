import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { field, press, see, seeScreen, type } from '@/journeys/flow/testing';
import * as location from '@/journeys/location/mayLocate';
import { answerAnyone, openings, refuse, sendCode, startSandbox } from '@/sandbox';
import { finishTask } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { openRequest } from '../../testing';
import { ACCOUNT_HOLDER, at, CARD_HOLDER, dismiss, prepareSteps, typeCode } from '../testing';
import { activationTexts } from './activation';
import {
  CHANNEL,
  listCellphones,
  listHardware,
  registerEmail,
  resendSmsCode,
  sendActivationLink,
  sendSmsCode,
  validateSmsCode,
} from './operations';
import { authorizeDevice } from './requests';
import { purposeOf } from './sandbox';

prepareSteps();

const { simplara, creditCard } = openings.PRODUCTS;

test("a wrong code doesn't release the phone, and after the right one a failure doesn't require another", async () => {
  const { bank, phone, request, gateway, file } = await at(TASKS.CONTACT);
  await type('Celular com DDD', '61988887777');
  await type('E-mail', 'Joana@Exemplo.com.br');
  await press('Continuar');
  await typeCode('000000');
  await dismiss(/Código incorreto/);
  expect(file).toMatchObject({ isPhoneReleased: false });
  expect(file.whatsapp).toBeUndefined();

  const mend = bank.misbehave(finishTask, 'fail');
  await press('Continuar');
  await field('Código recebido');
  for (const _ of [1, 2]) phone.emit('AtoSmsReceived', { smsToken: '112233' });
  await dismiss(/Serviço indisponível/);
  mend();
  await press('Continuar');
  await see('Pronto, seu telefone já está liberado!');
  await press('AVANÇAR');
  expect([sendSmsCode, validateSmsCode].map(gateway.sent)).toEqual([2, 2]);
  expect(request.applicant).toMatchObject({ phone: '61988887777', email: 'joana@exemplo.com.br' });
  expect(file.whatsapp).toBe('61988887777');
});

test.each([
  [{ codigoCliente: 5 }, { agencia: 0, conta: 0 }],
  [{ numeroProtocoloSolicitacao: 9, codigoTarefa: 121 }, {}],
])('the code for %o is only sent with an account if there is a customer number', async (identity, account) => {
  const sent = vi.fn();
  startSandbox({ answers: [answerAnyone(validateSmsCode, ({ body }) => sent(body))] });
  await authorizeDevice({ identity } as never, '4821');
  expect(sent.mock.calls).toEqual([
    [{ codigoTipoEquipamento: 9, ...identity, ...account, titularidade: 0, codigoLiberacao: '4821' }],
  ]);
});

test("a company's representative confirms a registered phone number and adds an e-mail address", async () => {
  const { bank } = startSandbox();
  const company = { cnpj: '22333444000181', name: 'Doces da Marina' };
  const request = openings.begin(bank, openings.COMPANY_PRODUCTS.application, { cpf: ACCOUNT_HOLDER, name: '' }, company);
  const mciCompany = request.company?.mci;
  // Older apps leave out whatever isn't a digit.
  const listed = await listHardware({ codigoTipoEquipamento: 14, mci: request.applicant.mci, codigoMciPj: mciCompany });
  expect(listed).toEqual(['61000004567']);
  await openRequest(openings.describe(request), { variant: 'company', mciCompany });
  await press('(61) *****-4567');
  await press('Continuar');
  await typeCode();
  await press('AVANÇAR');
  await press('Usar este e-mail');
  for (const label of ['E-mail', 'Repita o e-mail']) await type(label, 'doces@exemplo.com.br');
  await press('Continuar');
  await waitFor(() => expect(request.applicant).toMatchObject({ phone: '61991234567', email: 'doces@exemplo.com.br' }));
});

test('without a registered phone number the application can only be cancelled', async () => {
  const sandbox = startSandbox({ answers: [answerAnyone(listCellphones, () => ({ telefones: [] }))] });
  const { request } = await at(TASKS.PHONE_LIST, { cpf: CARD_HOLDER, sandbox });
  await see('Não há celular no seu cadastro');
  await press('Cancelar pedido');
  await see('Cancelar o pedido?');
  await press('Cancelar pedido');
  await waitFor(() => expect(request.isCancelled).toBe(true));
});

test('if the bank refuses to send another code at once, the one before can still be used', async () => {
  const wait = answerAnyone(resendSmsCode, (visit) => {
    sendCode(visit.bank, purposeOf(openings.requestOf(visit)));
    throw refuse(422, 'Aguarde um minuto. Tente mais tarde.');
  });
  const client = { ddd: '61', phone: '988887777' };
  await at(TASKS.HOLDER_SMS, { product: creditCard, client, sandbox: startSandbox({ answers: [wait] }) });
  await dismiss(/Aguarde um minuto/);
  await typeCode();
  await press('AVANÇAR');
  await seeScreen('EmailRegistrationScreen');
});

test('a link is sent once to each number that was typed, and opening it continues the application', async () => {
  const { bank, gateway, request } = await at(TASKS.CONTACT_BY_LINK, { product: simplara });
  const mend = bank.misbehave(registerEmail, 'fail');
  await type('E-mail', 'joana@exemplo.com.br');
  for (const number of ['61988887777', '61988887777', '61988867777', '61988887777']) {
    await type('Celular com DDD', number);
    await press('Continuar');
    await dismiss(/Serviço indisponível/);
  }
  expect(gateway.sent(sendActivationLink)).toBe(3);
  mend();
  await press('Continuar');
  await see('Toque no link que enviamos por WhatsApp.');
  await press('Corrigir o número');
  await type('Celular com DDD', '61988886666');
  await type('E-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await see(/6666/);
  bank.clock.advance(1);
  await press('AVANÇAR');
  expect([gateway.sent(sendActivationLink), request.applicant.phone]).toEqual([4, '61988886666']);
});

test('a phone number without WhatsApp gets the link by SMS', async () => {
  const onlySms = answerAnyone(sendActivationLink, ({ body }) => {
    if (body.codigoCanal === CHANNEL.WHATSAPP) throw refuse(422, 'Número sem WhatsApp');
  });
  const { gateway } = await at(TASKS.CONTACT_BY_LINK, { product: simplara, sandbox: startSandbox({ answers: [onlySms] }) });
  await type('Celular com DDD', '61988887777');
  await type('E-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await see('Toque no link que enviamos por SMS.');
  expect(gateway.sent(sendActivationLink)).toBe(2);
});

test('someone who applies for a card has to allow the location and confirm a code and an e-mail address', async () => {
  const { request } = await at(TASKS.PHONE_ENTRY, { product: creditCard });
  for (const label of ['Celular com DDD', 'Repita o celular']) await type(label, '61988887777');
  await press('Continuar');
  await see('Podemos usar a sua localização?');
  await press('Continuar');
  await press('Confirmar');
  await press('Corrigir o número');
  for (const label of ['Celular com DDD', 'Repita o celular']) await type(label, '61988886666');
  await press('Continuar');
  await see('Podemos usar a sua localização?');
  await press('Continuar');
  await press('Confirmar');
  await typeCode();
  await press('AVANÇAR');
  await type('E-mail', 'joana@exemplo.com.br');
  await type('Repita o e-mail', 'joana@exemplo.com');
  await press('Continuar');
  await dismiss('Escreva o mesmo e-mail nos dois campos.');
  await type('Repita o e-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await seeScreen('PersonalDataStep');
  expect(request.applicant.phone).toBe('61988886666');
});

test("a location that is already allowed isn't requested, and refusing it stops the application", async () => {
  const granted = vi.spyOn(location, 'isLocationGranted').mockResolvedValueOnce(true);
  vi.spyOn(location, 'mayLocate').mockResolvedValueOnce(false);
  await at(TASKS.PHONE_ENTRY, { product: creditCard });
  async function giveNumber() {
    for (const label of ['Celular com DDD', 'Repita o celular']) await type(label, '61988887777');
    await press('Continuar');
  }
  await giveNumber();
  await press('Corrigir o número');
  await seeScreen('PhoneEntryScreen');
  granted.mockResolvedValueOnce(false);
  await giveNumber();
  await see('Podemos usar a sua localização?');
  await press('Continuar');
  await see('Precisamos da sua localização');
});

test('the texts about a link name its channel and mask the number', () => {
  const phone = { ddd: '61', phoneNumber: '988887777' };
  expect(activationTexts(true, phone).screenDescription).toContain('(61) *****7777. Não repasse o WhatsApp');
  expect(activationTexts(false, phone).screenTimeoutDescription).toBe('Verifique sua caixa de SMS');
});
