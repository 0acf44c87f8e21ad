/*
 * Drives the photo, selfie and proof steps through their real screens against the sandbox bank,
 * then checks what the bank holds or how often it was called. Most tests open a request at a given
 * task with `requestAt`, and some make one operation fail to see how the app recovers. `misbehave`
 * returns a function that ends the failure, so the order matters: break, act, close the alert,
 * mend, try again.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovSelfie } from '@/core/shell';
import { press, see, stack } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { openings, requestAt } from '@/sandbox';
import { ParameterConstants as CODES, TASK_STATE } from '../../core/codes';
import { finishTask, listTasks } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { openingScreens } from '../../screens';
import { closeAlert, openRequest, prepareOpening, show } from '../../testing';
import { listIncomeProofs } from '../occupation/operations';
import { returnedDocuments } from '../required-documents/returned';
import { checkDataPrev } from '../selfie/operations';
import { geTypesOfAddressProof, sendDocument } from './operations';

// Hands the picture back unchanged, so the tests don't depend on real image processing.
vi.mock('@/ui-kit/document/shrink-picture', () => ({ shrinkPicture: async (base64: string) => base64 }));
prepareOpening(openingScreens, journeyScreens);

/**
 * Takes one picture as a user would. It waits for the preview to leave the stack, because the next
 * press needs the photo screen in front again.
 */
async function photograph(slot: string) {
  await press(slot);
  await press('Tirar uma foto');
  await press(/^Usar essa$/i);
  await waitFor(() => expect(stack()).not.toContain('DocumentPreviewScreen'));
}

async function photographBothSides() {
  await photograph('Frente do documento');
  await photograph('Verso do documento');
}

test("the type comes before the pictures; pictures that arrived aren't sent again", async () => {
  const { bank, request, gateway } = await show(requestAt(TASKS.DOCUMENT_PHOTOS));
  await press('Frente do documento');
  await see('É necessário escolher o tipo do documento.');
  expect(screen.queryByText('Tirar uma foto')).toBeNull();
  await closeAlert();
  await press('Selecione o tipo de documento');
  await press('Passaporte');

  // Only finishing the task fails, after the pictures have arrived. That is what separates a
  // repeated completion from a repeated upload.
  const mend = bank.misbehave(finishTask, 'fail');
  await photographBothSides();
  await closeAlert();
  mend();
  await press('Enviar');
  await see('Agora, uma selfie');
  // Still one upload after pressing the button again: the second attempt only had to finish the
  // task.
  expect(gateway.sent(sendDocument)).toBe(1);
  expect([...openings.filesOf(request, TASKS.DOCUMENT_PHOTOS.code).keys()]).toEqual([16]);
});

test('a returned document is explained and requested again', async () => {
  const { gateway } = await show(
    requestAt(TASKS.DOCUMENT_PHOTOS, {
      cpf: openings.RETURNED_DOCUMENT_CPF,
      // The document type is already on file, so this test can take the pictures without choosing
      // one first.
      prepare: (request) => Object.assign(openings.fileOf(request).basic, { codigoTipoDocumentoIdentificacao: 12 }),
    }),
  );
  await see(/Dobre a carteira/);
  await photographBothSides();
  await see('Joana, precisamos de uma nova foto');
  await see(/A foto ficou desfocada/);
  await press('Enviar de novo');
  await photographBothSides();
  await see('Agora, uma selfie');
  // One upload for the first attempt and one for the new photo after the return.
  expect(gateway.sent(sendDocument)).toBe(2);
});

test('the reason is the first one with exactly the same code', () => {
  // Uses one number as both task code and document type, so a row can be traced back to its job.
  const job = (code: number, state = TASK_STATE.RETURNED) => ({
    codigoTarefa: code,
    codigoEstadoTarefa: state,
    codigoTipoDocumento: code,
  });
  const listaOcorrencia = [
    { codigoDocumento: 1, motivoRecusa: 'Cortado' },
    { codigoDocumento: 1, motivoRecusa: 'Vencido' },
    { codigoDocumento: 4, motivoRecusa: 'Rasurado' },
  ];
  // Of these, only job 4 gives a row. Job 3 is done, and job 5 is pending without a reason, so
  // both are left out.
  const others = [job(3, TASK_STATE.DONE), job(4, TASK_STATE.PENDING), job(5, TASK_STATE.PENDING)];
  const rows = returnedDocuments([job(1), job(2), ...others], { listaOcorrencia });
  // Job 1 has two reasons and takes the first, job 2 is returned without one and gets the general
  // text, and job 4 is listed for its reason although it is pending.
  const reasons = ['Cortado', 'Não foi encontrado o motivo da devolução.', 'Rasurado'];
  expect(rows.map(({ description }) => description)).toEqual(reasons);
});

test.each([false, true])(
  "the selfie confirms the identity of existing customers, and a failed check (%s) doesn't stop them",
  async (fails) => {
    const { bank, phone, request } = await show(requestAt(TASKS.SELFIE));
    // Makes the applicant an existing customer, as the identity check in this test is about them.
    request.known = Object.values(bank.customers)[0];
    if (fails) bank.misbehave(checkDataPrev, 'fail');
    // Three attempts follow, and their order matters: the first yields no picture, the second
    // finds the camera blocked, and the third succeeds once the original permission check is back.
    vi.spyOn(phone.holder, 'chooseFile').mockResolvedValueOnce(undefined);
    const { checkIsCameraAllowed } = phone.KovRNLocationManagerWithResult;
    phone.KovRNLocationManagerWithResult.checkIsCameraAllowed = (callback) => callback(false);
    await press('Tirar selfie');
    await see('Não foi possível obter a selfie');
    await closeAlert();
    await see('Permita o uso da câmera');
    await press('AGORA NÃO');
    phone.KovRNLocationManagerWithResult.checkIsCameraAllowed = checkIsCameraAllowed;
    await press('Tirar selfie');
    await waitFor(() => expect(request.states.get(TASKS.SELFIE.code)).toBe(TASK_STATE.DONE));
    // The task is done in both runs, but the feature is present only when the check succeeded.
    expect(request.features.has(CODES.FEATURE_CODE_TO_CONFIRM_DATA)).toBe(!fails);
  },
);

test('a selfie that was taken again after a failure replaces the first one, even if the task is already completed', async () => {
  const { bank, request } = await show(requestAt(TASKS.SELFIE));
  const capture = vi.spyOn(KovSelfie, 'captureImage');
  // Different contents for the two captures, so the last line can tell which one was kept.
  for (const image of ['first', 'second']) capture.mockResolvedValueOnce({ image, video: '' });
  // The selfie is taken while the list of tasks can't be read, so the app shows an error although
  // the bank may already count the task as completed.
  const mend = bank.misbehave(listTasks, 'fail');
  await press('Tirar selfie');
  await closeAlert();
  mend();
  await press('Tirar outra selfie');
  await waitFor(() => expect(stack()).not.toContain('SelfieGuidanceScreen'));
  expect([...openings.filesOf(request, TASKS.SELFIE.code).values()]).toEqual(['second']);
});

test.each([
  ['address', TASKS.ADDRESS_PROOF, geTypesOfAddressProof],
  ['income', TASKS.INCOME_PROOF, listIncomeProofs],
])('without a list of proofs of %s the bank gets the picture all the same', async (_, task, types) => {
  const { bank, answer, request } = requestAt(task, { product: openings.PRODUCTS.creditCard });
  // The bank refuses the list of types, so the screen has to manage with no options from it.
  standBefore(bank).at(types, answering(422, { error: 'Nenhum tipo cadastrado' }));
  await openRequest(answer);
  await see('Nenhum tipo cadastrado');
  await closeAlert();
  await photograph('Foto do comprovante');
  // One picture is enough here: the proof has a single slot, so it is sent without pressing a
  // button.
  await waitFor(() => expect(request.states.get(task.code)).toBe(TASK_STATE.DONE));
});

test("documents that are skipped aren't requested again, even if the customer only notices later that they don't have them", async () => {
  await show(requestAt(TASKS.SKIP_DOCUMENT, { product: openings.PRODUCTS.simplara }));
  await see('Comprovante de endereço');
  expect(screen.queryByText('Comprovante de renda')).toBeNull();
  await press('Enviar agora');
  // The applicant first agrees to send the proof and changes their mind on the photo screen, which
  // brings back the question about skipping.
  await press('Não tenho o comprovante agora');
  await press('Pular esta etapa');
  await press('Continuar sem enviar');
  // The next step being on top shows that neither proof was asked for again.
  await waitFor(() => expect(stack().at(-1)).toBe('OpenFinanceStep'));
});
