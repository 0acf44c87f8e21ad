/*
 * Runs the password and signature steps through the real screens against the sandbox bank. Most
 * tests start one task before the contract, create the password there and sign with it. They then
 * check what the customer sees, how often each operation was sent and what the bank has stored.
 * Faults are injected in the middle of a flow to show that it continues where it stopped. The last
 * tests check PDFs and links without going through the screens.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { openings, type Product, readPdf, requestAt } from '@/sandbox';
import { loadDocument } from '@/ui-kit/document/load-document';
import type { VariantName } from '../../core/client';
import { TASK_STATE } from '../../core/codes';
import { finishTask, listRequestAccounts } from '../../core/operations';
import { TASKS, type Task } from '../../core/tasks';
import { openingScreens } from '../../screens';
import { closeAlert, openRequest, prepareOpening, show } from '../../testing';
import { includePassword } from '../passwords/operations';
import { sendDocument } from '../photos/operations';
import { getErrorMessage } from './openAgreement';
import { fetchDocumentPdf, listTermLinks, sendImage } from './operations';
import { getDocumentPdf } from './pdf';

prepareOpening(openingScreens);

/**
 * The label contains the length, so "135790" is typed into the field for 6 digits. The second
 * value differs only where a mismatch is tested.
 */
async function create(password: string, repeated = password) {
  await type(`Nova senha de ${password.length} dígitos`, password);
  await type('Repita a nova senha', repeated);
  await press('Criar senha');
}

async function signWith(password: string) {
  await type('Senha de 6 dígitos', password);
  await pressEnter();
}

/**
 * Starts at the card password, so the password created here is the one that signs later. isDone
 * waits, because the task's state changes only after the requests sent by the screen.
 */
async function atContract(product: Product = openings.PRODUCTS.digital, variant: VariantName = 'individual') {
  const stage = await show(requestAt(TASKS.CARD_PASSWORD, { product }), { variant });
  await create('135790');
  await see('Proposta e contrato');
  const isDone = ({ code }: Task) => waitFor(() => expect(stage.request.states.get(code)).toBe(TASK_STATE.DONE));
  return { ...stage, isDone };
}

test('a password is sent once, only if both fields are complete, and refused if it is easy to guess', async () => {
  const { bank, request, gateway } = await show(requestAt(TASKS.LOGIN_PASSWORD, { product: openings.PRODUCTS.creditCard }));
  await press('ENTENDI');
  await see(/^Já tem uma senha de 8 dígitos no Kov\?/);
  // With empty fields the press must only bring up the hint.
  await press('Criar senha');
  await see('Digite os 8 dígitos');
  // The passwords differ in the last digit, which has to be noticed before anything is sent.
  await create('24681357', '24681358');
  await see('Senha não confere.');
  expect(gateway.sent(includePassword)).toBe(0);

  // Both fields match this time, so the password does reach the bank, which refuses it.
  await create('12345678');
  await see(/fácil de adivinhar/);
  await closeAlert();

  // Lets the password through but not the end of the task. After the repair, "Continuar" has to
  // finish the task without sending the password again.
  const mend = bank.misbehave(finishTask, 'fail');
  await create('24681357');
  await closeAlert();
  mend();
  await press('Continuar');
  await see('Crie sua senha de 6 dígitos');
  // Two were sent: the one that is easy to guess and the accepted one. A third would mean that the
  // retry had repeated the password.
  expect([gateway.sent(includePassword), request.passwords[8]]).toEqual([2, '24681357']);
  expect(AccountManagerPersistenceAS.getAccountByCpf('52998224725')).toBeTruthy();
});

test('who only wants a card creates a password, even if the bank refuses to look for an account', async () => {
  const { bank, answer, request } = requestAt(TASKS.LOGIN_PASSWORD, { product: openings.PRODUCTS.creditCard });
  // Here the search for accounts fails with an error instead of giving an empty list, and the
  // refusal is in place before the flow opens.
  standBefore(bank).at(listRequestAccounts, answering(422, { error: 'Nenhuma conta encontrada' }));
  await openRequest(answer);
  await press('ENTENDI');
  await create('24681357');
  await waitFor(() => expect(request.passwords[8]).toBe('24681357'));
});

test('a wrong password sends no documents; a failed upload continues without signing again', async () => {
  const { gateway, isDone } = await atContract();
  await press('Confirmar');
  await signWith('000001');
  await see(/Senha incorreta/);
  expect(gateway.sent(sendDocument)).toBe(0);

  // Only the second upload fails, so one document has already arrived when the flow stops.
  let uploads = 0;
  gateway.at(sendDocument, (pass) => (++uploads === 2 ? answering(422, { error: 'Dossiê fora do ar' })(pass) : pass()));
  await signWith('135790');
  await see(/Dossiê fora do ar/);
  // The one finished task is the card password; the agreements must stay open until all documents
  // have arrived.
  expect(gateway.sent(finishTask)).toBe(1);
  await closeAlert();
  await press('Confirmar');
  await isDone(TASKS.AGREEMENTS);
  // Three uploads are the first document, the failed second one and its repetition; starting over
  // would make four. Each of the two PDFs was fetched once. The three passwords are the creation,
  // the wrong signature and the right one, so the last "Confirmar" didn't sign again.
  expect([sendDocument, fetchDocumentPdf, includePassword].map(gateway.sent)).toEqual([3, 2, 3]);
});

test('an existing customer signs with the usual password, and can use passwords and phone as before', async () => {
  // The CPF belongs to a customer the bank already knows, so no password is created on the way.
  const { bank, request } = await show(requestAt(TASKS.AGREEMENTS, { cpf: '12345678909' }));
  await press('Confirmar');
  await signWith('112233');
  await waitFor(() => expect(request.customer).toBeTruthy());
  const { marina } = bank.customers;
  // The new account is added to the existing customer, whose passwords and authorised phone must
  // remain as they were.
  expect(marina.accounts).toContainEqual(expect.objectContaining({ number: request.account.number }));
  expect(marina.users[0].passwords).toMatchObject({ 8: { text: '11223344' }, 6: { text: '112233' } });
  expect(marina.device).toBe('AUTORIZADO');
});

test.each([
  ['other accounts', openings.PRODUCTS.simplara],
  ['a card without an account', openings.PRODUCTS.creditCard],
])('%s: the signature has its own screen, and a newly created password is accepted', async (_, product) => {
  const { isDone } = await atContract(product);
  await press('Confirmar');
  // The detour to a new password has to return to the signature, where the new password counts and
  // not the one created before.
  await press('Esqueci minha senha de 6 dígitos');
  await create('975310');
  // Waits until the creation screen has gone, so that the next password is typed into the
  // signature's field.
  await waitFor(() => expect(screen.queryByText('Crie uma nova senha de 6 dígitos')).toBeNull());
  await signWith('975310');
  await isDone(TASKS.AGREEMENTS);
});

// The base bundle also lists the young customer's request, so it can be continued there.
test.each<VariantName>(['youth', 'individual'])(
  "a young customer's terms are sent one by one, and stop after a failure (%s)",
  async (variant) => {
    const { bank, gateway, isDone } = await atContract(openings.PRODUCTS.youth, variant);
    const mend = bank.misbehave(sendImage, 'fail');
    await press('Confirmar');
    await signWith('135790');
    await closeAlert();
    // Two terms are due, so a count of one proves that the second wasn't tried after the first had
    // failed.
    expect(gateway.sent(sendImage)).toBe(1);
    mend();
    await press('Confirmar');
    await isDone(TASKS.YOUTH_AGREEMENTS);
    // The agreements come with their PDFs.
    expect(gateway.sent(fetchDocumentPdf)).toBe(0);
  },
);

test('without an account nothing can be signed', async () => {
  const { gateway } = await show(requestAt(TASKS.CARD_PASSWORD));
  await see('Criar senha');
  // The answer is replaced only after the first screen has appeared, so the opening itself starts
  // normally and the list of accounts is empty afterwards.
  gateway.at(listRequestAccounts, answering(200, { listaConta: [] }));
  await create('135790');
  await see(/Estamos com problemas técnicos/);
  // Without an account the query fails, and the button that would start the signature must not
  // appear.
  expect(screen.queryByText('Confirmar')).toBeNull();
});

test('two documents with the same name keep their own PDFs', async () => {
  await show(requestAt(TASKS.AGREEMENTS));
  // The same name on two separate objects: PDFs kept by name would give the second document the
  // first one's content.
  const [one, other] = [61, 62].map((codigoTipoDocumento) => ({ nomeTipoDocumento: 'Contrato', codigoTipoDocumento }));
  expect(await getDocumentPdf(one)).not.toBe(await getDocumentPdf(other));
});

test("the sandbox's links are valid and open a PDF", async () => {
  const { request } = requestAt(TASKS.TERM_LINKS, { product: openings.PRODUCTS.simplara });
  // Takes the second term, whose link has the number 1, so the title in the PDF also proves that
  // the number is read from the link.
  const [, term] = await listTermLinks({ numeroProtocoloSolicitacao: request.protocol, codigoTarefa: TASKS.TERM_LINKS.code });
  expect(getErrorMessage(term)).toBeUndefined();
  expect(String(await readPdf(await loadDocument(term.textoLinkContrato ?? '')))).toContain('Política de privacidade');
});

/**
 * Counts in days from now, so day(-1) is yesterday, in the format that the bank uses for validity.
 */
const day = (fromToday: number) => DateUtil.format(new Date(Date.now() + fromToday * 86_400_000), 'DD.MM.YYYY');

// The second row shows that the last day still counts. A link that isn't valid yet gives the same
// message as an expired one, while a missing end date or plain http makes it invalid whatever the
// other values are.
test.each([
  ['https', -1, 1, undefined],
  ['https', -1, 0, undefined],
  ['https', 1, 2, 'URL expirado'],
  ['https', -2, -1, 'URL expirado'],
  ['https', -1, undefined, 'URL inválido'],
  ['http', -1, 1, 'URL inválido'],
])('a link with %s, valid from day %s to day %s: %s', (scheme, first, last, problem) => {
  // A missing end date has to stay undefined and not be turned into a date by day().
  const dataFimValidade = last === undefined ? undefined : day(last);
  expect(
    getErrorMessage({ textoLinkContrato: `${scheme}://kovara.test/a`, dataInicioValidade: day(first), dataFimValidade }),
  ).toBe(problem);
});
