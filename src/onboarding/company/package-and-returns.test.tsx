import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, stack } from '@/journeys/flow/testing';
import { openings, startSandbox } from '@/sandbox';
import { TASKS, type Task } from '../core/tasks';
import { openingScreens } from '../screens';
import { openRequest, prepareOpening } from '../testing';
import { companyOpeningScreens } from './screens';

prepareOpening(openingScreens, companyOpeningScreens);

async function companyAt(task: Task, returned?: Task) {
  const request = openings.beginCompany(startSandbox().bank, { cnpj: '44555666000181', cpf: '12345678909' });
  openings.skipTo(request, task);
  if (returned) {
    request.states.delete(TASKS.RETURNED_DOCUMENTS.code);
    openings.returnTask(request, returned);
  }
  await openRequest(openings.describe(request), { variant: 'company', mciCompany: request.company?.mci });
  return request;
}

test.each([
  [['Completo', 'Quero o Completo'], 1002],
  [['Completo', 'Não quero pacote', 'Continuar sem pacote'], 1000],
])('choosing a package: %s', async (presses, code) => {
  const request = await companyAt(TASKS.BENEFIT_PACKAGE);
  for (const text of presses) await press(text);
  await waitFor(() => expect(openings.packageOf(request)).toEqual({ code, debitDay: 5 }));
});

test('a returned document opens its own task', async () => {
  await companyAt(TASKS.SELFIE, TASKS.COMPANY_ADDRESS_PROOF);
  await see('Não foi encontrado o motivo da devolução.');
  await press('Enviar documento agora');
  await see('Dicas para a foto do comprovante');
  expect(stack().at(-1)).toBe('CompanyAddressProofScreen');
});

test('a company whose document was returned can cancel its application', async () => {
  const request = await companyAt(TASKS.SELFIE, TASKS.COMPANY_ADDRESS_PROOF);
  await press('Desistir do pedido');
  await press(/^Cancelar pedido$/i);
  await see('Pedido cancelado');
  expect(request.isCancelled).toBe(true);
});
