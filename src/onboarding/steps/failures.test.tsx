import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { openings, startSandbox } from '@/sandbox';
import { findClientName } from '../core/operations';
import { TASKS } from '../core/tasks';
import { listAddresses } from './address/operations';
import { requestIncome } from './occupation/operations';
import { listDocuments } from './personal/operations';
import { listCellphones } from './phone/operations';
import { at, CARD_HOLDER, prepareSteps } from './testing';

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
])('applicants can continue without $missing', async ({ task, applicant, operation, goOn }) => {
  const sandbox = startSandbox();
  sandbox.bank.misbehave(operation, 'fail');
  await at(task, { ...applicant, sandbox });
  await goOn();
});
