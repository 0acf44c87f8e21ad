/*
 * Checks that credit already used, moved or overdue is missing from what the bank still offers.
 * Before each test, a sandbox is started and Marina logs in; the tests then change her income,
 * loans, fund or clock and compare the limits before and after. `limitLeft` and `leftForPurchases`
 * compute anew from the customer and the date, so a line found once can be asked again after a
 * change. They count in cents, while the request bodies, the overdraft answers and `knownRefundOf`
 * are in reais.
 */
import { beforeEach, expect, test } from 'vitest';
import { finance } from '@/pix/payment/credit/sandbox';
import { type Customer, fundAccountsOf, startSandbox } from '@/sandbox';
import '../accessibility/sandbox';
import { clausesOf } from '../authorisation/sandbox';
import { contract } from '../contracting/back-end/sandbox';
import { transferLimit } from '../limit-transfer/operations';
import { changeOverdraftLimit, consultOverdraftLimit } from '../overdraft/operations';
import '../modalities/sandbox';
import '../renewal/sandbox';
import { CreditLineCodes as Line } from './codes';
import { findLine, knownRefundOf, leftForPurchases, limitLeft } from './sandbox';

// The bank lends nothing twice.

const PASSWORD = '11223344';
let bank: ReturnType<typeof startSandbox>['bank'];
let marina: Customer;

beforeEach(async () => {
  const sandbox = startSandbox();
  bank = sandbox.bank;
  marina = await sandbox.logIn('marina');
  clausesOf(marina).areSigned = true;
  // Otherwise she would get no credit because of their invoices.
  for (const card of marina.cards) card.isDebitedAutomatically = true;
});

/**
 * `body` comes last in the spread, so a test can replace the single instalment and the due day.
 * The result is simply the last loan in Marina's list, so the request must be one that creates a
 * loan at once; otherwise an older loan would be returned.
 */
async function borrow(body: object) {
  await contract({ bank, customer: marina, body: { quantidadeParcela: 1, diaVencimento: 15, ...body } });
  return marina.loans[marina.loans.length - 1];
}

test('without a guarantee, the bank lends nothing to whoever has no income, and else some months of it', async () => {
  const earn = (income: number) => Object.assign(marina, { registration: { ...marina.registration, income } });
  // No agreement number is named, so `findLine` falls back to the first line with this code. The
  // division turns cents into reais.
  const limitOf = (codigoLinhaCredito: number) => {
    const today = bank.clock.now();
    return limitLeft(findLine(marina, today, { codigoLinhaCredito }), marina, today) / 100;
  };
  earn(0);
  expect([Line.CREDITO_AUTOMATICO, Line.CREDITO_REFORMA, Line.ACESSIBILIDADE].map(limitOf)).toEqual([0, 0, 0]);
  // What customers still owe can be renewed.
  expect(limitOf(Line.RENOVACAO)).toBe(marina.loans[0].amount / 100);
  const { valorLimiteAtual = 0, valorLimiteMaximo, textoMensagem } = await consultOverdraftLimit();
  expect([valorLimiteMaximo, textoMensagem]).toEqual([valorLimiteAtual, expect.stringContaining('informe sua renda')]);
  // With no income the maximum equals the current limit, so even 100 reais more must be refused.
  await expect(changeOverdraftLimit({ valorLimite: valorLimiteAtual + 100 }, PASSWORD)).rejects.toThrow('limite aprovado');
  earn(1_000);
  // For the first line, four months of 1,000 reais are 400,000 cents, which is below its cap of
  // 1,200,000, so 4,000 reais are left.
  expect([Line.CREDITO_AUTOMATICO, Line.CREDITO_REFORMA].map(limitOf)).toEqual([4_000, 12_000]);
});

test('a tax refund that was advanced is no longer there to be advanced', async () => {
  const today = bank.clock.now();
  const whole = knownRefundOf(marina, today);
  await borrow({ codigoLinhaCredito: Line.ANTECIPE_IRPF, valorSolicitado: 1_000 });
  // Only the 1,000 reais lent are taken from the refund, without the interest. The advance in the
  // FGTS test below blocks the loan's total instead.
  expect(knownRefundOf(marina, today)).toBe(whole - 1_000);
});

test('the part of the overdraft that the customer has moved to a loan is not granted again', async () => {
  const { valorLimiteAtual = 0, valorLimiteMaximo = 0 } = await consultOverdraftLimit();
  const line = findLine(marina, bank.clock.now(), { codigoLinhaCredito: Line.CREDITO_AUTOMATICO });
  const before = limitLeft(line, marina, bank.clock.now());
  const wanted = { codigoLinhaCredito: line.code, numeroConvenio: 0, valorTransferencia: valorLimiteAtual };
  await transferLimit(wanted, PASSWORD);
  // The amount moved is added to the line's own limit. It is sent in reais and `limitLeft` answers
  // in cents, hence the factor of 100.
  expect(limitLeft(line, marina, bank.clock.now()) - before).toBe(valorLimiteAtual * 100);
  // The maximum from before the transfer is now too high, because the moved part counts against
  // it. Without this, the customer could have the same money as a loan and as an overdraft.
  await expect(changeOverdraftLimit({ valorLimite: valorLimiteMaximo }, PASSWORD)).rejects.toThrow('limite aprovado');
  expect((await consultOverdraftLimit()).valorLimiteMaximo).toBe(valorLimiteMaximo - valorLimiteAtual);
});

test('money in the FGTS is free again if the customer repays the advance from the account', async () => {
  const free = () => fundAccountsOf(marina).reduce((sum, each) => sum + each.free, 0);
  const before = free();
  const loan = await borrow({ codigoLinhaCredito: Line.ANTECIPE, valorSolicitado: 1_000, quantidadeParcela: 2 });
  // The fund has to cover the interest too, so `loan.total` is blocked and not just the 1,000
  // reais requested.
  expect(free()).toBe(before - loan.total);
  bank.repay({ loan, from: marina.accounts[0], numbers: [1, 2] });
  expect(free()).toBe(before);
});

test('money in the FGTS that was used for a home is no longer there to be advanced', () => {
  const line = findLine(marina, bank.clock.now(), { codigoLinhaCredito: Line.ANTECIPE });
  const before = limitLeft(line, marina, bank.clock.now());
  // Leaves 100,000 of what was paid into each account. The line's limit then falls from 18,500 to
  // 1,850 reais.
  for (const account of marina.fund) account.used = account.paidIn - 100_000;
  expect([before, limitLeft(line, marina, bank.clock.now())]).toEqual([1_850_000, 185_000]);
});

test('Pix in instalments and loans without a purpose stay within one limit, which is free again after they were repaid', () => {
  const [account] = marina.accounts;
  const line = findLine(marina, bank.clock.now(), { codigoLinhaCredito: Line.CREDITO_AUTOMATICO });
  const most = limitLeft(line, marina, bank.clock.now());
  const pay = (amount: number) =>
    finance(bank, { from: account, amount, endToEndId: `E${marina.loans.length}` } as Parameters<typeof finance>[1], {
      quantidadeParcela: 3,
      indicadorUtilizacaoChequeEspecial: 'N',
      indicadorDebitoParcelaAtraso: 'S',
      indicadorDebitoParcialParcela: 'S',
    });
  // Pix credit is among the `limitServes` of this line, so the payment reduces the line's limit
  // and leaves 200,000 cents.
  pay(most - 200_000);
  expect(limitLeft(line, marina, bank.clock.now())).toBe(200_000);
  // One cent more than what is left is refused, while the next payment uses up the limit exactly.
  expect(() => pay(200_001)).toThrow('não está disponível');
  pay(200_000);
  // The refused payment created no loan, so the last two are the successful ones, oldest first.
  const [first] = marina.loans.slice(-2);
  expect(first.debits).toEqual({ usesOverdraft: false, paysOverdue: true });
  // Once all three instalments are paid, the loan no longer counts as running, and its whole
  // amount can be lent again.
  bank.repay({ loan: first, numbers: [1, 2, 3] });
  pay(most - 200_000);
});

test('a renewal can be renewed too, however large it is', async () => {
  const renew = (named: string, valorSolicitado: number) =>
    borrow({
      codigoLinhaCredito: Line.RENOVACAO,
      valorSolicitado,
      quantidadeParcela: 12,
      listaOperacaoRenegociado: [{ numeroContratoOperacao: named }],
    });
  const [old] = marina.loans;
  const first = await renew(old.contract, 39_000);
  bank.clock.advance(35);
  // The second renewal names the contract of the first, which ends the first as renewed and leaves
  // only the newest open.
  const second = await renew(first.contract, 39_000);
  expect([old.endedAs, first.endedAs, second.endedAs]).toEqual(['renewed', 'renewed', undefined]);
});

test('nobody who has owed an instalment for a month gets new credit, until it is paid', () => {
  const line = findLine(marina, bank.clock.now(), { codigoLinhaCredito: Line.CREDITO_AUTOMATICO });
  const left = () => [limitLeft(line, marina, bank.clock.now()), leftForPurchases(marina, bank.clock.now())];
  // The loan is made before the limits are measured, so whatever it uses of them is already in
  // `before` and only the arrears can change the numbers below.
  const loan = bank.lend({ owner: marina, line: { code: 1, name: 'Outro' }, amount: 100_000, count: 9, monthlyRate: 1 });
  const before = left();
  // If the limits were 0 from the start, the comparisons below would prove nothing.
  expect(Math.min(...before)).toBeGreaterThan(0);
  bank.clock.advance(40);
  expect(left()).toEqual(before);
  // The clock is now 65 ahead in total. At 40 the limits were still untouched; now the first
  // instalment has been overdue long enough for `isInArrears` to bring both to 0.
  bank.clock.advance(25);
  expect(left()).toEqual([0, 0]);
  // Paying the overdue instalment is enough, although eight others are still open.
  bank.repay({ loan, from: marina.accounts[0], numbers: [1] });
  expect(left()).toEqual(before);
});
