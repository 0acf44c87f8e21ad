import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { EMPLOYER, readPdf, startSandbox, writeMoney } from '@/sandbox';
import '@/ui-kit/register';
import { findEmployee } from '../employee-access/operations';
import { findBaseYears, findIncomeStatement, findPayslip, findPayslipFile } from './operations';
import { type PayslipItem, sectionsOf, sumOfSections } from './payslip/sections';
import { toTitleOrder, toYears, writeServerDate } from './tax-statement/sections';

// The yearly statement needs a year of salaries.
vi.unmock('../../../sandbox/bank/past/everyday');

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2026, 4, 25, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = (screen: string, who: 'teresa' | 'marina' = 'teresa') =>
  enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn(who), screen);

test('the payslip shows the same amounts as the account, and can be downloaded', async () => {
  const { accounts } = await enter('EmployeePayslip');
  const paid = (description: string, month: number) =>
    accounts[0].entries.findLast((entry) => entry.description === description && entry.date.getMonth() === month)?.amount ?? 0;
  const last = accounts[0].entries.findLast(({ description }) => description === 'Salário');
  expect(last?.date).toEqual(new Date(2026, 4, 20, 5));
  await see(writeMoney(last?.amount ?? 0));
  const file = await findPayslipFile({ matricula: '8140275', mes: 5, ano: 2026 });
  expect(JSON.stringify(await readPdf(file))).toContain(writeMoney(last?.amount ?? 0));

  await press('ABR');
  await press('Acerto - Pagamentos/Descontos');
  await see(writeMoney(paid('Acerto de salário', 3)));
});

test.each(['EmployeePayslip', 'EmployeeIncomeStatement', 'InitialScreen'])('%s is only for employees', async (screen) => {
  await enter(screen, 'marina');
  await see('Só para quem trabalha no Kovara');
  expect([gateway.sent(findPayslip), gateway.sent(findBaseYears)]).toEqual([0, 0]);
  await expect(findPayslip({ matricula: '8140275', mes: 4, ano: 2026 })).rejects.toThrow('só para quem trabalha no banco');
});

test("if a month can't be loaded the customer is told and can try again", async () => {
  gateway.at(findPayslip, answering(500, { error: 'SQL -911' }));
  await enter('EmployeePayslip');
  await see(/^Não foi possível recuperar a lista de verbas desse mês/);
  gateway.at(findPayslip);
  await press('Tentar de novo');
  await see('Vencimento padrão');
});

test('an employee without a number also gets the payslip', async () => {
  gateway.at(findEmployee, answering(200, { empregado: { nomeCivil: 'Teresa Prado' } }));
  await enter('EmployeePayslip');
  await see('Vencimento padrão');
  await see('Teresa Prado');
  await see('Matrícula não encontrada');
});

test('the latest complete year comes first, and its taxable income matches the payments', async () => {
  gateway.at(findBaseYears, answering(200, { codigoRetorno: 0, anosBase: { 2024: {}, 2025: {} } }));
  const { employee } = await enter('EmployeeIncomeStatement');
  const items =
    employee?.payrolls.filter(({ paidOn }) => paidOn.getFullYear() === 2025).flatMap((payroll) => payroll.items) ?? [];
  const taxable = items.filter(({ kind }) => kind === 'taxable').reduce((sum, { amount }) => sum + amount, 0);
  await see('Ano-base 2025');
  await see(writeMoney(taxable));
  await see(EMPLOYER.name);
  expect(screen.getAllByText(/^\d\. /).map(({ textContent }) => textContent?.[0])).toEqual(['1', '2', '3', '4', '5']);
});

test("last year's statement is only there once it has been issued", async () => {
  await sandbox.logIn('teresa');
  const latest = async () => (await findBaseYears({ matricula: '8140275' })).anosBase;
  sandbox.bank.clock.advance(250);
  expect(await latest()).not.toHaveProperty('2026');
  sandbox.bank.clock.advance(20);
  expect(await latest()).toHaveProperty('2026');
});

test.each([
  [88, /^Hmm! Esta opção não está disponível/],
  [12, /^Hmm! Não há comprovante/],
])('if there are no years (%i) the customer is told why', async (codigoRetorno, title) => {
  gateway.at(findBaseYears, answering(200, { codigoRetorno }));
  await enter('EmployeeIncomeStatement');
  await see(title);
  expect(gateway.sent(findIncomeStatement)).toBe(0);
});

test('items are separated by sign and origin, combined by code, and added up to the cent', () => {
  const item = (code: string, value: number, origin: PayslipItem['origin'] = 'month') => ({ code, value, origin, name: code });
  const items = [item('1', 10.1), item('2', -0.7), item('1', 0.2), item('3', 0), item('4', -5, 'adjusted')];
  const sections = sectionsOf(items, 'default');
  expect(sections.map(({ title, data }) => [title, ...data.map(({ code }) => code)])).toEqual([
    ['Pagamentos', '1', '3'],
    ['Descontos', '2'],
  ]);
  expect([sumOfSections(sections), sumOfSections(sectionsOf(items, 'adjust'))]).toEqual([960, -500]);
  // Entries without a code are never taken for the same.
  expect(
    sectionsOf(
      items.map(({ origin, value }) => ({ origin, value })),
      'default',
    )[0].data,
  ).toHaveLength(3);
});

test('years are sorted, and empty dates stay empty', () => {
  expect(toYears({ 2023: {}, 2021: {}, 2022: {} })).toEqual(['2021', '2022', '2023']);
  expect(['01-01-0001', '0001-01-01', '2026-02-15'].map(writeServerDate)).toEqual(['', '', '15/02/2026']);
  expect([toTitleOrder('valores'), toTitleOrder('valores', '3')]).toEqual(['Valores', '3. Valores']);
});
