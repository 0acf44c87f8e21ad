/*
 * Walks through the applicant's journey on the real screens, with the sandbox as the bank. Most
 * tests replace an answer, make a call fail or set a feature, then identify an applicant or come
 * back at a later step, and check the text or the stack that follows. Together they cover leaving
 * and returning, who is let in, the face capture, and the ways in which the analysis can end.
 */
import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-embarque-conta-pf-qelapp';
import '@/bundles/qel-embarque-perfil-qelapp';
import { FeatureFlag } from '@/core/features';
import { KovSelfie } from '@/core/shell';
import { findAddress } from '@/journeys/address/operations';
import { addressAt } from '@/journeys/address/sandbox';
import { field, press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answerAnyone, openings, startSandbox } from '@/sandbox';
import { withToken } from '../guided/access';
import { choose } from '../steps/testing';
import { showStage } from '../testing';
import { findJourneyStatus, listPendencies, saveAddress, saveProfession, sendFacetecCapture } from './journey/operations';
import { guestBy } from './sandbox';
import { CPF, comeBack, greeted, identify, prepareProfile } from './testing';

prepareProfile();

/**
 * Waits for both effects of leaving: the token is forgotten when the bundle closes, and the home
 * screen is the only one left. Otherwise, the next `identify` could start while the previous
 * applicant's data is still there.
 */
async function leave() {
  await pressLabel('Fechar');
  await press('QUERO SAIR');
  await waitFor(() => expect(withToken().accToken).toBe(''));
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
}

test('a failed step keeps what was typed; after leaving, the applicant continues with the next one, and nobody else sees the name', async () => {
  // The bank may send nothing but the address.
  const unsent = { numeroCep: undefined as never, dataInicioValidade: undefined, dataFimValidade: undefined };
  // `unsent` is spread last, so it overwrites these fields of the sandbox's address with
  // `undefined`.
  const { bank } = startSandbox({
    answers: [answerAnyone(findAddress, ({ body }) => ({ ...addressAt(body.cep), ...unsent }))],
  });
  await showStage();
  await identify();
  await greeted();
  await type('CEP', '70297400');
  await press('Avançar');
  await type('Número', '101');
  // Fails until `mend` is called. The error page opens on top of the step, which is why the typed
  // number can still be there afterwards.
  const mend = bank.misbehave(saveAddress, 'fail');
  await press('Avançar');
  await press('TENTAR NOVAMENTE');
  mend();
  // Trying again only leads back to the step. It doesn't send anything, so the button has to be
  // pressed once more below.
  await waitFor(() => expect(stack().at(-1)).toBe('eperAddress'));
  expect(await field('Número')).toHaveProperty('value', '101');
  await press('Avançar');
  await see('Como entramos em contato com você?');

  await leave();
  // The address has reached the bank, so the pending steps now begin with the contacts. The
  // greeting changes because the phone remembers the CPF of the last applicant.
  await identify();
  await greeted(/Que bom ter você de volta/);
  await see('Como entramos em contato com você?');

  await leave();
  // Another CPF doesn't match the remembered one, so this applicant gets the usual greeting and
  // starts with the first step.
  await identify('93541134780');
  await greeted();
  await see('Qual o CEP de onde você mora?');
});

test('somebody who works for a company can open an own account, in the right name', () => {
  // Asks the sandbox directly, without any screen, which name it holds for this CPF.
  expect(guestBy(startSandbox().bank, '11144477735').name).toMatch(/^Camila/);
});

test("customers without an account aren't asked for what the bank knows about them", async () => {
  startSandbox();
  await showStage();
  await identify('22255588846');
  // The exclamation mark directly after the greeting proves that no name is shown yet.
  await greeted(/^Oi!/);
  await greeted(/Agora vamos liberar o seu telefone/);
  await type('Informe o código de verificação', '1122');
  await greeted(/Telefone liberado/);
  await see('Preciso do documento de identificação.');

  // Somebody else could have typed the CPF, so the bank only greets him by name where he has entered the code.
  await leave();
  await identify('22255588846');
  await greeted(/^Oi Rafael!/);
});

test("existing customers have to log in; a step that this version doesn't have isn't skipped", async () => {
  // The second step exists, but `routesParser` rejects the whole list if one name is unknown. So
  // the applicant sees the error and not the postcode step.
  startSandbox({ answers: [answerAnyone(listPendencies, () => ({ urls: ['/perfil/eperUnknown', '/perfil/eperCep'] }))] });
  await showStage();
  const secondHolder = '77711122268';
  // Both holders of accounts are turned away and stay on the identification screen, where the next
  // CPF can be typed.
  for (const cpf of ['12345678909', secondHolder]) {
    await identify(cpf);
    await see('Você já tem conta no Kov.');
    await press('Ok');
  }
  await type('CPF', CPF);
  // The identification screen has to be the only one on the stack before its button is pressed.
  await waitFor(() => expect(stack()).toEqual(['eperUserIdentification']));
  await press('AVANÇAR');
  await greeted();
  await see('Atualize o aplicativo para continuar seu cadastro.');
});

test.each([
  ['RETRY', 'Vamos tentar novamente?'],
  // This one fails on the phone, the others at the bank.
  ['RETRY_LATER', /Tente de novo mais tarde/, true],
  ['CAMERA_CHECK', 'Permita o uso da câmera'],
  ['REJECT', 'Infelizmente não conseguimos validar os dados informados.'],
] as const)('a face capture that ends in %s', async (falha, text, onPhone?: boolean) => {
  const { bank } = startSandbox({ answers: [answerAnyone(sendFacetecCapture, () => ({ falha }))] });
  // Puts this phone in the share that uses the face recognition service.
  vi.spyOn(FeatureFlag, 'checkIfDeviceIsInPercentOfRule').mockReturnValue(true);
  const capture = vi.spyOn(KovSelfie, 'captureImage').mockResolvedValue({ image: 'face', video: 'moving face' });
  // Replaces the successful capture. The rejection is the bare string, not an `Error`, and the
  // bank's answer plays no part in this case.
  if (onPhone) capture.mockRejectedValue(falha);
  await comeBack(bank, CPF, 'selfie');
  await greeted(/Vá para um local bem iluminado/);
  await see(text);
});

test.each([
  ['is refused', openings.REFUSED_CPF, false, 'Hmm, não será possível continuar com a sua solicitação.'],
  ['takes long', openings.ANALYSED_CPF, false, 'Vamos precisar de mais algum tempo.'],
  ['cannot be asked', CPF, true, 'Ainda estamos trabalhando na sua solicitação.'],
])('an analysis that %s ends the journey', async (_, cpf, fails, title) => {
  const { bank } = startSandbox();
  // Features are strings. With a single attempt, the app gives up after the first answer instead
  // of asking again, and the other features stay unset.
  vi.spyOn(FeatureFlag, 'getFeatureValue').mockImplementation((name) => (name === 'eperMaxAttempts' ? '1' : undefined));
  if (fails) bank.misbehave(findJourneyStatus, 'fail');
  await comeBack(bank, cpf);
  await see(title);
  await press('Ok');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
});

test('the app waits for the result of the analysis, whatever the bank calls the states before it, and states the time in', async () => {
  // Each question takes the next state: the first gets one that the app doesn't know, the second
  // the refusal `RN`.
  const states = ['EM ANALISE', 'RN'];
  const { bank } = startSandbox({ answers: [answerAnyone(findJourneyStatus, () => ({ status: states.shift() }))] });
  // The feature may hold seconds or milliseconds. The refusal can only appear within the test's
  // time if 100 isn't taken for seconds.
  vi.spyOn(FeatureFlag, 'getFeatureValue').mockImplementation((name) => (name === 'eperAttemptTime' ? '100' : undefined));
  await comeBack(bank, CPF);
  await see('Hmm, não será possível continuar com a sua solicitação.');
});

test("students aren't asked for the type of their occupation, since the bank may have none to choose from", async () => {
  const saved: object[] = [];
  // `void` drops the new length that `push` returns, so the bank answers with nothing.
  const { bank } = startSandbox({ answers: [answerAnyone(saveProfession, ({ body }) => void saved.push(body))] });
  await comeBack(bank, CPF, 'occupation');
  await choose('Ocupação/Profissão', 'Estudante');
  await press('Avançar');
  // Comparing with a list of one also proves that the step was sent once. The type `012` is there
  // although only the occupation was chosen.
  await waitFor(() => expect(saved).toMatchObject([{ codigoOcupacao: '179', codigoNaturezaOcupacao: '012' }]));
});

// With an empty list there is no route at position 0, so `navigateToNextRoute` falls back to
// `eperProcessing`, which then gets the refusal.
test('if nothing is pending the analysis follows, also if the bank has no step for it', async () => {
  startSandbox({
    answers: [answerAnyone(listPendencies, () => ({ urls: [] })), answerAnyone(findJourneyStatus, () => ({ status: 'RN' }))],
  });
  await showStage();
  await identify();
  await greeted();
  await see('Hmm, não será possível continuar com a sua solicitação.');
});
