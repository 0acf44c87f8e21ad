/*
 * Checks the rules that tie the sandbox bank's contracts together. A test starts its own bank,
 * changes one contract, often lets days pass with bank.clock, and then looks at another contract,
 * either in the bank's records or through the operations under `@/`. Those operations answer for
 * the customer who logged in last. live lets days go by and, like audit, returns a list that
 * should be empty. Tests that depend on the calendar set the system time before they start the
 * bank, and afterEach puts the real time back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { slipOf } from '@/cards/invoices/model/records/sandbox';
import { checkCustomerBlock } from '@/cards/request/operations';
import { requestCardData } from '@/cards/store/operations';
import { shift } from '@/core/date/shift';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { getBidQuota, offerBid } from '@/credit/consortium/operations';
import { listCreditLetters } from '@/credit/consortium/supplier/operations';
import { contract } from '@/credit/contracting/back-end/sandbox';
import { listCreditOperations } from '@/credit/contracts/operations';
import { removeProposal, waitingProposalsOf } from '@/credit/contracts/sandbox';
import { listInfoBuyers } from '@/credit/custody/operations';
import { CreditLineCodes as Line } from '@/credit/lines/codes';
import { getCreditLinesForClient } from '@/credit/lines/operations';
import { findLoans } from '@/credit/loans/widget/operations';
import { consultOverdraftLimit } from '@/credit/overdraft/operations';
import { faseList, stateList } from '@/credit/real-estate/constants';
import { getSimulateParcel, listHomes } from '@/credit/real-estate/homes/operations';
import { createProposal, setPhase } from '@/credit/real-estate/register/sandbox';
import { sendProposal } from '@/credit/real-estate/sending/operations';
import { listSuggestions } from '@/credit/real-estate/simulation/operations';
import { requestListBankableItems } from '@/credit/rural/funding/operations';
import { requestFinancingObjects } from '@/credit/rural/simulation/operations';
import { realizarSolicitacaoLiberacaoSemiautomatizada as releaseAll } from '@/credit/rural-release/operations';
import { postSimulation } from '@/credit/vehicles/operations';
import { getOffer } from '@/credit/working-capital/operations';
import { listarContasCaptalizacao } from '@/insurance/bonds/operations';
import { PAYMENT_CODES } from '@/insurance/bonds/records';
import { CODE_FORMPAYMENT, listQuotePayments } from '@/insurance/personal-items/quote/operations';
import { listCards } from '@/payments/checkout/cards/operations';
import { consultInstallment } from '@/pix/payment/credit/operations';
import {
  addUp,
  audit,
  consortium,
  futureEntriesOf,
  type Invoice,
  invoicesOf,
  openInstalments,
  owedToBuilder,
  payrollMarginOf,
  reais,
  startSandbox,
  wireDay,
} from '@/sandbox';
import { findMargin } from '@/services/employee-assistance/operations';
import { live } from './bank/audit';
import { missNext } from './bank/products/dues';

// What one contract changes about another one.

afterEach(() => void vi.useRealTimers());

/**
 * All phases but the hiring, so that a proposal can be completed up to that point.
 */
const { HIRING: _, ...OTHER_PHASES } = faseList;

test('a flat that the bank has paid costs nothing more when its loan is repaid, and what was paid twice comes back', async () => {
  const { bank, logIn } = startSandbox();
  const marina = await logIn('marina');
  const { homes, accounts, loans, cards } = marina;
  // Invoices that stay unpaid for a month stop new credit, and a month is about to pass.
  for (const card of cards) card.isDebitedAutomatically = true;
  const [home] = homes;
  const [account] = accounts;
  const { numeroSimulacao } = await getSimulateParcel({ numeroContrato: home.contract });
  // What is owed on the day of the simulation. Part of it is paid in the 31 days that follow, so
  // the loan comes to more than the builder still has to get, and the difference must come back as
  // a refund.
  const calculated = owedToBuilder(home);
  bank.clock.advance(31);
  const proposal = createProposal(bank, marina, numeroSimulacao ?? '');
  for (const phase of Object.values(OTHER_PHASES)) setPhase(proposal, phase, stateList.COMPLETED);
  const tooMuch = calculated - owedToBuilder(home);
  // Without a difference there would be no refund to look for, and the test would prove nothing.
  expect(tooMuch).toBeGreaterThan(0);
  await sendProposal({ numeroProposta: String(proposal.number) });
  bank.clock.advance(1);
  bank.signOrder(marina, marina.unsigned[0], marina.users[0]);
  bank.clock.advance(1);
  expect(
    account.entries.find(({ meaning, counterpart }) => meaning === 'refund' && counterpart === home.payments.counterpart),
  ).toMatchObject({ amount: tooMuch });

  const loan = loans[loans.length - 1];
  expect((await listHomes()).listaImoveis).toMatchObject([{ numeroContrato: loan.contract }]);
  // Paying all open instalments ends the loan. The flat then leaves the answer, in which the list
  // is missing rather than empty.
  bank.repay({ loan, numbers: openInstalments(loan).map(({ number }) => number) });
  expect((await listHomes()).listaImoveis).toBeUndefined();
});

test('whoever owes an instalment for a month reads the same reason wherever they ask for credit', async () => {
  const { bank, logIn } = startSandbox();
  const owner = await logIn('marina');
  bank.lend({ owner, line: { code: 1, name: 'Outro' }, amount: 100_000, count: 9, monthlyRate: 1 });
  // Long enough for the first instalment to fall due and then stay unpaid for more than a month.
  bank.clock.advance(65);
  // The second line names the contract by its line, “Outro”, so the customer knows what to pay.
  const reason = /parcelas de empréstimo vencidas há mais de um mês\nPara ter crédito novo, pague .* de: Outro/;
  await expect(getCreditLinesForClient()).rejects.toThrow(reason);
  await expect(
    consultInstallment({ valorSolicitado: 100, codigoTipoChavePagamentoInstantaneo: 1, hasTaxas: true }),
  ).rejects.toThrow(reason);
  const { valorLimiteAtual, valorLimiteMaximo } = await consultOverdraftLimit();
  // The overdraft isn't refused but frozen: the limit stays, and the highest one on offer is the
  // same, so it can't be raised.
  expect(valorLimiteMaximo).toBe(valorLimiteAtual);
  // This operation doesn't throw. It answers with a flag and gives the reason as text.
  expect(await checkCustomerBlock()).toMatchObject({ indicadorBloqueio: 'S', textoMotivo: expect.stringMatching('de: Outro') });
  const home = {
    valorImovel: '50000000',
    valorSolicitado: '10000000',
    prazo: 360,
    tipoImovel: '1',
    siglaUf: 'MG',
    codigoMunicipio: 1,
  };
  await expect(listSuggestions(home)).rejects.toThrow(reason);
  await expect(postSimulation({} as never)).rejects.toThrow(reason);
});

test('companies and farmers who owe an instalment for a month get no credit either', async () => {
  const { bank, logIn } = startSandbox();
  const { aurora, sebastiao } = bank.customers;
  const terms = { line: { code: 1, name: 'Outro' }, amount: 100_000, count: 1, monthlyRate: 1 };
  // Lent while nobody is late yet. The same terms are refused at the end of the test.
  for (const owner of [aurora, sebastiao]) bank.lend({ owner, ...terms });
  bank.clock.advance(65);
  const reason = /vencidas há mais de um mês/;
  await logIn('aurora');
  await expect(getOffer({ codigoLinhaCredito: Line.CAPITAL_DE_GIRO })).rejects.toThrow(reason);
  await expect(listInfoBuyers()).rejects.toThrow(reason);
  // The operations below belong to the farmer, so he has to log in before they are called.
  await logIn('sebastiao');
  await expect(requestFinancingObjects()).rejects.toThrow(reason);
  await expect(requestListBankableItems({ indicadorPecuaria: 'N' })).rejects.toThrow(reason);
  await expect(releaseAll({ numeroUnicoOperacao: 60_101 })).rejects.toThrow(reason);
  // The bank itself refuses as well, so the rule holds for loans that don't come through an
  // operation.
  expect(() => bank.lend({ owner: sebastiao, ...terms })).toThrow(reason);
});

test('the home and the list of loans count the same instalments, also if the interest until the first one is paid apart', async () => {
  const { bank, logIn } = startSandbox();
  const owner = await logIn('dalva');
  // The first instalment is due in six months. With paysGrace the interest until then is a payment
  // of its own, so two instalments count as three.
  const terms = { amount: 100_000, count: 2, monthlyRate: 1, firstDue: shift(bank.clock.now(), 6, 'M'), paysGrace: true };
  bank.lend({ owner, line: { code: 1, name: 'Outro' }, ...terms });
  const [onHome] = (await findLoans()).operacoes?.listaOperacao ?? [];
  const [listed] = (await listCreditOperations()).listaOperacao ?? [];
  expect(onHome.quantidadeParcelaContrato).toBe(3);
  // The entry in the list must repeat each field of the one on the home with the same value, and
  // adds the code of the line.
  expect(listed).toMatchObject({ ...onHome, codigoLinhaCredito: 1 });
});

test('whoever leaves two card invoices unpaid gets no credit and buys nothing with that card until the minimum is paid', async () => {
  vi.setSystemTime(new Date(2027, 0, 12, 12));
  const { bank, logIn } = startSandbox();
  const bento = await logIn('bento');
  const { cards, loans } = bank.actAs(bento.users[0], () => ({ cards: bento.cards, loans: bento.loans }));
  // Missed instalments would stop his credit too. Without loans, only the card invoices can be the
  // reason.
  loans.length = 0;
  const [card] = cards;
  const buy = () => bank.charge({ card, amount: 1_000, description: 'Mercado' });
  /** In how many lists of ways to pay the card is. */
  const offers = async () => {
    const { listaCartao = [] } = await listarContasCaptalizacao({ cpf: '1' });
    const { formasPagamento = [] } = await listQuotePayments({} as never);
    // Three flags, of which the true ones are counted: 3 means that the card is offered
    // everywhere, 0 nowhere. For the quote it isn't enough that cards are a way to pay, there must
    // be an item under it.
    return [
      listaCartao.some(({ codigoFormaPagamento }) => codigoFormaPagamento === PAYMENT_CODES.card),
      formasPagamento.some(({ codigoFormaPagamento, itens }) => codigoFormaPagamento === CODE_FORMPAYMENT.card && itens?.length),
      (await listCards()).some(({ numeroPlastico }) => String(numeroPlastico).endsWith(card.ending)),
    ].filter(Boolean).length;
  };
  // Credit, a purchase and all three lists work at first, so the refusals below come from the 31
  // days without payment.
  await getCreditLinesForClient();
  buy();
  expect(await offers()).toBe(3);
  bank.clock.advance(31);
  await expect(getCreditLinesForClient()).rejects.toThrow(
    /faturas de cartão vencidas há mais de um mês\nPara ter crédito novo, pague em “Faturas” .* de: Kovara Ouro final 4821/,
  );
  expect(buy).toThrow('Este cartão tem faturas vencidas há mais de um mês');
  expect(await offers()).toBe(0);
  const { contasCartao = [] } = await requestCardData();
  expect(contasCartao[0].cartoesPrincipais?.[0].valorLimiteDisponivel).toBe('0,00');
  // The latest invoice that has a minimum. Paying just that amount must be enough to lift the
  // block.
  const last = invoicesOf(card, bank.clock.now()).findLast(({ minimum }) => minimum > 0);
  if (last) bank.payInvoice({ card, due: last.due, amount: last.minimum });
  // No expectation is needed here: either call would throw if the card were still blocked.
  await getCreditLinesForClient();
  buy();
});

test('a signed loan that waits for documents uses its limit until it is too late for them', async () => {
  const { bank, logIn } = startSandbox();
  const customer = await logIn('marina');
  clausesOf(customer).areSigned = true;
  const ask = () =>
    contract(
      { bank, customer, body: { codigoLinhaCredito: Line.ANTECIPE_IRPF, valorSolicitado: 15_000, quantidadeParcela: 1 } },
      true,
    );
  // A year passes below, and card invoices left unpaid in it would stop the later request for
  // another reason.
  for (const card of customer.cards) card.isDebitedAutomatically = true;
  await ask();
  // The first request is only waiting, not yet a loan, but it already takes up the limit.
  await expect(ask()).rejects.toThrow('Valor acima do seu limite');
  // After a year it is too late for the documents. The old proposal gives its limit back and
  // disappears, so the new one is the only one waiting.
  bank.clock.advance(366);
  await ask();
  expect(waitingProposalsOf(customer)).toHaveLength(1);
});

test('a loan whose documents arrive weeks after the signature costs what was signed', async () => {
  const { bank, logIn } = startSandbox();
  const customer = await logIn('marina');
  clausesOf(customer).areSigned = true;
  // Two months ahead, so that the first instalment is still to come when the documents arrive
  // after 14 days.
  const dataPrimeiroParcela = wireDay(shift(bank.clock.now(), 2, 'M'));
  const body = { codigoLinhaCredito: Line.ACESSIBILIDADE, valorSolicitado: 9_000, quantidadeParcela: 12, dataPrimeiroParcela };
  // The total as it was at the signature, kept to be compared with the loan that is made two weeks
  // later.
  const { valorTotalSomatorioParcela } = await contract({ bank, customer, body }, true);
  bank.clock.advance(14);
  const [proposal] = waitingProposalsOf(customer);
  // The test releases the proposal by itself. That puts the new loan at the end of the customer's
  // loans, where it is looked up below.
  proposal.release();
  removeProposal(customer, proposal);
  const [{ instalments }] = customer.loans.slice(-1);
  expect(reais(addUp(instalments.map(({ amount }) => amount)))).toBe(valorTotalSomatorioParcela);
  expect(audit(bank)).toEqual([]);
});

test("a card can't pay its own invoice", () => {
  const { bank } = startSandbox();
  const [card] = bank.customers.marina.cards;
  // Something must still be owed on the invoice, so that the refusal can only be about paying with
  // the card.
  const invoice = invoicesOf(card, bank.clock.now()).find(({ total, paid }) => total > paid) as Invoice;
  const slip = slipOf(invoice, bank);
  expect(() => bank.slips.pay({ slip, from: { card }, amount: 1000 })).toThrow('Um cartão não paga faturas');
});

test('whoever has paid for a consortium gets its letter, and a bid only costs what is still owed', () => {
  // Each half of the test needs an untouched quota, as the first one pays its quota off. The price
  // is what has been paid plus what is owed.
  const begin = () => {
    const { bank } = startSandbox();
    const { quotas, accounts } = bank.customers.marina;
    bank.move({ to: accounts[0], amount: 9_000_000, description: 'Depósito' });
    const quota = quotas.find(({ letter }) => !letter) as consortium.Quota;
    return { bank, quota, price: consortium.owedOf(quota) + consortium.paidOf(quota), owed: consortium.owedOf(quota) };
  };
  const first = begin();
  first.bank.payQuota(first.quota, first.owed);
  expect(first.quota.letter).toBeDefined();

  const { bank, quota, price, owed } = begin();
  bank.payQuota(quota, 1_000_000);
  expect(quota.letter).toBeUndefined();
  // The bid is for all that was owed before the 1,000,000 were paid, so it is 1,000,000 too high.
  // Only the rest may be taken, which makes the sum paid equal to the price.
  bank.payBid(quota, { assembly: 1, date: bank.clock.now(), amount: owed, percent: 90, lowers: 'P', state: 'OFERTADO' });
  expect(consortium.paidOf(quota)).toBe(price);
});

test('a winning bid pays no insurance for the months that it removes', () => {
  const { bank } = startSandbox();
  const [account] = bank.customers.marina.accounts;
  bank.move({ to: account, amount: 9_000_000, description: 'Depósito' });
  // Of the instalment of 29,610, 360 are the insurance premium and 29,250 go towards the quota.
  const about = { kind: 'Serviços', group: 7009, number: 900, goods: 'VIAGEM', insurance: { amount: 900_000, premium: 360 } };
  const quota = bank.joinConsortium({ ...about, account, instalment: 29_610, months: 36 });
  const bid = { assembly: 1, date: bank.clock.now(), percent: 30, lowers: 'P', state: 'OFERTADO' } as const;
  // If the bid lowers the instalment: 35 months of 29,250 are 1,023,750, less 292,500 leaves
  // 731,250, which over 35 months is 20,893 and with the premium 21,253. If it removes months
  // instead, 10 of the 35 go and 25 remain.
  expect(consortium.afterBid(quota, 10 * 29_250)).toEqual({ instalment: 21_253, months: 25 });
  bank.payBid(quota, { ...bid, amount: 10 * 29_250 });
  // With “P” the bid shortens the quota, and the instalment stays as it was.
  expect([consortium.monthsLeft(quota), consortium.instalmentOf(quota)]).toEqual([25, 29_610]);

  const { balance } = account;
  bank.payBid(quota, { ...bid, lowers: 'V', amount: 900_000 });
  // The bid offers 900,000, but 25 months of 29,250 are only 731,250, and no more leaves the
  // account. The premiums of those months, 25 times 360, aren't charged.
  expect([consortium.owedOf(quota), balance - account.balance]).toEqual([0, 25 * 29_250]);
  expect(audit(bank)).toEqual([]);
});

/** Marina offers as much as she can at the next month's assembly. */
async function bidNextMonth() {
  const { bank, logIn } = startSandbox();
  const { quotas, accounts } = await logIn('marina');
  const quota = quotas.find(({ letter }) => !letter) as consortium.Quota;
  const key = { codigoGrupo: quota.group, codigoCota: quota.number };
  const { numeroAssembleia, valorMinimoLance: least, valorMaximoLance: most } = await getBidQuota(key);
  // Assemblies are counted from the one that the quota reports, so 1 is the one after it.
  const offer = (later: number, valorLanceOfertado: number) => {
    const bid = { valorLanceOfertado, percentualLanceOfertado: 90, codigoModoSimulacao: 'V', codigoAbatimento: 'P' };
    return offerBid({ ...key, ...bid, numeroAssembleia: numeroAssembleia + later }, '11223344');
  };
  await offer(1, most);
  return { bank, accounts, quota, offer, least, most };
}

test('bids for several assemblies all count until one of them wins', async () => {
  const { bank, accounts, quota, offer, least, most } = await bidNextMonth();
  bank.move({ to: accounts[0], amount: 9_000_000, description: 'Depósito' });
  await offer(2, most);
  // Replaces the earlier bid for the same assembly, which is why two bids are open and not three.
  await offer(1, least);
  const open = () => quota.bids.filter(({ state }) => state === 'OFERTADO').length;
  expect(open()).toBe(2);
  expect(live(bank, 32)).toEqual([]);
  // The lowest bid has lost at the first assembly, and the one for the next assembly is still
  // open.
  expect([open(), quota.letter]).toEqual([1, undefined]);
  await offer(3, most);
  expect(live(bank, 62)).toEqual([]);
  // The win clears the other bids away, so that only the winning one is left beside the new
  // letter.
  expect([quota.bids.map(({ state }) => state), quota.letter]).toEqual([['CONTEMPLADO'], expect.any(Number)]);
});

test('a bid is among the future entries until the assembly decides', async () => {
  const { bank, accounts, quota } = await bidNextMonth();
  bank.move({ to: accounts[0], amount: 9_000_000, description: 'Depósito' });
  const announced = () =>
    futureEntriesOf(accounts[0], bank.clock.now()).filter(({ description }) => description === 'Lance, se vencer');
  // Announced as money that will leave the account, hence the minus.
  expect(announced()).toMatchObject([{ amount: -(quota.bids[0]?.amount ?? 0) }]);
  expect(live(bank, 32)).toEqual([]);
  // Once the bid has won, nothing is left to announce.
  expect([quota.bids[0]?.state, announced()]).toEqual(['CONTEMPLADO', []]);
});

test('while an instalment is missing, a consortium quota neither wins nor is paid ahead, and its letter of credit pays nobody', async () => {
  const { bank, accounts, quota } = await bidNextMonth();
  missNext(quota.payments);
  // There is plenty of money, so the refusal and the lost bid below must come from the missing
  // instalment.
  bank.move({ to: accounts[0], amount: 9_000_000, description: 'Depósito' });
  expect(() => bank.payQuota(quota, consortium.owedOf(quota))).toThrow('suspensa');
  bank.clock.advance(32);
  // The highest possible bid loses here, although the same bid wins in the test before.
  expect([quota.bids[0]?.state, quota.letter]).toEqual(['NAO_CONTEMPLADO', undefined]);

  // Compares with the letter that the quota has at the time of the call, so it only tells
  // something after the award.
  const canPay = async () =>
    (await listCreditLetters()).listaCartaCredito?.some((each) => each.numeroAutorizacaoFaturamento === quota.letter);
  // Gives the quota its letter directly, since it can't win one at an assembly while it is behind.
  consortium.award(quota);
  expect(await canPay()).toBe(false);
  // Once the dues are taken up again, the same letter can pay.
  bank.resumeDues(quota.payments);
  expect(await canPay()).toBe(true);
});

test.each([
  ['marina', 'another employer'],
  ['otavio', 'a company with an account here, which pays the bank'],
  ['teresa', 'the bank itself'],
])("%s's salary comes from %s, and is announced without what is kept of it for loans", (name) => {
  // The first instalment is due on 4 February, a day before the salary.
  vi.setSystemTime(new Date(2027, 0, 4, 12));
  const { bank } = startSandbox();
  const { [name]: owner, aurora } = bank.customers;
  const wage = owner.salary?.next?.amount ?? 0;
  // Without a date the loan has to fit the payroll margin. With one it counts as made earlier, and
  // the margin doesn't stop it.
  const borrow = (amount: number, date?: Date) =>
    bank.lend({
      owner,
      amount,
      date,
      count: 3,
      monthlyRate: 1.5,
      deduction: 'Desconto em folha',
      line: { code: 1, name: 'Consignado' },
    });
  const loan = borrow(wage);
  // Three instalments for three wages would each take at least a whole wage, which is more than
  // the margin allows.
  expect(() => borrow(3 * wage)).toThrow('margem');
  // This loan was made before, with a higher salary.
  const beyond = borrow(3 * wage, bank.clock.now());
  // Fifty days from 4 January end on 23 February, so one instalment and the salary of 5 February
  // fall within them.
  expect([...live(bank, 50), ...audit(bank)]).toEqual([]);
  const { instalment } = loan;
  // Only the instalment of the first loan is kept. The larger loan gets nothing from this salary,
  // so it still has all three instalments open.
  expect(owner.accounts[0].entries.findLast(({ description }) => description === 'Salário')?.amount).toBe(wage - instalment);
  expect([loan, beyond].map((each) => openInstalments(each).length)).toEqual([2, 3]);
  const kept = aurora.accounts[0].entries.flatMap(({ reference, amount }) => (reference === loan.contract ? amount : []));
  // Only for the employer with an account here can the transfer to the bank be seen: one entry,
  // with the loan's contract as its reference.
  expect(kept).toEqual(name === 'otavio' ? [-instalment] : []);
});

test('loans only count on what a salary brings every month, and not on a 13th salary, a share in profits or overtime', async () => {
  // In September, salaries rise.
  vi.setSystemTime(new Date(2026, 9, 25, 12));
  const { bank, logIn } = startSandbox();
  const teresa = await logIn('teresa');
  // Both figures go into one text, and equal texts collapse in the set. A single one left means
  // that neither figure changed in ten readings.
  const margins = new Set<string>();
  for (let month = 0; month < 10; month += 1) {
    const { valorMargemConsignavel } = await findMargin({ matricula: teresa.employee?.registration ?? '' });
    margins.add(`${payrollMarginOf(teresa)} ${valorMargemConsignavel}`);
    // The last reading is 270 days after 25 October 2026, on 22 July 2027, so the next rise in
    // September stays out of it.
    bank.clock.advance(30);
  }
  // Both figures must start with a digit other than 0, or a margin that is constantly nothing
  // would pass too.
  expect([...margins]).toEqual([expect.stringMatching(/^[1-9]\d+ [1-9]/)]);
});

test("what a company has kept of a salary is still paid to the bank if that wasn't possible on the day, and not by the customer", () => {
  vi.setSystemTime(new Date(2027, 0, 4, 12));
  const { bank } = startSandbox();
  const { otavio: owner, aurora } = bank.customers;
  const [from] = aurora.accounts;
  const line = { code: 1, name: 'Consignado' };
  const loan = bank.lend({ owner, amount: 100_000, count: 3, monthlyRate: 1.5, deduction: 'Desconto em folha', line });
  // The instalment is due on the 4th, and the company gets money on the 5th, just before it pays the salary.
  bank.clock.at(new Date(2027, 1, 3, 23), () => bank.move({ from, amount: from.balance + from.overdraft, description: 'Saque' }));
  // Months count from 0, so this is 5 February. The withdrawal on the evening of the 3rd takes the
  // overdraft as well, which leaves nothing for the instalment on the 4th.
  bank.clock.at(new Date(2027, 1, 5, 4), () => bank.move({ to: from, amount: 10_000_000, description: 'Depósito' }));
  // The days are counted from 4 January: 31 lead to 4 February, when nothing could be paid, and
  // one more to the 5th, when the company has money again.
  const open = [31, 1].map((days) => {
    bank.clock.advance(days);
    return openInstalments(loan).length;
  });
  expect(open).toEqual([3, 2]);
  const salary = owner.accounts[0].entries.findLast(({ description }) => description === 'Salário');
  // The salary is reduced by the instalment just once, although the bank gets its money a day
  // late.
  expect(salary).toMatchObject({ amount: 318_000 - loan.instalment });
});

test('an invoice that is debited automatically is announced without what the customer has scheduled before', () => {
  const { bank } = startSandbox();
  const { cards, accounts } = bank.customers.marina;
  const [[card], [account]] = [cards, accounts];
  // Makes sure that the invoice comes to more than the 20,000 that are scheduled below.
  bank.charge({ card, amount: 50_000, description: 'Loja' });
  const closed = () => invoicesOf(card, bank.clock.now()).find(({ state, total }) => state === 'FECHADA' && total >= 50_000);
  // The invoice closes only as days pass, and its state is worked out anew for the date of each
  // call.
  while (!closed()) bank.clock.advance(1);
  const invoice = closed() as Invoice;
  bank.slips.pay({ slip: slipOf(invoice, bank), from: { account }, date: invoice.due, amount: 20_000 });
  card.isDebitedAutomatically = true;
  const debits = futureEntriesOf(account, bank.clock.now()).filter(({ meaning }) => meaning === 'invoice');
  // Together both debits make up the invoice. With a total of 50,000 they would be 20,000 as
  // scheduled and 30,000 for the automatic one.
  expect(debits.map(({ amount }) => amount)).toEqual([-20_000, 20_000 - invoice.total]);
  expect(live(bank, 8)).toEqual([]);
});
