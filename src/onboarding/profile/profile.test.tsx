import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-embarque-conta-pf-qelapp';
import '@/bundles/qel-embarque-perfil-qelapp';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import { KovSelfie } from '@/core/shell';
import { field, press, see, stack, type } from '@/journeys/flow/testing';
import { answerAnyone, type Bank, openings, startSandbox } from '@/sandbox';
import { withToken } from '../guided/access';
import { createPassword, prepareOpening, showStage } from '../testing';
import { journeyInfo } from './journey/journeyInfo';
import { findJourneyStatus, listPendencies, saveAddress, sendFacetecCapture } from './journey/operations';
import { guestBy, STEPS } from './sandbox';

prepareOpening();
beforeEach(() => journeyInfo.remove());

const CPF = '52998224725';

async function identify(cpf = CPF) {
  KovBundleNavigation.openBundle(BUNDLES.PERFIL_PF, 'eperUserIdentification');
  await type('CPF', cpf);
  await press('AVANÇAR');
}

async function greeted(greeting = /Que bom você por aqui/) {
  await see(greeting);
  await press('AVANÇAR');
}

async function leave() {
  (await screen.findAllByLabelText('Fechar')).at(-1)?.click();
  await press('QUERO SAIR');
  await waitFor(() => expect(withToken().accToken).toBe(''));
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
}

/** Opens the journey for an applicant who has sent everything but these steps from another phone. Then confirms this phone. */
async function comeBack(bank: Bank, cpf: string, ...missing: string[]) {
  guestBy(bank, cpf).phone = '61988887777';
  for (const step of Object.keys(STEPS)) if (!missing.includes(step)) guestBy(bank, cpf).done.add(step);
  await showStage();
  await identify(cpf);
  await greeted();
  await greeted(/Agora vamos liberar o seu telefone/);
  await type('Informe o código de verificação', '1122');
  await greeted(/Telefone liberado/);
}

test('a failed step keeps what was typed; who left goes on at the next one, and nobody else is greeted as them', async () => {
  const { bank } = startSandbox();
  await showStage();
  await identify();
  await greeted();
  await type('CEP', '70297400');
  await press('Avançar');
  await type('Número', '101');
  const mend = bank.misbehave(saveAddress, 'fail');
  await press('Avançar');
  await press('TENTAR NOVAMENTE');
  mend();
  await waitFor(() => expect(stack().at(-1)).toBe('eperAddress'));
  expect(await field('Número')).toHaveProperty('value', '101');
  await press('Avançar');
  await see('Como entramos em contato com você?');

  await leave();
  await identify();
  await greeted(/Que bom ter você de volta/);
  await see('Como entramos em contato com você?');

  await leave();
  await identify('93541134780');
  await greeted();
  await see('Qual o CEP de onde você mora?');
});

test('a holder is sent to the login; a step that this version lacks is not passed over', async () => {
  startSandbox({ answers: [answerAnyone(listPendencies, () => ({ urls: ['/perfil/eperUnknown', '/perfil/eperCep'] }))] });
  await showStage();
  await identify('12345678909');
  await see('Você já tem conta no Kov.');
  await press('Ok');
  await type('CPF', CPF);
  await waitFor(() => expect(stack()).toEqual(['eperUserIdentification']));
  await press('AVANÇAR');
  await greeted();
  await see('Atualize o aplicativo para continuar seu cadastro.');
});

test.each([
  ['RETRY', 'Vamos tentar novamente?'],
  ['RETRY_LATER', /Tente de novo mais tarde/],
  ['CAMERA_CHECK', 'Permita o uso da câmera'],
  ['REJECT', 'Infelizmente não conseguimos validar os dados informados.'],
] as const)('a face capture that ends in %s', async (falha, text) => {
  const { bank } = startSandbox({ answers: [answerAnyone(sendFacetecCapture, () => ({ falha }))] });
  vi.spyOn(FeatureFlag, 'checkIfDeviceIsInPercentOfRule').mockReturnValue(true);
  vi.spyOn(KovSelfie, 'captureImage').mockResolvedValue({ image: 'face', video: 'moving face' });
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
  vi.spyOn(FeatureFlag, 'getFeatureValue').mockImplementation((name) => (name === 'eperMaxAttempts' ? '1' : undefined));
  if (fails) bank.misbehave(findJourneyStatus, 'fail');
  await comeBack(bank, cpf);
  await see(title);
  await press('Ok');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
});

test('who is approved makes the passwords; the bank has nothing of them until the terms are signed', async () => {
  const { bank } = startSandbox();
  await comeBack(bank, CPF);
  await greeted(/Vamos cadastrar suas senhas/);
  await see('Confirmar senha');
  await press('AVANÇAR');
  await see('Senha não Informada.');
  await createPassword('998224');
  await see('NÃO USE PARTES DO SEU CPF.');
  await press('Ok');
  await createPassword('739104');
  await createPassword('58203917');
  await greeted(/Termos e condições/);
  await see('VOLTAR');
  await type('Senha de 6 números', '739105');
  await press('AVANÇAR');
  await see(/Senha incorreta/);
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
])('who has a card keeps its password, unless pending passwords are switched off (%s)', async (isOff, title) => {
  const { bank } = startSandbox();
  vi.spyOn(FeatureFlag, 'isFeatureEnabled').mockImplementation((name) => isOff && name === 'multPOEKovDisable');
  await comeBack(bank, bank.customers.rafael.document);
  await greeted(/Não use partes do seu CPF/);
  await see(title);
});
