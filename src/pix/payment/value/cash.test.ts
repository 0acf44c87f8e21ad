/*
 * Checks at which amounts agreesToCash warns about a cash withdrawal, and with which text.
 * Balances come from a sandbox login and pass through the same functions that supply the payment's
 * source, so the limits are computed rather than typed in.
 */
import { expect, test, vi } from 'vitest';
import { Money, writeMoney } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { addCustomShowOnHome, BalanceTypeConstants, findBalances } from '@/journeys/balances';
import { accountSources } from '@/journeys/source';
import { startSandbox, usableOf } from '@/sandbox';
import { AccountOrigin, OPERATION_TYPE, PAYMENT_ORIGIN, PersonType } from '../../shared/tables';
import { newPayment } from '../draft';
import { agreesToCash } from './cash';

// Replaces the dialog, so no customer has to answer. Its recorded arguments reveal the text of the
// warning.
vi.mock('@/journeys/asking/ask', () => ({ ask: vi.fn(async () => false) }));

const payee = { name: 'Padaria', person: PersonType.LEGAL_ENTITY };
const { chequeEspecial } = BalanceTypeConstants;

// The four rows combine both settings, and the expected warnings are the same in each: what the
// home screen displays must not move the point where borrowing starts.
test.each([
  ['the account alone', 'investments', false],
  ['the account alone', 'no investments', false],
  ['the overdraft too', 'investments', true],
  ['the overdraft too', 'no investments', true],
] as const)('with %s on the home and %s, cash from the overdraft needs a warning', async (_, reserves, isAdded) => {
  const { logIn } = startSandbox();
  const { accounts, investments } = await logIn('marina');
  if (reserves === 'no investments') investments.length = 0;
  if (isAdded) addCustomShowOnHome({ codigoTipo: chequeEspecial.tipo, isShowOnHome: true });
  const [source] = accountSources((await findBalances()).servicoSaldo);

  // Clearing the mock first makes lastCall undefined if this amount raises no question.
  async function warningFor(cents: number) {
    const amount = Money.fromCents(cents);
    const operation = OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE;
    const paidBy = { ...source, kind: AccountOrigin.AVAILABLE };
    const draft = { operation, amount, withdrawal: amount, source: paidBy };
    vi.mocked(ask).mockClear();
    await agreesToCash(newPayment(payee, PAYMENT_ORIGIN.READ_QRCODE, '01/01/2026', draft));
    return vi.mocked(ask).mock.lastCall?.[0].text;
  }

  // Tests the edges: exactly the own money passes silently, one cent more is lent with interest,
  // and one cent above the larger usable sum may be refused.
  const own = usableOf(accounts[0], true);
  expect(await warningFor(own)).toBeUndefined();
  expect(await warningFor(usableOf(accounts[0]) + 1)).toContain('O banco pode recusar este Pix.');
  expect(await warningFor(own + 1)).toContain(
    `cobre ${writeMoney(Money.fromCents(own))}. O que faltar sai do limite da conta, com juros`,
  );
});
