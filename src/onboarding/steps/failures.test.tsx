import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { openings, startSandbox } from '@/sandbox';
import { addFeature, findClientName } from '../core/operations';
import { TASKS } from '../core/tasks';
import { getInformation } from '../offers/operations';
import { navigation } from '../testing';
import { listAddresses } from './address/operations';
import { requestIncome } from './occupation/operations';
import { findBasicData, listDocuments } from './personal/operations';
import { findHolderPhone, listCellphones, saveWhatsappOptIn } from './phone/operations';
import { consultDocuments } from './photos/operations';
import { at, CARD_HOLDER, dismiss, prepareSteps, typeCode } from './testing';

prepareSteps();

test.each([
  {
    missing: 'the registered addresses',
    operation: listAddresses,
    task: TASKS.ADDRESS_LIST,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Digitar o endereço');
      await type('CEP', '01310100');
      await see('São Paulo - SP');
    },
  },
  {
    missing: 'the registered occupation',
    operation: requestIncome,
    task: TASKS.OCCUPATION_SUMMARY,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Informar a ocupação');
      await see('O que você faz?');
    },
  },
  {
    missing: 'the registered name',
    operation: findClientName,
    task: TASKS.DATA_SUMMARY,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Continuar sem conferir');
      await see('Fotografe seu documento');
    },
  },
  {
    missing: 'the registered income',
    operation: requestIncome,
    task: TASKS.INCOME,
    applicant: { product: openings.PRODUCTS.simplara },
    async goOn() {
      await type(/^Renda mensal/, '300000');
      await press('Continuar');
      await waitFor(() => expect(stack()).not.toContain('IncomeStep'));
    },
  },
  {
    missing: 'the registered phone numbers',
    operation: listCellphones,
    task: TASKS.WHATSAPP_OPT_IN,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Não quero receber');
      await press('Continuar');
      await see('Conte um pouco sobre você');
    },
  },
  {
    missing: 'the tips for the photo',
    operation: listDocuments,
    task: TASKS.REGISTERED_DOCUMENT_PHOTOS,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Frente do documento');
      await see('Tirar uma foto');
    },
  },
  {
    missing: 'the registered type of document',
    operation: consultDocuments,
    task: TASKS.REGISTERED_DOCUMENT_PHOTOS,
    applicant: { cpf: CARD_HOLDER },
    async goOn() {
      await press('Selecione o tipo de documento');
      await press('Passaporte');
      await press('Frente do documento');
      await see('Tirar uma foto');
    },
  },
  {
    missing: "the first holder's phone number",
    operation: findHolderPhone,
    task: TASKS.ACTIVATION_LINK,
    applicant: { product: openings.PRODUCTS.simplara, client: { ddd: '61', phone: '988887777' } },
    async goOn() {
      await see(/\(61\) \*{5}7777/);
    },
  },
  {
    missing: 'notices by WhatsApp',
    operation: saveWhatsappOptIn,
    task: TASKS.CONTACT,
    async goOn() {
      await type('Celular com DDD', '61988887777');
      await type('E-mail', 'joana@exemplo.com.br');
      await press('Continuar');
      await typeCode();
      await see(/Os avisos por WhatsApp não foram ativados/);
      await press('AVANÇAR');
      await waitFor(() => expect(stack()).not.toContain('PhoneRegistrationScreen'));
    },
  },
  {
    missing: 'the list of free services',
    operation: getInformation,
    task: TASKS.FREE_SERVICES,
    applicant: { product: openings.PRODUCTS.simplara },
    async goOn() {
      await press('Continuar');
      await waitFor(() => expect(stack()).not.toContain('FreeServices'));
    },
  },
  {
    missing: 'data from other banks',
    operation: addFeature,
    task: TASKS.OPEN_FINANCE,
    applicant: { product: openings.PRODUCTS.simplara },
    async goOn() {
      await press('Sim, quero trazer meus dados');
      await press('Continuar');
      await dismiss(/Serviço indisponível/);
      await waitFor(() => expect(stack()).not.toContain('OpenFinanceStep'));
    },
  },
])('applicants can continue without $missing', async ({ task, applicant, operation, goOn }) => {
  const sandbox = startSandbox();
  sandbox.bank.misbehave(operation, 'fail');
  await at(task, { ...applicant, sandbox });
  await goOn();
});

test.each([
  ['reads why its data are missing', true],
  ["who has left isn't told on another screen", false],
])('an applicant on a step %s', async (_, stays) => {
  const sandbox = startSandbox();
  let breakLine = (_: Error) => {};
  const line = new Promise<never>((_, reject) => {
    breakLine = reject;
  });
  const { handle } = sandbox.bank;
  sandbox.bank.handle = (letter) => (letter.url.endsWith(findBasicData.path) ? line : handle(letter));
  await at(TASKS.IDENTITY_DOCUMENT, { sandbox });
  await waitFor(() => expect(stack()).toContain('IdentityDocumentStep'));
  if (!stays) navigation().goBack();
  await waitFor(() => expect(stack().includes('IdentityDocumentStep')).toBe(stays));
  breakLine(new Error('The connection dropped'));
  if (stays) return dismiss(/conexão/i);
  await new Promise((pass) => setTimeout(pass, 1000));
  expect(screen.queryByTestId('error-alert')).toBeNull();
});
