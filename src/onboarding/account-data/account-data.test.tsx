/*
 * Runs the password steps against a sandbox bank. The first test takes a new applicant through a
 * refused password, two accepted ones and a mistyped confirmation up to the signed terms. The
 * second checks which password a customer with a card is asked for, depending on the flag.
 */
import { expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/core/features';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import { CPF, comeBack, greeted, prepareProfile } from '../profile/testing';
import { createPassword } from '../testing';
import { findPendingPasswords } from './operations';

prepareProfile();

test('approved applicants create passwords, even if the bank does not say which; it only gets them after the terms are signed', async () => {
  const { bank } = startSandbox();
  standBefore(bank).at(findPendingPasswords, answering(422, { error: 'Cliente sem senhas' }));
  await comeBack(bank, CPF);
  await greeted(/Vamos cadastrar suas senhas/);
  await see('Confirmar senha');
  await press('AVANÇAR');
  await see('Senha não Informada.');
  // These digits occur in the applicant's CPF, so the bank refuses them. Its sentence appears in
  // capitals because the warning converts it.
  await createPassword('998224');
  await see('NÃO USE PARTES DO SEU CPF.');
  await press('Ok');
  await createPassword('739104');
  await createPassword('58203917');
  await greeted(/Termos e condições/);
  await see('VOLTAR');
  // Differs in the last digit from the password chosen above, so the acceptance must fail.
  await type('Senha de 6 números', '739105');
  await press('AVANÇAR');
  await see(/Senha incorreta/);
  // Neither the judged passwords nor the failed signature may have left a request at the bank.
  expect(openings.requestsOf(bank)).toEqual([]);

  await type('Senha de 6 números', '739104');
  await press('AVANÇAR');
  await see('Pronto! Cadastro concluído.');
  expect(openings.requestsOf(bank)[0].customer?.users[0].passwords).toMatchObject({
    6: { text: '739104' },
    8: { text: '58203917' },
  });
});

test.each([
  [false, 'Agora são 8 números.'],
  [true, 'Crie uma senha com 6 números.'],
])('customers with a card keep their password, unless pending passwords are turned off (%s)', async (isOff, title) => {
  const { bank } = startSandbox();
  // Other flags read as off in both rows.
  vi.spyOn(FeatureFlag, 'isFeatureEnabled').mockImplementation((name) => isOff && name === 'multPOEKovDisable');
  await comeBack(bank, bank.customers.rafael.mainHolder.document);
  await greeted(/Não use partes do seu CPF/);
  await see(title);
});
