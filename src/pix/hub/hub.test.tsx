/*
 * Plays the Pix home against a sandbox bank, from log-in to the screen that ends up on top. Each
 * test calls `enter`, which sets the pilots, logs in, renders the stage and opens the home by
 * name; the test then presses texts and checks `front`, `events` or the recorded journeys.
 * `sandbox`, `stage` and `journeys` are shared by the whole module: the first is renewed before
 * each test, the second is replaced by `enter`, and the third is only cleared. What a customer has
 * done lasts as long as the sandbox, so a second `enter` in the same test continues from there.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { BASE_BUNDLE, BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccessibilityUtil } from '@/core/device';
import { KovClipboard } from '@/core/files';
import { BundleStage, KovNavigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { registerJourneyOpener } from '@/core/ports';
import { isAsking } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { standBefore } from '@/journeys/testing';
import { answer, startSandbox } from '@/sandbox';
import '@/bundles/qel-react-native-pix';
import { prepareStage, press, pressLabel, see } from '@/journeys/flow/testing';
import '@/ui-kit/register';
import { getTransactionRequestDetailsV3, getTransactionsRequests } from '../charges/operations';
import { charges } from '../charges/record/sandbox';
import { deleteKeysOf } from '../keys/directory/sandbox';
import { sampleCodes } from '../scan/sandbox';
import { NO_PIX_CODE } from '../shared/key';
import { getAgentDrawerInfo } from './operations';

// An empty screen beneath the home. Tests recognise a closed area by finding `Start` on top again.
defineBundle({ name: BASE_BUNDLE, scenes: { Start: { screen: () => null } } });

prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
let stage: ReturnType<typeof render> | undefined;
/**
 * The unused parameter gives the recorded calls a type, so that `lastCall?.[0]` compiles.
 */
const journeys = vi.fn((_journey: object) => true);
beforeEach(() => {
  sandbox = startSandbox();
  // The mock outlives a test, so earlier calls would otherwise spoil the call counts.
  journeys.mockClear();
  registerJourneyOpener(journeys);
});
afterEach(() => void vi.restoreAllMocks());

type Who = 'marina' | 'aurora' | 'lia';

/**
 * The order matters: pilots are set before the log-in, the account type is overwritten after it,
 * and the home is opened once `Start` shows that navigation works. It returns when `open` is done,
 * not when the home has loaded, so callers wait for a text first.
 */
async function enter(who: Who, pilots: string[] = [], params = {}, accountType?: string) {
  KovBundleNavigation.goBackToLoginBundle();
  stage?.unmount();
  sandbox.bank.customers[who].pilots = pilots;
  await sandbox.logIn(who);
  if (accountType) Object.assign(KovUser.account ?? {}, { accountType });
  stage = render(<BundleStage />);
  await waitFor(() => expect(front()).toBe('Start'));
  const hub = { type: NavigationTypes.SCREEN, target: 'PixInitial', targetBundle: BUNDLES.PIX, loginRequired: false };
  await open({ ...hub, params }, KovNavigation.navigation);
}

/**
 * Name of the topmost route, or undefined as long as there is no navigation.
 */
const front = () => KovNavigation.navigation?.getState().routes.at(-1)?.name;
/**
 * The paste button can be there while requests are still running. Waiting for them too means that
 * content which depends on their answers is in place before the next press.
 */
async function settled() {
  await see('Pix Copia e Cola');
  await waitFor(() => expect(isAsking()).toBe(false));
}
/**
 * The name is the fourth element of a reported entry. Other reports are filtered out, so tests can
 * compare the whole list of `ON_` events.
 */
const events = () => sandbox.phone.reported.map(([, , , name]) => String(name)).filter((name) => name.startsWith('ON_'));

it('welcomes each customer once, and opens the introduction only afterwards', async () => {
  const pilots = ['PIX_BOAS_VINDAS', 'PIX_RECURRENT_BUSINESS_PAYMENT'];
  await enter('marina', pilots);
  await see(/a qualquer hora e sem custo/);
  expect(journeys).not.toHaveBeenCalled();
  await press('OK');
  await waitFor(() =>
    expect(journeys.mock.lastCall?.[0]).toMatchObject({ serviceName: 'pix-autc-cntr', entryPoint: 'pax-boas-vindas' }),
  );

  // Same sandbox, second visit. The wait for the statement link comes first, because the welcome
  // would also be absent from a home that hasn't rendered yet.
  await enter('marina', pilots);
  await see('Ver extrato completo');
  expect(screen.queryByText('Boas-vindas ao Pix.')).toBeNull();
  expect(journeys).toHaveBeenCalledTimes(1);

  // Another customer gets a welcome of her own, so the count goes from 1 to 2.
  await enter('aurora', pilots);
  await see(/tabela de Tarifas PJ em/);
  await press('OK');
  await waitFor(() => expect(journeys).toHaveBeenCalledTimes(2));
});

// Columns: title, clipboard text, pilots, screen on top afterwards, reported events. The first two
// rows paste the same code and differ only in the pilot, which decides whether an event is
// reported. The key in the third row has a blank before it and a line break after it, which
// `onCodePasted` trims.
it.each([
  ['a code', sampleCodes.amount, [], 'PixPaymentValue', []],
  ['a code, reported', sampleCodes.amount, ['PIX_MATOMO_COLAR_OPCOES'], 'PixPaymentValue', ['ON_SELECT_PASTE']],
  ['a key in the pilot', ' paulo@exemplo.com.br\n', ['PIX_CHAVE_COPIADA'], 'PixPaymentValue', ['ON_ACCEPT_SUGGESTION']],
  ['a key outside of it', 'paulo@exemplo.com.br', ['PIX_MATOMO_COLAR_OPCOES'], 'PixInitial', []],
])('pastes %s', async (_, text, pilots, shown, reported) => {
  await enter('marina', pilots);
  vi.spyOn(KovClipboard, 'getString').mockResolvedValue(text);
  await press('Pix Copia e Cola');
  // `PixInitial` is on top even before the paste, so only the alert shows that the paste was
  // handled.
  if (shown === 'PixInitial') await see(NO_PIX_CODE);
  await waitFor(() => expect(front()).toBe(shown));
  expect(events()).toEqual(reported);
  if (shown === 'PixInitial') await press('OK');
});

it('asks whether a pasted number is a CPF or a phone number, because they can belong to different people', async () => {
  await enter('marina', ['PIX_CHAVE_COPIADA']);
  // Eleven digits fit a CPF as well as a mobile number with its area code. As a phone number this
  // one ends in an error, as a CPF it leads to the payment, and the second paste asks again.
  vi.spyOn(KovClipboard, 'getString').mockResolvedValue('61900009242');
  await press('Pix Copia e Cola');
  await press('Celular');
  await see('Erro ao consultar dados no Bacen');
  await press('OK');
  await press('Pix Copia e Cola');
  await press('CPF');
  await waitFor(() => expect(front()).toBe('PixPaymentValue'));
});

it("starts paying if it's opened with a code or a charge", async () => {
  await enter('marina', [], { qrcode: sampleCodes.amount });
  await waitFor(() => expect(front()).toBe('PixPaymentValue'));

  const { document } = sandbox.bank.customers.marina.mainHolder;
  // Takes a charge that Marina owes, whichever identifier the sandbox gave it.
  const owed = [...charges(sandbox.bank).values()].find(({ debtor }) => debtor?.document === document);
  // `enter` waits for `Start`, so the payment screen of the first half can't satisfy the next
  // check.
  await enter('marina', [], { idSolicitacao: String(owed?.id) });
  await waitFor(() => expect(front()).toBe('PixPaymentValue'));
});

// As a number, this identifier would lose its leading zeros and, being above the largest safe
// integer, end in 568 instead of 567.
it("hands on a charge's identifier as it is, because it needn't be a number", async () => {
  const asked = vi.fn((_visit: any) => ({ consultarSolicitacaoPixOutputV3: { qrcode: sampleCodes.amount } }));
  // Replaces the sandbox from `beforeEach`, which has to happen before `enter` uses it.
  sandbox = startSandbox({ answers: [answer(getTransactionRequestDetailsV3, asked as any)] });
  await enter('marina', [], { idSolicitacao: '0012345678901234567' });
  await waitFor(() => expect(front()).toBe('PixPaymentValue'));
  expect(asked.mock.lastCall?.[0].body).toEqual({ codigoIdentificadorSolicitacao: '0012345678901234567', pj: false });
});

it('only loads the charges with their tab, and opens limits and journeys with their events', async () => {
  // Stands in place before the home opens, so that requests sent while opening are counted too.
  const gateway = standBefore(sandbox.bank);
  await enter('marina', ['PIX_OSTREL_FAQ']);
  await see('Ver extrato completo');
  expect(gateway.sent(getTransactionsRequests)).toBe(0);
  await press('Cobranças');
  await waitFor(() => expect(gateway.sent(getTransactionsRequests)).toBe(1));

  await pressLabel('Saiba mais sobre o Pix');
  await waitFor(() => expect(journeys.mock.lastCall?.[0]).toMatchObject({ partnerName: 'pix', serviceName: 'qst-hbtl-pix' }));
  expect(screen.queryByText('Pix Automático')).toBeNull();
  await press('Meus limites Pix');
  await waitFor(() => expect(front()).toBe('ConsultLimits'));
  // The list is exact: opening the questions and the charges tab adds no `ON_` event.
  expect(events()).toEqual(['ON_OPEN_MY_LIMITS']);
});

it('offers a shop cash and change, and a young customer without a key the registration', async () => {
  await enter('aurora');
  await settled();
  await press('Cobrar');
  await press('Pix Saque');
  // The type of the request is in the route's parameters, which `front` doesn't return.
  await waitFor(() => expect(KovNavigation.navigation?.getState().routes.at(-1)?.params.type).toBe('REQUEST_WITHDRAWAL_QR_CODE'));

  // The keys have to be gone before the home opens and asks for them.
  deleteKeysOf(sandbox.bank, sandbox.bank.customers.lia);
  await enter('lia');
  await settled();
  await press('Pedir dinheiro');
  await press('CADASTRAR');
  await waitFor(() => expect(front()).toBe('DictAccountSelection'));
});

it('shows nothing to an account without Pix, and closes the area', async () => {
  await enter('marina', [], {}, KovAccountType.CONTA_SALARIO);
  await see('O Pix está indisponível.');
  // Checked after the notice has appeared, since the button would also be missing while the home
  // is loading.
  expect(screen.queryByText('Pix Copia e Cola')).toBeNull();
  await press('OK');
  await waitFor(() => expect(front()).toBe('Start'));
});

it('closes the area if the session has expired', async () => {
  // `enter` still logs in, so there is an account and only the session check answers no.
  vi.spyOn(KovUser, 'isUserLoggedIn').mockReturnValue(false);
  await enter('marina');
  await see('Sua sessão não está mais ativa.');
  await press('FECHAR');
  await waitFor(() => expect(front()).toBe('Start'));
});

it("only allows payments in safe mode, and doesn't use the other systems", async () => {
  const gateway = standBefore(sandbox.bank);
  await enter('aurora', [], { safeMode: true });
  await see('Estamos ajustando alguns serviços');
  expect(screen.queryByText('Cobrar')).toBeNull();
  // Aurora is a business, the kind of customer for whom the answer would matter, and still nothing
  // is sent.
  expect(gateway.sent(getAgentDrawerInfo)).toBe(0);
});

it('works as before in the base bundle: no camera with a screen reader, limits depend on a parameter, no events', async () => {
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  // The pilot for paste events is on, so the empty list at the end isn't due to a missing pilot.
  await enter('marina', ['PIX_MATOMO_COLAR_OPCOES'], { begunIn: BASE_BUNDLE });
  await screen.findAllByLabelText(/^Movimentação de pagamento chamada/);
  await press('Pagar ou transferir');
  await see('Transferir para chave ou conta');
  expect(screen.queryByText(/QR Code$/)).toBeNull();
  expect(screen.queryByText('Meus limites Pix')).toBeNull();
  expect(events()).toEqual([]);
});

// The same paste and pilot report `ON_SELECT_PASTE` in the table above. Here `begunIn` turns that
// into `ON_SELECT_MORE_OPTIONS`.
it('works as before in the insurance bundle: no camera with a screen reader, and pasting is reported as an option', async () => {
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  vi.spyOn(KovClipboard, 'getString').mockResolvedValue(sampleCodes.amount);
  await enter('marina', ['PIX_MATOMO_COLAR_OPCOES'], { begunIn: BUNDLES.SEGUROS });
  await see('Meus limites Pix');
  expect(screen.queryByText(/QR Code$/)).toBeNull();
  await press('Pix Copia e Cola');
  await waitFor(() => expect(front()).toBe('PixPaymentValue'));
  expect(events()).toEqual(['ON_SELECT_MORE_OPTIONS']);
});
