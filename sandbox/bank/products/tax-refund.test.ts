/*
 * Checks where a tax refund is paid once it has been advanced as a loan: it stays in the loan's
 * account while the loan runs, and may go elsewhere after that. A new bank with Marina logged in
 * is set up before each test. Some tests move the bank's clock on, so that planned payments
 * happen, and then read entries or instalments; others only look at what is planned or offered.
 */
import { beforeEach, expect, test } from 'vitest';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { contract } from '@/credit/contracting/back-end/sandbox';
import { CreditLineCodes as Line } from '@/credit/lines/codes';
import { linesOf } from '@/credit/lines/sandbox';
import {
  type Account,
  accountElsewhere,
  type Customer,
  openAccount,
  sendRefundTo,
  startSandbox,
  type TaxRefund,
} from '@/sandbox';
import { findRefund, scheduleRefund } from '@/services/tax-refund/operations';
import { actFor } from '../asking';

let bank: ReturnType<typeof startSandbox>['bank'];
let marina: Customer;
beforeEach(async () => {
  const sandbox = startSandbox();
  bank = sandbox.bank;
  marina = await sandbox.logIn('marina');
  // takeInAdvance has no step that signs the clauses, so they are signed beforehand.
  clausesOf(marina).areSigned = true;
});

async function takeInAdvance() {
  // With a single instalment, paying number 1 ends the whole loan, and with it the hold on the
  // refund.
  const body = { codigoLinhaCredito: Line.ANTECIPE_IRPF, valorSolicitado: 1_000, quantidadeParcela: 1, diaVencimento: 15 };
  await contract({ bank, customer: marina, body });
  return marina.loans[marina.loans.length - 1];
}

test('a tax refund that was advanced is paid into the account of the loan, and nowhere else until that is repaid', async () => {
  const [account] = marina.accounts;
  const elsewhere = {
    textoCodigoFormaPagamentoRestituicao: 'Outros Bancos',
    codigoTipoContaExterno: 1,
    codigoBancoAgendamento: '341',
  };
  // Counts anew at each call: 0 while the refund goes to another bank, 1 once it has to repay the
  // loan.
  const arriving = () => account.scheduled.filter(({ description }) => description === 'Restituição do IR').length;
  await scheduleRefund(elsewhere);
  expect(arriving()).toBe(0);
  const loan = await takeInAdvance();
  await expect(scheduleRefund(elsewhere)).rejects.toThrow('antecipou');
  expect([arriving(), (await findRefund()).restituicao]).toMatchObject([
    1,
    { textoCodigoFormaPagamentoRestituicao: 'Crédito em Conta' },
  ]);

  // Without any other money, the refund is there before the loan is debited.
  const { balance, overdraft = 0 } = account;
  // Spares the two plans that matter: the refund, known by its description, and the debit of the
  // loan, known by its contract.
  const others = () =>
    account.scheduled.filter(({ description, reference }) => description !== 'Restituição do IR' && reference !== loan.contract);
  // The list is read again in each of the four rounds, so a plan that turns up after another was
  // cancelled goes too.
  for (let month = 0; month < 4; month += 1) for (const plan of others()) plan.cancel();
  // The overdraft goes as well, or the instalment could be paid from it without the refund.
  bank.move({ from: account, amount: balance + overdraft, description: 'Saque' });
  bank.clock.advance(70);
  expect(loan.instalments[0].paidOn?.toDateString()).toBe(loan.instalments[0].due.toDateString());
});

test('while the refund repays an advance in one account, it is not offered in another one', async () => {
  const [first] = marina.accounts;
  const second = openAccount({ owner: marina, branch: '1234-5', number: '70001-0' });
  const offersIn = (account: Account) =>
    actFor({ user: marina.users[0], account }, () => linesOf(marina).some(({ code }) => code === Line.ANTECIPE_IRPF));
  expect([first, second].map(offersIn)).toEqual([true, true]);
  await takeInAdvance();
  expect([first, second].map(offersIn)).toEqual([true, false]);
});

test('a refund that repays an advance stays in its account, even if the Pix key that was chosen for it moves', async () => {
  const [first, second] = marina.accounts;
  await takeInAdvance();
  // The function differs from what is planned, so sendRefundTo cancels that plan and makes a new
  // one. It drops the function, because an advance is running. One entry in total also shows that
  // the first plan wasn't paid as well.
  sendRefundTo(bank, marina.taxRefund as TaxRefund, first, () => second);
  bank.clock.advance(80);
  const refunds = [first, second].map(({ entries }) => entries.filter(({ description }) => description === 'Restituição do IR'));
  expect(refunds.map(({ length }) => length)).toEqual([1, 0]);
});

test('once the advance is repaid, the refund can go to another bank', async () => {
  const loan = await takeInAdvance();
  bank.repay({ loan, from: marina.accounts[0], numbers: [1] });
  await scheduleRefund({
    textoCodigoFormaPagamentoRestituicao: 'Outros Bancos',
    codigoTipoContaExterno: 1,
    codigoBancoAgendamento: '341',
  });
  expect((await findRefund()).restituicao?.textoCodigoFormaPagamentoRestituicao).toBe('Outros Bancos');
});

test('a refund that another bank returns comes to the account with which it was sent there, and not to one that the customer shares', () => {
  const { bento } = bank.customers;
  const [user] = bento.users;
  const account = openAccount({ owner: bento, holder: user, branch: '1234-5', number: '70001-0' });
  // Only actFor names the new account; sendRefundTo is just told the one at the other bank.
  actFor({ user, account }, () =>
    sendRefundTo(bank, bento.taxRefund as TaxRefund, accountElsewhere(bento, { bank: 318, number: '1-9' })),
  );
  bank.clock.advance(80);
  // The length of the array has to match too, so this is the account's only entry.
  expect(account.entries).toMatchObject([{ description: 'Crédito devolvido' }]);
});
