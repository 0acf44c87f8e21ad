/*
 * Tests confirming and cancelling transfers against the sandbox bank, mostly by comparing what the
 * accounts hold before and after. start logs in, has the bank validate a transfer and returns
 * helpers that request a code, confirm, replace answers and measure the debit. Balances are in
 * cents, while the amounts of a transfer are in whole units with decimals. Several tests lose or
 * replace an answer, to show that money moves once at most and that an unknown result isn't taken
 * for success.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { answering, hurry, lostAfter, pretendKit, standBefore, without } from '@/journeys/testing';
import { SMS_CODE, startSandbox } from '@/sandbox';
import { remittancesOf } from '../../../exchange/register/sandbox';
import { abroad, type Conta } from '../../frame/store';
import { gerarChaveLiberacaoTransferenciaRequest } from '../../phones/operations';
import type { Draft } from '../draft';
import { emptyTransfer } from '../flow';
import { INTERNAL, TO_BRAZIL } from '../kinds';
import {
  cancelarTransferencia,
  confirmaTransferencia,
  getListaTransferencias,
  getReciboComprovanteTransferencia,
  type Transfer,
  validaTransferencia,
} from '../operations';
import { prepareTransfer } from '../prepareTransfer';
import { cancelTransfer } from '../receipt/cancelTransfer';
import { BENEFICIARIES } from '../register/known';
import { findTransfer } from '../register/sandbox';
import { confirmTransfer } from './confirmTransfer';

beforeEach(KovUser.clear);
beforeEach(hurry);

/**
 * Prepares a transfer without confirming it. typed is spread last, so a test can override any
 * field, such as the date or the side that the amount applies to.
 */
async function start(kind = TO_BRAZIL, typed: Partial<Draft> = {}) {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  // The first account pays. The second one receives the transfer in the test within the bank.
  const [account, other] = bank.customers.helena.accounts;
  abroad.setState({ contaSelecionada: { siglaAgencia: 'MII', numeroConta: account.number } as Conta });
  const ready = (await validaTransferencia({
    siglaAgencia: 'MII',
    numeroConta: account.number,
    codigoTipoTransferencia: kind.code,
    tipoTransferencia: kind.type,
    moedaTransferencia: kind === TO_BRAZIL ? 'BRL' : 'USD',
    beneficiario: kind === TO_BRAZIL ? BENEFICIARIES[0] : BENEFICIARIES[3],
    dataValor: DateUtil.format(bank.clock.now(), 'YYYY-MM-DD'),
    valorTransferencia: Money.foreign(Money.cents(1000)),
    indicadorOrigemMoedaDebito: 'C',
    ...typed,
  })) as Transfer;
  // Read after validation and before confirmation. debited is a function, so it compares with the
  // balance at the time it is called.
  const before = account.balance;
  const navigation = { navigate: vi.fn(), popToTop: vi.fn() } as any;
  const phone = { codigoTelefoneHabilitadoCliente: 1, tipoTransferencia: kind.type, numeroAgenciaCliente: 'MII' };
  // Each call requests a new code before using one, so a second attempt doesn't depend on the code
  // of the first.
  async function confirm(key = SMS_CODE) {
    await gerarChaveLiberacaoTransferenciaRequest(phone);
    return confirmTransfer(ready, key, navigation);
  }
  return { ...standBefore(bank), bank, customer, ready, confirm, navigation, other, debited: () => before - account.balance };
}

test('the account is debited as confirmed, and the beneficiary receives the amount in reais, as a remittance', async () => {
  const { bank, ready, confirm, debited } = await start();
  const [marina] = bank.customers.marina.accounts;
  const before = marina.balance;
  // The beneficiary is to receive 1,000.00 reais. That costs 188.23, and the fee of 35 brings the
  // total to 223.23, which is the 22,323 cents debited below.
  expect(ready).toMatchObject({ valorDebito: 188.23, valorTarifa: 35, valorTotalTransferencia: 223.23 });
  expect(await confirm()).toBeDefined();
  expect([debited(), marina.balance - before]).toEqual([22_323, 100_000]);
  const [remittance] = remittancesOf(bank, bank.customers.marina);
  // The remittance shows 18,823 cents, the amount without the fee, since the fee never reaches the
  // beneficiary.
  expect(remittance).toMatchObject({ party: 'Helena Prado Costa', foreign: 18_823, total: 100_000 });
});

test('if the customer has chosen what leaves the account, that includes the fee; the data of the account counts', async () => {
  // The name is misspelt and the numbers lack their hyphens. The bank's answer has to bring the
  // holder's real name and the usual form of the numbers.
  const typed = { nomeBeneficiario: 'Mariana', textoAgenciaBeneficiario: '12345', textoContaBeneficiario: '456789' };
  const beneficiario = { ...BENEFICIARIES[0], ...typed };
  const { ready, confirm, debited } = await start(TO_BRAZIL, { indicadorOrigemMoedaDebito: 'D', beneficiario });
  const known = {
    nomeBeneficiario: 'Marina Duarte Alves',
    textoAgenciaBeneficiario: '1234-5',
    textoContaBeneficiario: '45678-9',
  };
  // The fee is inside the 1,000 here. It would otherwise be 1,035, and the debit would be 103,500
  // cents.
  expect(ready).toMatchObject({ valorTotalTransferencia: 1000, beneficiario: known });
  await confirm();
  expect(debited()).toBe(100_000);
});

test.each([
  ['C', 'what the beneficiary receives', [22_118, 100_000]],
  ['D', 'what leaves the account', [100_000, 518_311]],
] as const)('a scheduled transfer by %s keeps %s, and the rest follows the exchange rate of its day', async (side, _, moved) => {
  // Three days ahead, so confirming only schedules the transfer.
  const dataValor = DateUtil.format(DateUtil.addDays(new Date(), 3), 'YYYY-MM-DD');
  const { bank, ready, confirm } = await start(TO_BRAZIL, { indicadorOrigemMoedaDebito: side, dataValor });
  const { marina, helena } = bank.customers;
  await confirm();
  // Moves the bank past the chosen day, so that the transfer is carried out at that day's rate.
  // That rate is about 5.3711: 1,000.00 reais cost 186.18 plus 35, which is 221.18, and 1,000.00
  // less 35 becomes 5,183.11 reais.
  bank.clock.advance(4);
  const reference = String(ready.textoContrato);
  // Finds the entry with the contract number on both accounts. A missing entry counts as 0, so a
  // transfer that was never carried out fails the comparison.
  const amounts = [helena, marina].map(({ accounts: [{ entries }] }) =>
    Math.abs(entries.find((entry) => entry.reference === reference)?.amount ?? 0),
  );
  expect(amounts).toEqual(moved);
  // The stored transfer has to be updated too, with the amounts that really moved and not those
  // estimated when it was scheduled.
  expect(findTransfer(reference, helena, bank).transfer).toMatchObject({
    valorTotalTransferencia: amounts[0] / 100,
    valorCredito: amounts[1] / 100,
  });
});

test("a transfer can't be confirmed while nobody knows what leaves the account", async () => {
  const { at } = await start();
  const conta = { siglaAgencia: 'MII', numeroConta: '1', moeda: 'USD', dataAtualAgencia: '2026-12-31' } as unknown as Conta;
  const draft = { ...emptyTransfer(conta), beneficiario: BENEFICIARIES[0] };
  // The bank reports success but gives only a contract number. Without the amount that leaves the
  // account, the customer would confirm something they can't see.
  at(validaTransferencia, answering(200, { mensagemSucesso: true, objetoRetorno: { textoContrato: 'MII1' } }));
  await expect(prepareTransfer(draft, conta)).rejects.toThrow('quanto sai da conta');
});

test("a transfer isn't sent at yesterday's exchange rate, which the customer has read", async () => {
  const { bank, confirm, debited } = await start();
  // The transfer was validated the day before, so its rate is out of date when it is confirmed.
  bank.clock.advance(1);
  // Measured after the day has changed, so the comparison covers only what the confirmation does.
  const before = debited();
  await expect(confirm()).rejects.toThrow(/^A cotação mudou/);
  expect(debited()).toBe(before);
});

test('a transfer within the bank reaches the other branch without a fee', async () => {
  const { confirm, debited, other } = await start(INTERNAL);
  // Both amounts have to be equal: a fee would make the debit larger than the 100,000 cents that
  // arrive.
  const before = other.balance;
  await confirm();
  expect([debited(), other.balance - before]).toEqual([100_000, 100_000]);
});

test('an account in Brazil never receives another currency as if it were reais', async () => {
  // Fails while start validates the transfer, so there is nothing that could be confirmed.
  await expect(start(TO_BRAZIL, { moedaTransferencia: 'USD' })).rejects.toThrow('A conta do beneficiário é de outra moeda');
});

test('a wrong password moves no money, and the right one can follow', async () => {
  const { confirm, debited } = await start();
  await expect(confirm('999999')).rejects.toThrow('Código incorreto');
  // Checked before the second attempt, because afterwards a debit could no longer be traced to the
  // wrong code.
  expect(debited()).toBe(0);
  expect(await confirm()).toBeDefined();
});

test.each([
  ['today', 0, 22_323],
  ['for a later day', 3, 0],
])('if a response is lost a transfer %s is looked up, and never paid twice', async (_when, days, paid) => {
  const dataValor = DateUtil.format(DateUtil.addDays(new Date(), days), 'YYYY-MM-DD');
  const { at, sent, confirm, debited } = await start(TO_BRAZIL, { dataValor });
  // The bank carries out the request, but its answer doesn't arrive. confirmTransfer has to find
  // the transfer by asking the bank, not by sending it again.
  at(confirmaTransferencia, lostAfter);
  expect(await confirm()).toBeDefined();
  // Sent once in both cases. The later transfer has debited nothing yet, because the money leaves
  // on its day.
  expect([sent(confirmaTransferencia), debited()]).toEqual([1, paid]);
});

// Neither answer describes the transfer, so success can't depend on finding a contract number in
// it.
test.each([null, {}])(
  'a confirmation with %j counts too, because the bank says that it was successful',
  async (objetoRetorno) => {
    const { at, confirm } = await start();
    at(confirmaTransferencia, answering(200, { mensagemSucesso: true, objetoRetorno }));
    expect(await confirm()).toBeDefined();
  },
);

test("if nobody knows the result of a transfer, the list of transfers opens, and it isn't sent again unless the customer wants it", async () => {
  // Needed for the question at the end, which is answered by pressing a button on the screen.
  render(createElement(OverlayHost));
  const { at, sent, confirm, debited, navigation, customer, ready } = await start();
  at(confirmaTransferencia, answering(504));
  // The bank may describe what it has only checked.
  at(getReciboComprovanteTransferencia, answering(200, { mensagemSucesso: true, objetoRetorno: ready }));
  // A receipt that repeats the prepared transfer is no proof that it was made, so the result stays
  // unknown.
  expect(await confirm()).toBeUndefined();
  expect(navigation.navigate).toHaveBeenCalledWith('TransferenciasTimeLine');
  // The message names the total with the fee, 188.23 plus 35, as the customer saw it on the
  // button.
  expect(customer.saw.at(-1)).toMatch(/^Ainda não sabemos se “Transferir US\$\s223,23 para Marina .*”/);
  // Puts the sandbox's own answer back, so a second request would succeed and move money if it
  // were sent.
  at(confirmaTransferencia);
  // Not awaited yet, because it waits for the customer's answer to the question.
  const again = confirm();
  fireEvent.click(await screen.findByText('Não fazer de novo'));
  expect(await again).toBeUndefined();
  // Still one request, the one that got no clear answer: the question comes before anything is
  // sent again.
  expect([sent(confirmaTransferencia), debited()]).toEqual([1, 0]);
});

test('a cancelled transfer whose answer got lost is in no list any more', async () => {
  render(createElement(OverlayHost));
  // A later day, so that the transfer is still waiting and can be cancelled.
  const dataValor = DateUtil.format(DateUtil.addDays(new Date(), 3), 'YYYY-MM-DD');
  const { at, ready, confirm } = await start(TO_BRAZIL, { dataValor });
  await confirm();
  const cancel = async () => {
    // Starts cancelling without waiting for it, since it goes on only after the button is pressed.
    // The selector picks the text inside a button, as the same words may stand elsewhere in the
    // dialog.
    const cancelled = cancelTransfer(ready.textoContrato as string);
    fireEvent.click(await screen.findByText('Cancelar transferência', { selector: '[role=button] *' }));
    return cancelled;
  };
  // The request fails and the transfer is still in the list, so it doesn't count as cancelled.
  at(cancelarTransferencia, answering(504));
  expect(await cancel()).toBe(false);
  // While a transfer is being made, the bank lists it without its number.
  at(getListaTransferencias, without('textoContrato'));
  // An entry without its number may be this very transfer. Not finding the number is then no proof
  // that it is gone.
  expect(await cancel()).toBe(false);
  // With the full list back, the transfer's absence can be trusted as an answer.
  at(getListaTransferencias);
  at(cancelarTransferencia, lostAfter);
  // The cancellation took place although its answer was lost, and the list without the transfer
  // confirms it.
  expect(await cancel()).toBe(true);
});
