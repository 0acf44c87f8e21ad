/*
 * Tests advances on purchase orders against the sandbox bank, partly by direct requests and partly
 * through the screens. advanceOrder walks through the whole flow up to the password and returns
 * the account with its earlier balance, so that each test can check whether money has moved.
 * Requests are in reais, but the sandbox's accounts count in cents.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without } from '@/journeys/testing';
import { dayText, leaveUnsigned, unsignedFor } from '@/sandbox';
import { enterAsCompany, givePassword, prepareCompanyCredit } from '../testing';
import { GIRO_CODE } from '../working-capital/operations';
import { contractAdvance, infoCredit, simulateAdvance } from './operations';
import { custodyScreens } from './screens';

prepareCompanyCredit(custodyScreens);

test('an advance has to be signed on the same day, and an order that guarantees a loan has none', async () => {
  const customer = await sandbox.logIn('aurora');
  const { bank } = sandbox;
  const ordersTo = async () => (await infoCredit()).valorTotalOrdens;
  const advance = () => contractAdvance({ numeroOrdem: 3103, valorSolicitado: 19_170 }, '112233');
  await advance();
  // Order 3103 is worth 21.300, so the total falls from 38.600 to 17.300 although the advance
  // still lacks a signature.
  expect(await ordersTo()).toBe(17_300);
  bank.clock.advance(1);
  // A day later the unsigned advance has lapsed, and the order counts again.
  expect(await ordersTo()).toBe(38_600);
  const terms = { owner: customer, account: customer.accounts[0], amount: 4_800_000, count: 12, monthlyRate: 2 };
  bank.lend({ ...terms, line: { code: GIRO_CODE, name: 'Capital de giro' }, guarantees: ['Duplicatas'] });
  // The loan now holds orders worth 33.800 as its guarantee, which leaves 38.600 - 33.800 = 4.800
  // to advance.
  expect(await ordersTo()).toBe(4_800);
  await expect(advance()).rejects.toThrow('não está mais disponível');
});

async function advanceOrder() {
  const entered = await enterAsCompany('CustodyBuyers');
  await press('Mercado Boa Safra');
  // Pressed before an order is chosen, to get the warning first.
  await press('Continuar');
  await see('Escolha o valor que você quer antecipar.');
  await press(/^(ok|fechar)$/i);
  await press(/^Ordem 3103/);
  await press('Continuar');
  await press('Ver proposta');
  await press('Li e concordo');
  await press('Antecipar R$ 19.170,00');
  await givePassword();
  return entered;
}

test("if the bank doesn't say whether somebody else has to sign an advance, it is asked before anybody is told that the money has arrived", async () => {
  // The money may not be announced without this field, so the screen has to learn about the
  // missing signature from findAdvance.
  gateway.at(contractAdvance, without('indicadorAssinaturaPendente'));
  const { account, before } = await advanceOrder();
  await see('Falta uma assinatura');
  expect(account.balance).toBe(before);
});

test("an advance that never arrives isn't taken for the one that a colleague has signed before", async () => {
  // The colleague's advance for the same order is added after the simulation but before this user
  // signs, so the lookup has something to confuse with the new one.
  gateway.at(simulateAdvance, async (pass) => {
    const reply = await pass();
    const order = { title: 'Antecipação', amount: 1_917_000, receiver: 'Aurora', reference: 'purchase order 3103' };
    leaveUnsigned(sandbox.bank.customers.aurora, { ...order, since: sandbox.bank.clock.now(), carryOut() {} });
    return reply;
  });
  // The request fails without telling whether the bank has carried it out.
  gateway.at(contractAdvance, answering(504));
  await advanceOrder();
  await see(/^Ainda não sabemos/);
});

test('a purchase order is advanced after two users have signed, and disappears from the list', async () => {
  const { customer, account, before } = await advanceOrder();
  await see('Falta uma assinatura');
  // The interest is only valid today.
  await see(new RegExp(`até ${dayText(sandbox.bank.clock.now())}`));
  await press('Ver outras ordens');
  await seeScreen('CustodyBuyers');
  // An order that waits for a signature is no longer offered, and this buyer has no other.
  await waitFor(() => expect(screen.queryByText('Mercado Boa Safra')).toBeNull());
  expect(account.balance).toBe(before);
  const [, second] = customer.users;
  sandbox.bank.signOrder(customer, unsignedFor(customer, second)[0], second);
  // The second signature pays out the 19.170 reais, which are 1_917_000 cents.
  expect(account.balance - before).toBe(1_917_000);

  // On its day the buyer pays the order, and the advance is paid back.
  const orders = () => account.entries.filter(({ description }) => description === 'Ordem de compra');
  const [advance] = account.owner.loans.slice(-1);
  sandbox.bank.clock.advance(61);
  // The buyer pays the full 21.300 for the advanced order too, and the loan is settled separately.
  expect(orders().map(({ amount }) => amount)).toEqual([1_250_000, 480_000, 2_130_000]);
  expect(advance.instalments[0].paidOn).toBeDefined();
});
