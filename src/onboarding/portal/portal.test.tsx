/*
 * Completes a request made at a branch on the real screens, with the sandbox as the bank. The
 * tests begin with `identify`, which puts the request at the wanted stage, logs in and returns the
 * bank, the request and a gateway. They then let one call fail or answer differently, and check
 * both what the customer sees and how many calls were sent.
 */
import { expect, test } from 'vitest';
import '@/bundles/qel-onboarding-pj-portal-qelapp';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { type OpeningRequest, openings, startSandbox } from '@/sandbox';
import { TASKS } from '../core/tasks';
import { openingScreens } from '../screens';
import { downloadDocument } from '../steps/agreements/operations';
import { sendDocument } from '../steps/photos/operations';
import { closeAlert, prepareOpening, showStage } from '../testing';
import { excludeDeviceAuth, finishSolicitation, includeDeviceAuth, listDevices, validatePassword } from './operations';

prepareOpening(openingScreens);

async function identify(atConclusion: boolean) {
  const { bank } = startSandbox();
  const { cnpj, cpf } = openings.BRANCH_REQUEST;
  const request = openings.findCompanyRequest(bank, cnpj) as OpeningRequest;
  // Skipping the tasks doesn't confirm the phone, so the mark that the SMS check would set is set
  // by hand.
  if (atConclusion) {
    openings.skipTo(request, TASKS.PORTAL_CONCLUSION);
    openings.fileOf(request).isPhoneReleased = true;
  }
  await showStage();
  KovBundleNavigation.openBundle(BUNDLES.PORTAL_PJ, 'PortalIdentificationScreen');
  await type('CNPJ da empresa', cnpj);
  await type('CPF de quem representa', cpf);
  await press('Continuar');
  await see('O que falta no pedido');
  return { bank, request, gateway: standBefore(bank) };
}

async function sign() {
  await type('Senha de 6 dígitos', '112233');
  await press('Assinar e concluir');
}

test('the list shows what was returned; the phone has to be confirmed first', async () => {
  await identify(false);
  await see('Precisa de correção');
  await press('Continuar');
  await press('Reenviar código');
  // The countdown may already have started when the text is read, so 01:00 and 00:50 to 00:59 are
  // all accepted.
  await see(/Reenviar código em (01:00|00:5\d)/);
  await type('Código recebido', '112233');
  await press('AVANÇAR');
  await see('Onde a empresa foi registrada?');
});

// The numbers count removals, registrations and signatures. Without a list there is nothing to
// move, but signing goes on: 0, 0, 1. A failed removal stops everything after it: 1, 0, 0. A
// failed registration is only reported: 1, 1, 1.
test.each([
  ['list', listDevices, [0, 0, 1]],
  ['removal', excludeDeviceAuth, [1, 0, 0]],
  ['registration', includeDeviceAuth, [1, 1, 1]],
])('if the %s of devices fails', async (_, failing, sent) => {
  const { bank, gateway } = await identify(true);
  bank.misbehave(failing, 'fail');
  await press('Continuar');
  await sign();
  await see(/Serviço indisponível/);
  await closeAlert();
  if (failing !== excludeDeviceAuth) await see('Pedido concluído');
  expect([excludeDeviceAuth, includeDeviceAuth, validatePassword].map(gateway.sent)).toEqual(sent);
});

test("the bank doesn't have to take copies of the signed documents", async () => {
  const { gateway } = await identify(true);
  // `finishRequest` passes each upload through `refusalOf`, so this refusal doesn't keep it from
  // reaching the last call.
  gateway.at(sendDocument, answering(422, { error: 'Documento não solicitado. Tente mais tarde.' }));
  await press('Continuar');
  await sign();
  await see('Pedido concluído');
});

test('a failed last step is repeated without signing or uploading again', async () => {
  const { bank, request, gateway } = await identify(true);
  const mend = bank.misbehave(finishSolicitation, 'fail');
  await press('Continuar');
  await sign();
  await closeAlert();
  mend();
  await press('Concluir o pedido');
  await see('Pedido concluído');
  // Two uploads for two documents, counted over both attempts: `task.once` doesn't repeat what has
  // succeeded.
  expect([validatePassword, sendDocument].map(gateway.sent)).toEqual([1, 2]);
  expect(request.customer?.mode).toBe('PJ');
});

test("what the bank says about a document that isn't ready is never sent as the signed document", async () => {
  const { gateway } = await identify(true);
  // The status is 200, so only the absence of `formBase64` shows that there is no document to
  // upload.
  gateway.at(downloadDocument, answering(200, { textoSituacao: 'Documento em preparação' }));
  await press('Continuar');
  await sign();
  await see('O documento ainda não está disponível.');
  expect([sendDocument, finishSolicitation].map(gateway.sent)).toEqual([0, 0]);
});
