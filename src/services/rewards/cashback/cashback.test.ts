/*
 * Checks the cashback figures against a sandbox bank: the period they cover, what is shown when
 * answers fail or lack figures, and whose purchases count. Each test with a bank starts its own,
 * so faults and purchases don't carry over. A figure that isn't known must stay undefined, since
 * zero would tell the customer that there is no cashback.
 */
import { expect, test } from 'vitest';
import { KovUser } from '@/core/user';
import { answering, standBefore } from '@/journeys/testing';
import { buyFromPartner, catalogue, startSandbox } from '@/sandbox';
import { GravarErroCanal } from '../shared/systems';
import { loadFigures, periodUntil } from './figures';
import { LancamentosFuturosCashback, SaldoAtualCashback } from './operations';

// The period is three months including the current one, so February 2024 starts in December 2023.
// The rows cover a leap day, a month's last day and the change of year.
test.each([
  ['2024-02-29', [12, 2023, 2, 2024]],
  ['2024-05-31', [3, 2024, 5, 2024]],
  ['2024-01-10', [11, 2023, 1, 2024]],
])('on %s, the cashback of %s is shown', (day, [mesInicio, anoInicio, mesFim, anoFim]) => {
  // A time without a zone is read as local, and noon keeps the date away from midnight.
  expect(periodUntil(new Date(`${day}T12:00`))).toEqual({ mesInicio, anoInicio, mesFim, anoFim });
});

test("if the bank can't tell the cashback it isn't shown as zero, and the error is reported to the bank", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const heard: string[] = [];
  // The bank's own handler is kept and still answers each request. The wrapper just notes which
  // endpoint is named in the error reports.
  const handle = bank.handle;
  bank.handle = (letter) => {
    if (letter.url.endsWith(GravarErroCanal.path)) heard.push(JSON.parse(letter.text).endPoint);
    return handle(letter);
  };
  const load = () => loadFigures(KovUser.serverNow());
  const mendFuture = bank.misbehave(LancamentosFuturosCashback, 'fail');
  // The received cashback survives a failure of the future entries, and the pending amount is
  // undefined, not zero.
  expect(await load()).toEqual({ received: expect.any(Number), pending: undefined, pendingCount: 0 });
  // With true as the second argument, the same failure rejects instead of giving partial figures.
  await expect(loadFigures(KovUser.serverNow(), true)).rejects.toThrow();
  // Polled because the report may reach the bank after loadFigures has settled.
  await expect.poll(() => heard[0]).toMatch(/lancamentos-futuros$/);
  mendFuture();
  const mendBalance = bank.misbehave(SaldoAtualCashback, 'fail');
  // Without the balance there is nothing to show, so this failure rejects even without the second
  // argument.
  await expect(load()).rejects.toThrow();
  mendBalance();
  expect(await load()).toMatchObject({ pending: 1176, pendingCount: 1 });
});

// A count of 2 without an amount leaves the pending cashback unknown, whereas a count of 0 means
// that it is zero.
test.each([
  [2, undefined],
  [0, 0],
])('if the bank only says that %i purchases are pending, the received cashback is still shown', async (pendingCount, pending) => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const answer = { quantidadeOcorrenciaListaLancamento: pendingCount };
  standBefore(bank).at(LancamentosFuturosCashback, answering(200, answer));
  expect(await loadFigures(KovUser.serverNow())).toEqual({ received: expect.any(Number), pending, pendingCount });
});

test('customers without cashback read zero, even if the bank leaves out the figures', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const gateway = standBefore(bank);
  // Both operations succeed with an empty object, which is read as no cashback, unlike a failed
  // request.
  for (const operation of [SaldoAtualCashback, LancamentosFuturosCashback]) gateway.at(operation, answering(200, {}));
  expect(await loadFigures(KovUser.serverNow())).toEqual({ received: 0, pending: 0, pendingCount: 0 });
});

test('each holder of a joint account only sees the cashback of what they have bought', async () => {
  const { bank, logIn } = startSandbox();
  const {
    accounts: [from],
    users,
  } = bank.customers.bento;
  // Logs in again for each reading, so that the figures are those of the given holder.
  const received = async (holder: number) => {
    await logIn('bento', holder);
    return (await loadFigures(KovUser.serverNow())).received;
  };
  // Read before the purchase, because the holders may already have cashback and the test is about
  // the difference.
  const before = [await received(1), await received(2)];
  bank.actAs(users[1], () =>
    buyFromPartner(bank, { from, amount: 10_000, shop: catalogue.shops[0], confirmed: bank.clock.now() }),
  );
  bank.clock.advance(1);
  // The second holder bought for 10,000 and gets 500 more, which is 5%. The first holder's figure
  // must not move, although the account is shared.
  expect([await received(1), await received(2)]).toEqual([before[0], before[1] + 500]);
});
