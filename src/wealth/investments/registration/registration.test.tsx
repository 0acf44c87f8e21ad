/*
 * Tests the registration check together with the form, confirmation and summary that it leads to,
 * against the sandbox bank. A small screen stands in for a feature that needs the registration,
 * and lends its navigation to the check. Each test starts the check without awaiting it, acts as
 * the customer, and only then looks at the result. Single requests can be made to fail and be
 * restored along the way.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import '@/bundles/qel-react-native-investimento';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import type { Navigation } from '@/core/navigation';
import { field, prepareStage, press, pushScreen, see, seeStack, type } from '@/journeys/flow/testing';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import '@/ui-kit/register';
import { startSandbox } from '@/sandbox';
import { enterInvestments, signFor } from '../testing';
import { validateRegistration } from './check';
import { findDeclaration, saveDeclaration, validateICVMRequest } from './operations';
import { declarationOf } from './sandbox';

// Months count from 0, so this is noon on 20 May 2026. The dates in the tests are relative to it.
prepareStage(new Date(2026, 4, 20, 12));

/**
 * Set whenever `Asking` renders, so it may only be used once that screen is visible.
 */
let asking: Navigation;
function Asking({ navigation }: { navigation: Navigation }) {
  asking = navigation;
  return <p>Assessoria</p>;
}
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, Asking: { screen: Asking } } });

/**
 * Opens the investment area first and then puts the asking screen on top, which gives the check a
 * screen to return to. `record` is the sandbox's own record, so tests can both prepare it and read
 * what was saved.
 */
async function enter() {
  const { bank, logIn } = startSandbox();
  const customer = await enterInvestments(() => logIn('marina'), 'CorvaneTerms');
  await see('Termos');
  pushScreen('Asking');
  await see('Assessoria');
  const check = () => validateRegistration(asking, { module: 'a assessoria' });
  return { check, gateway: standBefore(bank), record: declarationOf(customer, bank) };
}

test("without an answer the registration check doesn't let anyone continue, and can be repeated", async () => {
  const { check, gateway } = await enter();
  // A server error isn't a refusal: it says nothing about the registration, so the customer may
  // only retry or leave, and no update is offered.
  gateway.at(validateICVMRequest, answering(500));
  const givenUp = check();
  await press('Agora não');
  expect(await givenUp).toBe(false);
  const retried = check();
  await see('Tentar de novo');
  // Without a second argument, the sandbox answers normally again.
  gateway.at(validateICVMRequest);
  await press('Tentar de novo');
  expect(await retried).toBe(true);
});

test('an outdated registration is accepted after an update; another kind of employer clears its number', async () => {
  const { check, gateway, record } = await enter();
  // Lies before the stage's date, so the bank reports the registration as outdated.
  record.until = new Date(2020, 0);
  // Gives the employer a known CNPJ, whose leading zero would get lost if it were treated as a
  // number.
  gateway.at(
    findDeclaration,
    rewritten((name, value) => (name === 'identificador' ? '01234567000195' : value)),
  );
  // Stays pending until the customer is back on the asking screen and the second check has run.
  const passing = check();
  await see(/^Para usar a assessoria/);
  await press('Atualizar cadastro');
  expect(await field(/^CNPJ do empregador/)).toHaveProperty('value', '01.234.567 / 0001-95');
  await press('Empresa privada');
  await press('Pessoa física');
  expect(await field(/^CPF do empregador/)).toHaveProperty('value', '');
  await type(/^CPF do empregador/, '98765432100');
  await press('Continuar');
  // Nothing has to be entered again after a broken connection.
  gateway.at(saveDeclaration, answering(504));
  // The timeout leaves open whether the data were saved. The confirmation screen stays, so the
  // same data can be signed again.
  await signFor('Confirmar dados');
  await see(/^Ainda não sabemos/);
  await press('OK');
  gateway.at(saveDeclaration);
  await signFor('Confirmar dados');
  await see('Cadastro atualizado');
  await press('Continuar');
  expect(await passing).toBe(true);
  // The form, the confirmation and the summary must all be gone from the stack.
  await seeStack('CorvaneTerms', 'Asking');
  // The number was typed and shown as a CPF, but must be saved as digits only.
  expect(record.declared.empregador).toEqual({ tipo: '3', identificador: '98765432100' });
});

test('customers who have never declared anything fill in the whole form, but not before the bank has said so', async () => {
  const { check, gateway, record } = await enter();
  record.until = new Date(2020, 0);
  const refusing = answering(404, { error: 'Nada encontrado' });
  gateway.at(findDeclaration, refusing);
  // Refuses just once: the handler restores the normal answer before it returns. The check after
  // the form therefore reaches the sandbox, which still finds the registration outdated.
  gateway.at(validateICVMRequest, (pass) => {
    gateway.at(validateICVMRequest);
    return refusing(pass);
  });
  const leaving = check();
  await see('Nada encontrado');
  await press('Atualizar cadastro');
  // Now it is the form that can't load. An empty form would be wrong here, since the bank hasn't
  // said that there is no declaration.
  await see('Nada encontrado');
  expect(screen.queryByText('Continuar')).toBeNull();
  await press('Voltar');
  expect(await leaving).toBe(false);

  // A successful but empty answer, unlike the refusal above, does open the form.
  gateway.at(findDeclaration, answering(200, {}));
  const passing = check();
  await press('Atualizar cadastro');
  await type(/^Profissão/, 'Arquiteta');
  await type(/^Renda mensal/, '500000');
  await type(/^Patrimônio/, '1000000');
  await press(/^Empregador/);
  await press('Trabalho por conta própria');
  await press('Continuar');
  await signFor('Confirmar dados');
  await press('Continuar');
  expect(await passing).toBe(true);
  // The money fields take cents, so typing 1000000 means 10,000 reais. The switch was never
  // touched, so its default has to be saved.
  expect(record.declared).toMatchObject({ valorPatrimonio: 10_000, indicadorPessoaPoliticamenteExposta: 'N' });
});
