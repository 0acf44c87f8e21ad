/*
 * Runs the screens for charging by Pix, and the calls behind them, against a sandbox bank instead
 * of a real one. A test logs Marina in through start, bends single answers of the bank with its
 * gateway, and then renders a screen with a fake navigation. What happened is read from three
 * places: the texts on the screen, the calls of the navigation mocks, and the bank's own records.
 * Steps in the middle of the wizard get a draft through chargeFlow.keep, because a route carries
 * only the key of its flow.
 */
import { cleanup, configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { pressLabel } from '@/journeys/flow/testing';
import { answering, type Gateway, hurry, layOutAtOnce, lostAfter, pretendKit, standBefore, without } from '@/journeys/testing';
import { openAccount, startSandbox } from '@/sandbox';
import { activeKeysOf } from '../keys/directory/sandbox';
import { DATES } from '../shared/tables';
import { beginIn } from '../shared/testing';
import type { PixChargeDetails } from './charge';
import { qrFileName, saveQrCode, shareQrCode } from './code/qr-actions';
import { codeOfCharge } from './codeOfCharge';
import { changeLabel, getRequestDetails } from './detail/details';
import { purposeOf, writeTotal } from './facts';
import PixArchivedTransactionsRequest from './list/PixArchivedTransactionsRequest';
import PixTransactionsRequest from './list/PixTransactionsRequest';
import {
  changeDynamicPixRequest,
  createPixPaymentRequest,
  getTransactionRequestDetailsV2,
  getTransactionRequestDetailsV3,
  getTransactionsRequests,
  getTransactionsRequestsByDate,
} from './operations';
import { chargesOf } from './record/sandbox';
import { aCharge, dueIn } from './testing';
import { newCharge } from './wizard/draft';
import { chargeFlow } from './wizard/flow';
import PixQRCodeGenerate from './wizard/PixQRCodeGenerate';
import PixRequestConfirmation from './wizard/PixRequestConfirmation';
import PixRequestDueDate from './wizard/PixRequestDueDate';
import PixRequestPayerInfo from './wizard/PixRequestPayerInfo';
import { newChargeIn, sendCharge } from './wizard/sendCharge';

beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });
layOutAtOnce();

/**
 * Gives a test a new sandbox with Marina logged in. The pilots are entered before the login, so
 * that the session starts with them. On the returned gateway, at(operation, how) changes how an
 * operation answers, at(operation) alone brings back the normal answer, and sent(operation) counts
 * the requests.
 */
async function start(pilots: string[] = []) {
  KovUser.clear(); // closes what the last test left open
  const customer = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  bank.customers.marina.pilots.push(...pilots);
  const marina = await logIn('marina');
  KovUser.serverDate = new Date().toISOString();
  const [navigate, push, dispatch] = [vi.fn(), vi.fn(), vi.fn()];
  const navigation = {
    navigate,
    push,
    dispatch,
    // Subscribing has to return a function, since a screen may call it to unsubscribe when it
    // unmounts.
    addListener: () => () => {},
    getState: () => ({ routes: [] }),
  } as unknown as Navigation;
  // Searches the bank's records anew at each call, so it can be used after an action to see what
  // the bank really kept, whatever the screen shows. It gives undefined if no charge has that
  // name.
  const stored = (wanted: string) => chargesOf(bank, marina).find(({ name }) => name === wanted);
  return { customer, phone, navigation, navigate, push, dispatch, stored, marina, bank, gateway: standBefore(bank) };
}

/**
 * Waits for the button, since screens load their data first. A string must match the whole name of
 * the button, a pattern only a part of it.
 */
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }));
const type = async (name: string | RegExp, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name }), { target: { value } });
/**
 * The route's parameters hold just the key of the flow. The answers themselves are in the store of
 * chargeFlow, so this is how a test sees what a step handed on.
 */
const draftIn = (route: any) => chargeFlow.drafts.getState()[route.params.flow];

it("requires the amount while its switch is on, and clears amount and single payment when it's off", async () => {
  const { navigation, navigate } = await start();
  render(<PixQRCodeGenerate navigation={navigation} route={{ name: 'PixQRCodeGenerate', params: {} }} />);
  await press('AVANÇAR');
  await screen.findByText('Preencha o valor');

  // The amount is typed first and its switch turned off afterwards. The form still holds the typed
  // amount then, so the 0 expected below must come from submitting and not from an empty field.
  await type('Valor', '5000');
  fireEvent.click(screen.getByRole('switch', { name: /pagamento único/ }));
  fireEvent.click(screen.getByRole('switch', { name: /Definir valor/ }));
  // The callback is repeated until it stops throwing, so the button is pressed again if the form
  // hasn't gone on yet. For that reason only the first call of navigate is read below.
  await vi.waitFor(() => {
    fireEvent.click(screen.getByRole('button', { name: 'AVANÇAR' }));
    expect(navigate).toHaveBeenCalled();
  });
  const [[route]] = navigate.mock.calls;
  expect([route.name, draftIn(route)]).toMatchObject(['PixRequestDueDate', { value: 0, isSinglePayment: false }]);
});

it('says in which account the money arrives if the key belongs to another one than the one in use', async () => {
  const { navigation, marina, bank } = await start();
  // Needs two active keys: the first is moved to a newly opened account, while the other stays as
  // it is for the comparison.
  const [key, other] = activeKeysOf(bank, marina);
  key.account = openAccount({ owner: marina, branch: '1234-5', number: '70001-0' });
  // Passing the key within an original transaction makes the form start with exactly this key,
  // without choosing it in the picker.
  const routeFor = ({ text }: typeof key) => {
    const params = { originalTransaction: aCharge({ key: text }) } as object;
    return { name: 'PixQRCodeGenerate', params };
  };
  const { unmount } = render(<PixQRCodeGenerate navigation={navigation} route={routeFor(key)} />);
  await screen.findByText('O dinheiro entra na conta 70001');
  // Without this, the sentence about the other account would still be in the document and the last
  // check would fail.
  unmount();
  render(<PixQRCodeGenerate navigation={navigation} route={routeFor(other)} />);
  // Waiting for the picker comes first, because the sentence is also absent while the keys are
  // still loading, and the next check would then prove nothing.
  await screen.findByText('Receber na chave');
  expect(screen.queryByText(/^O dinheiro entra/)).toBeNull();
});

it('says what is wrong if the due date was moved behind the last day of payment', async () => {
  const { navigation, navigate } = await start();
  // dueIn(9, 9) puts the due date and the last day of payment both nine days ahead. The same day
  // for both is therefore enough to be stopped here.
  const route = { name: 'PixRequestDueDate', params: { flow: chargeFlow.keep(aCharge({ due: dueIn(9, 9) })) } };
  render(<PixRequestDueDate navigation={navigation} route={route} />);
  await press('AVANÇAR');
  await screen.findByText('Data de vencimento da cobrança maior que a data de expiração.');
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['marina@exemplo.com.br', /^marina@/],
  // The bank's services may write it differently.
  ['Marina@Exemplo.com.br', /^marina@/],
  ['antiga@exemplo.com.br', /^\d{11}$/],
])('changing a charge for %s starts with the key %s and keeps its kind of payment', async (key, chosen) => {
  const { navigation, navigate } = await start();
  const route = { name: 'PixQRCodeGenerate', params: { originalTransaction: aCharge({ key }) } as object };
  render(<PixQRCodeGenerate navigation={navigation} route={route} />);
  // Clicks all switches, which must have no effect: they are disabled while a charge is being
  // changed. If one reacted, the amount of 10_000 or the single payment expected below would be
  // lost.
  for (const each of await screen.findAllByRole('switch')) fireEvent.click(each);
  // The notice belongs only to the key starting with "antiga", which isn't among Marina's keys any
  // more and is replaced by one with eleven digits. Different capitals alone must not bring it up.
  expect(screen.queryAllByText(/não encontramos a chave anterior/)).toHaveLength(key.startsWith('antiga') ? 1 : 0);
  await press('AVANÇAR');
  await vi.waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(draftIn(navigate.mock.calls[0][0])).toMatchObject({
    key: expect.stringMatching(chosen),
    value: 10_000,
    isSinglePayment: true,
  });
});

test('if the answer to a new charge is lost, its code is found, but none of another charge', async () => {
  const { navigation, push, dispatch, gateway } = await start();
  // Confirms one charge while the bank answers in the given way. The screen and the calls of the
  // round before are removed first, otherwise an earlier dispatch could pass for the result of
  // this one. The way of answering remains set until the gateway is told otherwise.
  const confirm = async (changes: Parameters<typeof aCharge>[0], how: Gateway) => {
    cleanup();
    push.mockClear();
    dispatch.mockClear();
    gateway.at(createPixPaymentRequest, how);
    const route = { name: 'PixRequestConfirmation', params: { flow: chargeFlow.keep(aCharge(changes)) } };
    render(<PixRequestConfirmation navigation={navigation} route={route} />);
    await press('Gerar QR Code');
  };
  await confirm({ name: 'Aluguel', conciliationCode: 'ALUGUEL1' }, lostAfter);
  await waitFor(() => expect(dispatch).toHaveBeenCalled());
  // The result is opened by a dispatched action that carries a list of routes, not by navigate or
  // push, so the route has to be taken out of its payload.
  const opened = dispatch.mock.lastCall?.[0].payload.routes[0];
  expect(opened).toMatchObject({ name: 'PixRequestGenerated' });
  expect(draftIn(opened)?.serviceResponse).toMatchObject({ qrcode: expect.stringContaining('br.gov.bcb.pix') });

  // The payer chooses the amount, and the bank leaves it out.
  gateway.at(getTransactionsRequests, without('valorSolicitacaoPagamento'));
  await confirm({ value: 0 }, lostAfter);
  await waitFor(() => expect(dispatch).toHaveBeenCalled());
  gateway.at(getTransactionsRequests);

  // This one never arrives, but meanwhile somebody charges the same amount for something else.
  const other = aCharge({ name: 'Condomínio' });
  // The normal answer is restored before the other charge is sent, because sendCharge uses the
  // same operation and would otherwise end up in this function again and again. Both charges are
  // for 10_000 and differ only in their names, so the amount alone must not decide which one is
  // taken.
  await confirm({ name: 'Aluguel' }, async (pass) => {
    gateway.at(createPixPaymentRequest);
    await sendCharge(other);
    return answering(504)(pass);
  });
  // If no charge fits, the customer is led to the list to look for it, and no code is opened.
  await waitFor(() => expect(push).toHaveBeenCalledWith('PixTransactionsRequest'));
  expect(dispatch).not.toHaveBeenCalled();
});

test("an older charge that is only listed because others were archived isn't taken for a new one", async () => {
  const { bank, marina, gateway } = await start();
  const draft = aCharge({ name: 'Almoço' });
  await sendCharge(draft);
  const [older] = chargesOf(bank, marina);
  // Moves the first charge back by one day, so that its date is all that tells it from the one
  // sent later with the same draft.
  older.createdAt = DateUtil.addDays(older.createdAt, -1);
  // The list is empty while prepare runs, so the older charge can't be among those known before
  // sending. Once the real list is back it looks like an addition, and lookUp still has to reject
  // it.
  gateway.at(getTransactionsRequests, answering(200, {}));
  const { prepare, lookUp } = newChargeIn(draft);
  const prepared = await prepare();
  gateway.at(getTransactionsRequests);
  expect(await lookUp(prepared)).toBeUndefined();
  await sendCharge(draft);
  // The same prepared state now leads to a charge, as one was really sent after it. The bank keeps
  // the newest charge first, hence the index 0.
  expect(await lookUp(prepared)).toMatchObject({ idSolicitacao: chargesOf(bank, marina)[0].id });
});

it('archives a charge after a confirmation, still finds it in a search, and restores it', async () => {
  const { customer, navigation, stored, gateway } = await start();
  const list = render(<PixTransactionsRequest navigation={navigation} route={{ name: 'PixTransactionsRequest', params: {} }} />);
  fireEvent.click(await screen.findByText('Arquivar'));
  expect(screen.queryByText('Ingresso do show')).toBeNull();
  // The question before archiving appears in this host, so it must be rendered beside the list. It
  // also stays when the list is unmounted below, since restoring asks as well.
  render(<OverlayHost />);
  const archive = async (answer: string) => {
    await pressLabel('Arquivar Bicicleta usada');
    await screen.findByText(/arquivar assim mesmo\?/);
    await press(answer);
  };
  // Cancelling must not merely leave the charge in the list: no request for a change may have gone
  // out at all.
  await archive('CANCELAR');
  expect(gateway.sent(changeDynamicPixRequest)).toBe(0);

  gateway.at(changeDynamicPixRequest, answering(503));
  await archive('ARQUIVAR');
  // The charge is visible before the answer too, so the check waits until the loader is gone. Only
  // then does its presence show that a failed request leaves it in the list.
  await waitFor(() => expect(customer.saw).toContain('no loader'));
  screen.getByText('Bicicleta usada');

  gateway.at(changeDynamicPixRequest);
  await archive('ARQUIVAR');
  await waitFor(() => expect(screen.queryByText('Bicicleta usada')).toBeNull());
  await screen.findByText('Arquivar');
  expect(stored('Bicicleta usada')?.isArchived).toBe(true);

  // Part of an amount is enough for the search. It brings up a charge that was missing from the
  // list at the start of this test, and hides one with another amount.
  fireEvent.change(screen.getByPlaceholderText(/Busque/), { target: { value: '180,5' } });
  await screen.findByText('Ingresso do show');
  expect(screen.queryByText('Vaquinha do churrasco')).toBeNull();

  list.unmount();
  render(
    <PixArchivedTransactionsRequest route={{ name: 'PixArchivedTransactionsRequest', params: {} }} navigation={navigation} />,
  );
  fireEvent.click(await screen.findByText('Recuperar'));
  // The first press picks the charge, the second one answers the question. They don't get mixed
  // up, because the string "Recuperar" must be the whole name of the button.
  await press('Recuperar Bicicleta usada');
  await press('Recuperar');
  await vi.waitFor(() => expect(screen.queryByText('Bicicleta usada')).toBeNull());
  expect(stored('Bicicleta usada')?.isArchived).toBe(false);
});

/** Banks may refuse to list a month in which there is nothing. */
const refusingEmptyMonths: Gateway = async (pass) => {
  // The bank answers first, and only a reply in which no charge has an id is turned into a 404.
  // Months with charges come through unchanged.
  const reply = await pass();
  const isEmpty = !reply.text.includes('codigoIdentificacaoSolicitacaoPagamento');
  return isEmpty ? answering(404, { error: 'Nenhuma cobrança neste mês' })(pass) : reply;
};

it("starts the list at a given day, doesn't show a failure as an empty list, and shows months beside a refused one", async () => {
  const { navigation, gateway } = await start();
  // Three days back includes "Bicicleta usada" but not "Vaquinha do churrasco", whose absence at
  // the end shows that the start day was respected.
  const firstDateToSearch = DateUtil.format(DateUtil.addDays(new Date(), -3), DATES.TIMESTAMP);
  gateway.at(getTransactionsRequestsByDate, answering(503));
  render(
    <PixTransactionsRequest navigation={navigation} route={{ name: 'PixTransactionsRequest', params: { firstDateToSearch } }} />,
  );
  await screen.findByText('Não foi possível carregar');
  gateway.at(getTransactionsRequestsByDate, refusingEmptyMonths);
  await press('Tentar de novo');
  await screen.findByText('Bicicleta usada');
  // getByText throws if it finds none or several, so the refusal has to be shown exactly once,
  // next to the charge from the other month.
  screen.getByText('Nenhuma cobrança neste mês');
  expect(screen.queryByText('Vaquinha do churrasco')).toBeNull();
});

/**
 * A charge as the bank knows it: active, unpaid and, through aCharge, for a single payment. The
 * changes are spread last, so they win over these values.
 */
const existing = (changes: Partial<PixChargeDetails>): PixChargeDetails => ({
  ...aCharge(),
  id: 1,
  createdOn: '',
  paymentCount: 0,
  paidValue: 0,
  status: 'ATIVA',
  ...changes,
});

// The first row is the plain charge that can be changed, and the others differ from it in one
// property each. Undefined means that no change is offered.
test.each<[Partial<PixChargeDetails>, string | undefined]>([
  [{}, 'ALTERAR COBRANÇA'],
  [{ status: 'EXPIRADA' }, 'REATIVAR COBRANÇA'],
  [{ paymentCount: 1 }, undefined],
  [{ isSinglePayment: false }, undefined],
  [{ conciliationCode: '1QRCODEBROTAL2' }, undefined],
  [{ type: 'REQUEST_CHANGE_QR_CODE' }, undefined],
])('a charge with %j can be changed with %s', (changes, label) => {
  expect(changeLabel(existing(changes))).toBe(label);
});

it('a charge may have no name, and without its record it has no code', async () => {
  const { stored, gateway } = await start();
  const id = stored('Bicicleta usada')?.id ?? 0;
  gateway.at(getTransactionRequestDetailsV3, without('textoDescricaoSolicitacao'));
  const charge = await getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: id });
  expect(purposeOf(charge)).toBeFalsy();
  // An answer can be a success and still hold no record. That has to end in an error, not in a
  // charge without a code.
  gateway.at(getTransactionRequestDetailsV3, answering(200, {}));
  await expect(codeOfCharge(id)).rejects.toThrow('Não foi possível detalhar a cobrança');
});

it('only offers cash, expiry and changes with their pilots when opened from the base bundle', async () => {
  const { navigation, stored, gateway } = await start();
  beginIn(BASE_BUNDLE);
  // Asking for a withdrawal isn't refused without its pilot: the draft quietly becomes a normal
  // charge.
  expect(newCharge({ type: 'REQUEST_WITHDRAWAL_QR_CODE' }).type).toBe('REQUEST_QR_CODE');
  const charge = await getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: stored('Bicicleta usada')?.id ?? 0 });
  // Here the details come from the V2 operation, which is asked once. The name must still be read
  // from it, but no label for a change is given.
  expect([charge.name, changeLabel(charge), gateway.sent(getTransactionRequestDetailsV2)]).toEqual([
    'Bicicleta usada',
    undefined,
    1,
  ]);
  const route = { name: 'PixRequestPayerInfo', params: { flow: chargeFlow.keep(aCharge()) } };
  render(<PixRequestPayerInfo navigation={navigation} route={route} />);
  expect(await screen.findAllByRole('switch')).toHaveLength(1);
});

// There are two ways to get everything: the base bundle with all three pilots, or another bundle
// without any. The last column is the label expected for one particular identification, which
// differs between the two.
it.each([
  [BASE_BUNDLE, ['PIX_SAQUE', 'PIX_GERAR_SAQUE_TROCO', 'PIX_QRCODE_DINAMICO'], 'ALTERAR COBRANÇA'],
  [BUNDLES.SEGUROS, [], undefined],
])('offers cash and expiry in "%s" with the pilots %j', async (host, pilots, forYouth) => {
  const { navigation, stored, gateway } = await start(pilots);
  beginIn(host);
  expect(newCharge({ type: 'REQUEST_WITHDRAWAL_QR_CODE' }).type).toBe('REQUEST_WITHDRAWAL_QR_CODE');
  const charge = await getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: stored('Bicicleta usada')?.id ?? 0 });
  // "Bicicleta usada" is offered for reactivation, and its details no longer come from V2, as the
  // count of 0 shows.
  expect([changeLabel(charge), gateway.sent(getTransactionRequestDetailsV2)]).toEqual(['REATIVAR COBRANÇA', 0]);
  expect(changeLabel(existing({ conciliationCode: 'QRCODEBROTAL1' }))).toBe(forYouth);
  const route = { name: 'PixRequestPayerInfo', params: { flow: chargeFlow.keep(aCharge()) } };
  render(<PixRequestPayerInfo navigation={navigation} route={route} />);
  expect(await screen.findAllByRole('switch')).toHaveLength(3);
});

it('asks for the amount of a changed charge if the bank leaves it out, instead of letting the payer choose it', async () => {
  const { navigation, navigate, stored, gateway } = await start(['PIX_QRCODE_DINAMICO']);
  // Both versions of the details leave the amount out, so the test doesn't depend on which of them
  // is asked.
  gateway.at(getTransactionRequestDetailsV3, without('valorSolicitacaoPagamento'));
  gateway.at(getTransactionRequestDetailsV2, without('valorSolicitacaoPagamento'));
  const charge = await getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: stored('Bicicleta usada')?.id ?? 0 });
  // A missing amount must not become 0, since ChargeForm takes 0 in an existing charge as "the
  // payer chooses" and would hide the field. The dash shows that the two are kept apart.
  expect(writeTotal(charge)).toBe('—');
  const route = { name: 'PixQRCodeGenerate', params: { originalTransaction: charge } as object };
  render(<PixQRCodeGenerate navigation={navigation} route={route} />);
  await press('AVANÇAR');
  await screen.findByText('Preencha o valor');
  expect(navigate).not.toHaveBeenCalled();
});

it('a changed charge keeps its code', async () => {
  const { gateway } = await start();
  const draft = aCharge({ originalTransaction: existing({ id: 7, qrcode: 'former' }) });
  // The answer has no body, so the id 7 and the code "former" can only come from the original
  // transaction.
  gateway.at(changeDynamicPixRequest, answering(200));
  expect(await sendCharge(draft)).toMatchObject({ idSolicitacao: 7, qrcode: 'former' });
});

it("shares the image with a safe file name, and says if there is none or it can't be saved", async () => {
  const { customer, phone } = await start();
  const save = vi.spyOn(phone.KovRNFiles, 'save').mockResolvedValue();
  const share = vi.spyOn(phone.KovRNFiles, 'shareFile').mockResolvedValue();
  const code = { imagemQrcode: 'AAAA' };
  // An empty name falls back to "Pix", which gives Pix_42.png. In the next call the dots and the
  // slash of "../Aluguel" shrink to a single dash, so the name can't lead into another folder.
  await shareQrCode(code, qrFileName('', 42));
  await saveQrCode(code, qrFileName('../Aluguel', 42));
  expect(share).toHaveBeenCalledWith({ base64Content: 'AAAA', fileName: 'Pix_42.png', mimetype: 'image/png' });
  expect(save).toHaveBeenCalledWith({ base64Content: 'AAAA', fileName: '-Aluguel_42.png' });
  expect(customer.saw.at(-1)).toBe('O arquivo foi salvo com sucesso');

  await shareQrCode({ imagemQrcode: '' }, 'Pix_42.png');
  // The count is still 1 from the first call: without an image only the message appears, and the
  // phone isn't asked to share.
  expect([customer.saw.at(-1), share.mock.calls.length]).toEqual(['Houve um problema ao recuperar os dados do QRCode.', 1]);
  save.mockRejectedValue(new Error('disk full'));
  await saveQrCode(code, 'Pix_42.png');
  await vi.waitFor(() => expect(customer.saw.at(-1)).toBe('Ocorreu um erro ao tentar salvar o QR Code no dispositivo.'));
});
