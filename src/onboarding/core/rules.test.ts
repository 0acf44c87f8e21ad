/*
 * Checks the small rules that the onboarding steps share, mostly as tables of cases. The tests
 * that need a bank start a sandbox whose answers record the requests, so they compare what was
 * really sent. The others call pure functions and compare the results. Remote parameters and the
 * current client are module-wide state that the tests set directly, so both are reset after each
 * test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { answerAnyone, startSandbox } from '@/sandbox';
import { withCheckDigits } from './account';
import { withCaptcha } from './captcha';
import { KovClientManager } from './client';
import { listOwnTasks, OnboardingJobManager } from './OnboardingJobManager';
import { finishTask, listTasks, opening } from './operations';
import { boldPieces, capitalizeName } from './texts';
import { setPrefix } from './tracking-prefix';

afterEach(() => {
  QelParametersPersistenceAS.qelParameters = {};
  KovClientManager.clear();
});

const ON = { CAPTCHA_ONBOARDING: 'true' };
/**
 * With RECAPTCHA_BLOCK set to 'true', a captcha that timed out lets the request go out without a
 * token. A refusal still stops it, even if it comes with a token.
 */
const LENIENT = { ...ON, RECAPTCHA_BLOCK: 'true' };

// The last column holds the captcha header of each request that reached the bank: [undefined] is
// one request without a token, and [] means that nothing was sent.
test.each([
  ['switched off', {}, { success: true, token: 't' }, [undefined]],
  ["only the companies' switched on", { CAPTCHA_ONBOARDING_PJ: 'true' }, { success: true, token: 't' }, [undefined]],
  ['off, with this phone as an exception', { CAPTCHA_ONBOARDING: { value: 'N', exceptions: ['phone-1'] } }, {}, [undefined]],
  ['passed', ON, { success: true, token: 't' }, ['t']],
  ['refused, with a token', LENIENT, { success: false, token: 't' }, []],
  ['timed out', ON, { success: false, reason: 'timeout' }, []],
  ['timed out where that is allowed', LENIENT, { success: false, reason: 'timeout' }, [undefined]],
])('captcha %s', async (_, parameters, result, tokensSent) => {
  const guarded = opening.post('v1/guardada', withCaptcha);
  const { bank, phone } = startSandbox({ answers: [answerAnyone(guarded, () => ({}))] });
  const handle = vi.spyOn(bank, 'handle');
  Object.assign(phone, { KovRNCaptcha: { getToken: async () => result } });
  Object.assign(QelParametersPersistenceAS, { qelParameters: parameters, deviceId: 'phone-1' });
  // Turns a rejection into its message, so that cases that pass and cases that fail can share the
  // same expectations.
  const failure = await guarded().then(
    () => undefined,
    ({ message }) => message,
  );
  expect(handle.mock.calls.map(([{ headers }]) => headers['backend-validation-key'])).toEqual(tokensSent);
  expect(failure).toEqual(tokensSent.length ? undefined : expect.stringMatching(/^Neste momento/));
});

// The last two columns are the fields sent on completion besides the protocol, and the customer
// whose tasks are listed. That customer is the company if it is known (3), otherwise the person
// (2).
test.each([
  ['individual', undefined, { codigoTarefa: 7, codigoCliente: 2 }, 2],
  ['youth', undefined, { codigoTarefa: 7 }, 2],
  ['company', undefined, { codigoTarefaSolicitacaoConta: 7 }, 2],
  ['company', 3, { codigoTarefaSolicitacaoConta: 7, codigoClienteSolicitacaoConta: 3 }, 3],
] as const)('tasks of the kind "%s" are completed and listed with their own fields', async (variant, mciCompany, form, owner) => {
  const bodies: object[] = [];
  // `void` discards the length that `push` returns, so this handler answers with nothing.
  const completion = answerAnyone(finishTask, ({ body }) => void bodies.push(body));
  const list = answerAnyone(listTasks, ({ body }) => {
    bodies.push(body);
    return {};
  });
  startSandbox({ answers: [completion, list] });
  KovClientManager.begin({ variant, initialRoute: '', protocol: 1, mci: 2, mciCompany });
  await OnboardingJobManager.markJobAsDone({ jobCode: 7 });
  await listOwnTasks();
  const numeroProtocoloSolicitacaoConta = 1;
  // `toEqual` ignores keys that are undefined. The company without `mciCompany` therefore matches,
  // although its completion sets `codigoClienteSolicitacaoConta` to undefined.
  expect(bodies).toEqual([
    { numeroProtocoloSolicitacaoConta, ...form },
    { numeroProtocoloSolicitacaoConta, codigoCliente: owner },
  ]);
});

test("the application's data survives a login, but neither a logout nor the next application", async () => {
  const { logIn } = startSandbox();
  KovClientManager.begin({ variant: 'individual', initialRoute: '', protocol: 1, email: 'a@b.c' });
  // Beginning again replaces the client instead of merging into it, so the first application's
  // email must be gone below.
  KovClientManager.begin({ variant: 'individual', initialRoute: '', protocol: 2 });
  await logIn('rafael');
  expect(KovClientManager.getClient()).toEqual({ variant: 'individual', initialRoute: '', protocol: 2 });
  KovUser.clear();
  KovClientManager.update({ phone: '999990000' }); // as if an answer arrived late
  // Neither the protocol nor the late phone number may remain, only the two fields that a cleared
  // client has.
  expect(Object.keys(KovClientManager.getClient())).toEqual(['variant', 'initialRoute']);
});

// '017' becomes the number 17. 0 is falsy, so the second argument decides, and a code that isn't
// numeric is kept as text after "isNaN-".
test.each([
  [{ product: { codigoProdutoOferta: '017' } }, 2, 'onbprd17'],
  [{ product: { codigoProdutoOferta: 0 } }, 2, 'onbprd2'],
  [{}, 'x1', 'onbprdisNaN-x1'],
  [{}, undefined, 'onbprd'],
])('the events for %o and product %s start with %s', (params, productCode, eventPrefix) => {
  expect(setPrefix(params, productCode).trackingOptions).toEqual({ eventPrefix });
});

test('check digits that the bank leaves out are calculated', () => {
  // Both digits agree with modulo 11 and weights 2 to 9 from the right: 1234 gives 30, remainder
  // 8, and 11 - 8 = 3. For 123456789 the weights start again at 2, which gives 202, remainder 4
  // and so 7.
  expect(withCheckDigits(1234, { numeroConta: 123456789 })).toEqual({ agencia: '1234-3', conta: '123456789-7' });
  const digits = { codigoDigitoVerificadorUnidadeOrganizacional: '5', codigoDigitoVerificadorConta: 'X' };
  // The same sum would give 9 for account 1, so the X shows that a digit from the bank takes
  // precedence.
  expect(withCheckDigits(1234, { numeroConta: 1, ...digits })).toEqual({ agencia: '1234-5', conta: '1-X' });
});

test('a name is capitalised', () => {
  // Words of up to two letters become lower case wherever they stand, even a surname such as "SÁ".
  // Extra spaces yield empty words, which are dropped.
  expect(capitalizeName(' JOANA  DA silva E SÁ')).toBe('Joana da Silva e sá');
});

// '*a**b*' splits into five pieces. The empty ones at both ends are dropped, but the one in the
// middle stays. '**' encloses nothing, so it remains plain text.
test.each([
  ['uma *conta* sua', ['uma ', '[conta]', ' sua']],
  ['*a**b*', ['[a]', '', '[b]']],
  ['a ** b', ['a ** b']],
  ['', []],
])('the bold parts of "%s"', (text, pieces) => {
  expect(boldPieces(text).map((piece) => (piece.isBold ? `[${piece.text}]` : piece.text))).toEqual(pieces);
});
