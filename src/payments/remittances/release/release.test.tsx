/*
 * Tests the release from the password to the result against the sandbox bank. start logs in the
 * first user and puts a gateway before the bank, whose answers a test can replace for a single
 * operation. batch finds a sample by the start of its description, and release signs one or more
 * of them through the real password field. Signing as the second employee takes an enter(2) in
 * between.
 */
import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { answering, hurry, layOutAtOnce, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { agreementsOf } from '../../agreements/sandbox';
import SpecialReleaseScreen from '../list/SpecialReleaseScreen';
import { getBatch, getQualifiedCustomer, getReleaseSummary, listBatches, releaseBatch } from '../record/operations';
import { aroundToday, debitPeriod } from '../record/period';
import { outcomeOf } from './outcome';
import { noResponses, releaseBatches } from './release';

beforeEach(hurry);
// Gives back the real clock after a test that has set the date.
afterEach(() => void vi.useRealTimers());
configure({ asyncUtilTimeout: 1_000_000 });
layOutAtOnce();

async function start() {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  // Changes the user within the same bank, so signatures made before are still there.
  const enter = (user: number) => {
    KovUser.clear();
    return logIn('aurora', user);
  };
  const [account] = (await enter(1)).accounts;
  // The password field and the messages are looked up on the screen, so their host has to be
  // rendered before a release starts.
  render(<OverlayHost />);
  return { customer, bank, account, enter, gateway: standBefore(bank) };
}

/**
 * Searches the 60 days around today and loads the batch anew each time, so its state is current.
 * Undefined if no description matches.
 */
async function batch(name: string) {
  const { listaLotes = [] } = await listBatches(debitPeriod(aroundToday()));
  return listaLotes.filter(({ descricaoLote }) => descricaoLote.startsWith(name))[0];
}

async function release(...names: string[]) {
  return sign(releaseBatches(await Promise.all(names.map(batch))));
}

/**
 * Takes the promise of a release that is already running. Awaiting it before the password is
 * entered would never end, because the release itself waits for the password.
 */
async function sign<A>(ending: Promise<A>) {
  const field = await screen.findByLabelText('Senha de 6 dígitos');
  fireEvent.change(field, { target: { value: '112233' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  return ending;
}

test("only the second employee's signature moves money: today's payments at once, later ones on their date, and no more than available", async () => {
  // All payments are in the same month, so their fees are debited together.
  vi.setSystemTime(new Date(2027, 0, 6, 12));
  const { bank, account, enter } = await start();
  const marks = vi.spyOn(KovReinforcementAnimation, 'hide');
  // Taken before the first signature, as both later balances are compared with it.
  const before = account.balance;
  const all = ['Fornecedores', 'Fornos', 'Queijos'];

  // The first of two signatures leaves all three batches pending, and the balance is still
  // untouched further down.
  const first = await release(...all);
  expect(first?.pendingSignature.map(({ pendencyNumber }) => pendencyNumber)).toEqual(all.map(() => expect.any(Number)));
  expect(marks.mock.lastCall?.[0]).toBe(true);
  // The same employee can't give the second signature as well.
  expect((await release('Fornecedores'))?.errors[0].message).toMatch(/Você já assinou/);
  expect(marks.mock.lastCall?.[0]).toBe(false);
  expect(account.balance).toBe(before);

  await enter(2);
  const second = (await release(...all)) ?? noResponses();
  // "Fornecedores" is due today and paid at once, "Queijos" is due in three days. "Fornos" is
  // missing here because it costs more than the account has.
  expect(second.released.map(({ situacao }) => situacao)).toEqual(['Pago', 'Agendado']);
  expect(second.errors.map(({ message }) => message)).toEqual(['A conta não tem saldo para este lote.']);
  expect(outcomeOf(second).kind).toBe('notice');
  // The four payments of "Fornecedores": 128_450 + 43_290 + 31_800 + 90_000.
  expect(account.balance).toBe(before - 293_540);
  // "Queijos" consists of two payments, a TED and a slip.
  expect(account.scheduled.filter(({ description }) => description === 'Pagamento em lote')).toHaveLength(2);

  // Refused on its own, the batch leads to a message and no result. Above, the same refusal was
  // listed because other batches had been signed.
  expect(await release('Fornos')).toBeUndefined();
  await screen.findByText(/Nada foi liberado/);

  // On Saturday the bank only pays the slip. The TED leaves on Monday.
  bank.clock.advance(3);
  // From Wednesday the 6th to Saturday the 9th, the day on which the batch is due.
  expect((await batch('Queijos')).situacao).toBe('Agendado');
  bank.clock.advance(2);
  expect((await batch('Queijos')).situacao).toBe('Pago');
  // The batch's day has passed, so it would be debited today.
  const { numeroLote } = await batch('Fornos');
  expect(await getReleaseSummary({ numerosLote: [numeroLote] })).toMatchObject({
    debitDate: '11/01/2027',
    lotes: [{ dataDebito: '11/01/2027' }],
  });
  // The fee package includes the four transfers, but not the two slips.
  expect(account.scheduled.find(({ description }) => description === 'Tarifas de convênios')).toMatchObject({ amount: 120 });
});

test("if the response to a signature is lost it's looked up; if the result stays unknown, customers are asked before they sign again", async () => {
  const { gateway } = await start();
  // The request passes through to the bank and only its answer is replaced, so the signature
  // exists. The lookup finds it and the batch counts as pending.
  gateway.at(releaseBatch, async (pass) => ({ ...(await pass()), status: 504, text: '' }));
  expect((await release('Fornecedores'))?.pendingSignature).toHaveLength(1);

  // One signature has reached the bank, the other one hasn't.
  gateway.at(getBatch, answering(503));
  const marks = vi.spyOn(KovReinforcementAnimation, 'hide').mockClear();
  const responses = (await release('Queijos')) ?? noResponses();
  expect(responses.unknown).toHaveLength(1);
  expect(outcomeOf(responses).title).toBe('Liberação sem confirmação');
  // This answer comes without passing the request on, so the bank never gets the signature for
  // "Fornos".
  gateway.at(releaseBatch, answering(504));
  expect((await release('Fornos'))?.unknown).toHaveLength(1);
  // Neither success nor failure may be shown while the result is unknown.
  expect(marks).not.toHaveBeenCalled();

  // Without a second argument the operation goes to the bank again.
  gateway.at(releaseBatch);
  gateway.at(getBatch);
  // Not awaited, because the questions below have to be answered while it runs.
  const again = releaseBatches(await Promise.all(['Queijos', 'Fornos'].map(batch)));
  for (const title of ['Isso já foi pedido', 'Isso talvez já tenha sido feito']) {
    await screen.findByText(title);
    fireEvent.click(screen.getByText(/^Liberar .* mesmo assim$/));
    // Waits until the question has gone, so that the next round doesn't press the button of the
    // old one.
    await waitFor(() => expect(screen.queryByText(title)).toBeNull());
  }
  expect(await sign(again)).toMatchObject({ pendingSignature: [{}, {}], errors: [], unknown: [] });
});

test("an empty response isn't an empty list, and one without a signature isn't a success", async () => {
  const { gateway } = await start();
  // A successful status without a batch or a pendency proves no signature, so the batch has to end
  // as unknown.
  gateway.at(releaseBatch, answering(200, { status: 'ok' }));
  expect(await release('Fornecedores')).toMatchObject({ pendingSignature: [], unknown: [{ numeroLote: expect.any(Number) }] });

  gateway.at(listBatches, answering(200));
  await expect(batch('Fornecedores')).rejects.toThrow('Não foi possível consultar');
});

test('a signature may only show in the pendency, and the summary tells the fees', async () => {
  const { gateway } = await start();
  const chosen = await batch('Fornecedores');
  expect(await getReleaseSummary({ numerosLote: [chosen.numeroLote] })).toMatchObject({ lotes: [chosen], valorTarifas: 10.1 });
  // The answer has a pendency but no batch. Its number is text here and must arrive unchanged.
  gateway.at(releaseBatch, answering(200, { pendencia: { mensagemCliente: 'Falta assinar', numeroPendencia: '7' } }));
  expect(await release('Queijos')).toMatchObject({ pendingSignature: [{ pendencyNumber: '7' }], errors: [] });
});

test("a company without permission sees no batches and can't sign", async () => {
  const { customer, gateway } = await start();
  gateway.at(getQualifiedCustomer, answering(200, { indicadorAptoLiberacaoEmLote: false }));
  render(<SpecialReleaseScreen route={{ name: 'SpecialReleaseScreen', params: {} }} navigation={{} as never} />);
  await screen.findByText(/ainda não pode liberar lotes/);
  // Has to be counted before the call of batch below, which lists the batches itself.
  expect(gateway.sent(listBatches)).toBe(0);

  // Calls the release directly, past the screen, to show that it checks the permission on its own.
  expect(await releaseBatches([await batch('Fornecedores')])).toBeUndefined();
  await vi.waitFor(() => expect(customer.saw).toContainEqual(expect.stringMatching(/ainda não pode liberar lotes/)));
  expect(gateway.sent(releaseBatch)).toBe(0);
});

test('batches only contain what the company has an agreement for, and salaries cost what it says', async () => {
  const { bank, account, enter } = await start();
  // The tax payment needs the newPayment agreement, which the company doesn't have yet.
  expect(await batch('Impostos')).toBeUndefined();
  agreementsOf(await enter(1)).contracted.set('newPayment', bank.clock.now());
  expect(await batch('Impostos')).toMatchObject({ situacao: 'Pendente' });

  await release('Adiantamento');
  await enter(2);
  await release('Adiantamento');
  // The salaries are due in five days, so six days take the clock past their date.
  bank.clock.advance(6);
  expect(account.scheduled.find(({ description }) => description === 'Tarifas de convênios')).toMatchObject({ amount: 680 });
});
