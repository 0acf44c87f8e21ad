/*
 * Runs the identity check against the sandbox along both of its paths, by login and by SMS. The
 * flows press through the real screens and then look at the stored request; one test calls the
 * operations directly, to show that the refusals don't depend on what the screens offer. The table
 * at the end covers the comparison of persons by itself.
 */
import { expect, test } from 'vitest';
import { field, press, see, seeScreen, type } from '@/journeys/flow/testing';
import { openings } from '@/sandbox';
import { KovClientManager } from '../../core/client';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { TASKS } from '../../core/tasks';
import type { OpeningTask } from '../../core/useTask';
import { VARIANTS } from '../../core/variant';
import { navigation } from '../../testing';
import { attachPhoneToProtocol } from '../phone/operations';
import { authorizeDevice, resendSMS, sendSMS, typedPhone } from '../phone/requests';
import { ACCOUNT_HOLDER, at, CARD_HOLDER, dismiss, prepareSteps, typeCode } from '../testing';
import { listSecurityPhones } from './operations';
import { isSamePerson } from './SecurityVerificationScreen';

prepareSteps();

test('the identity check requires a login by the same person', async () => {
  const { request, logIn } = await at(TASKS.SECURITY_VERIFICATION, { cpf: CARD_HOLDER });
  // Marking the task as done without having logged in has to fail, otherwise the login could be
  // bypassed.
  await expect(OnboardingJobManager.markJobAsDone({ jobCode: TASKS.SECURITY_VERIFICATION.code })).rejects.toThrow();
  await press('Continuar');
  await seeScreen('NewAccount');
  // The login screen gets its callback as a route parameter. The test takes it from there and
  // calls it itself, so it can end the login as one person or another.
  const { onLoginSuccess, formParameters } = navigation().getState().routes.at(-1)?.params ?? {};
  expect(formParameters.cpf).toBe(CARD_HOLDER);
  navigation().goBack();
  await logIn('marina');
  // Marina's number differs from the applicant's, so the callback only shows the alert. The task
  // must then have no state at all in the request.
  onLoginSuccess({ currentClient: { mci: '700100101' } });
  await dismiss('Informe o mesmo CPF do início da solicitação.');
  expect(request.states.has(TASKS.SECURITY_VERIFICATION.code)).toBe(false);

  // The same callback now gets the applicant's own number. The wrong login before it may have
  // replaced the client data, so this also covers taking up the request again.
  await logIn('rafael');
  onLoginSuccess({ currentClient: { mci: '700300301' } });
  await press('(61) *****-5558');
  await press('Continuar');
  await typeCode();
  await press('AVANÇAR');
  await press('Meu número não está na lista');
  await press('Continuar');
  await type('Celular com DDD', '11977776666');
  // Only the area code differs, 21 instead of 11, which is enough for the two entries to count as
  // unequal.
  await type('Repita o celular', '21977776666');
  await press('Continuar');
  await dismiss('Os números informados devem ser iguais!');
  await type('Repita o celular', '11977776666');
  await press('Continuar');
  await seeScreen('PersonalDataStep');
  // What the bank knows doesn't have to be typed again.
  expect(await field(/^Nome da mãe/)).toHaveProperty('value', 'Sônia Moreira Dias');
  // The two numbers must stay apart: the confirmed phone is the one on file, while the number
  // typed afterwards is stored for WhatsApp only.
  expect([request.applicant.phone, openings.fileOf(request).whatsapp]).toEqual(['61992225558', '11977776666']);
});

test("nobody gets into a customer's application with a phone that isn't on file", async () => {
  await at(TASKS.SECURITY_VERIFICATION, { cpf: CARD_HOLDER });
  const client = KovClientManager.getClient();
  const { code: jobCode } = TASKS.SECURITY_VERIFICATION;
  // Built by hand with just the parts of a task that these calls are given, hence the cast. It
  // lets the requests run without any screen.
  const task = { client, jobCode, variant: VARIANTS.individual, identity: { codigoCliente: client.mci } } as OpeningTask;
  const thiefs = { ddd: '11', phoneNumber: '900001111' };
  // Neither the first SMS nor a repeated one may go to a number that isn't on file. The steps
  // after it are tried as well, since each has to refuse by itself: attaching the phone,
  // authorizing with a code, and completing the task.
  for (const send of [sendSMS, resendSMS]) await expect(send(task, thiefs)).rejects.toThrow('não está no seu cadastro');
  await expect(attachPhoneToProtocol(typedPhone(task, thiefs))).rejects.toThrow('Confirme antes que é você');
  await expect(authorizeDevice(task, '112233')).rejects.toThrow('Este código não vale mais');
  await expect(OnboardingJobManager.markJobAsDone({ jobCode })).rejects.toThrow('Ainda faltam dados');
});

test('customers without a password prove their identity by SMS, even after the phone numbers failed to load', async () => {
  const { bank } = await at(TASKS.SECURITY_VERIFICATION, { cpf: ACCOUNT_HOLDER });
  // `misbehave` returns the function that ends the failure. It is called only after the retry
  // button has appeared, so the second attempt is the one that succeeds.
  const mend = bank.misbehave(listSecurityPhones, 'fail');
  await press('Continuar');
  await press('Receber código');
  await see('TENTAR NOVAMENTE');
  mend();
  await press('TENTAR NOVAMENTE');
  await see('(xx) xxxxx - 4567');
  await press('Continuar');
  // The applicant hasn't proved their identity yet, so the next screen discloses no more of the number.
  await see('Enviamos um SMS para (xx) xxxxx - 4567.');
  await typeCode();
  await press('AVANÇAR');
  await seeScreen('WhatsappOptInScreen');
});

// '7' and 7 match because both sides are converted to numbers. A missing number never matches, not
// even another missing one, so two unknown people don't pass as the same person.
test.each([
  [{ mci: '7' }, { mci: 7 }, true],
  [{ mci: '8' }, { mci: 7 }, false],
  [undefined, { mci: 7 }, false],
  [{}, {}, false],
])('%o is the same person as the applicant %o: %s', (one, other, expected) => expect(isSamePerson(one, other)).toBe(expected));
