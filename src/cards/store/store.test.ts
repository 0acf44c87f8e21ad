/*
 * Runs the store's commands and lists against the sandbox bank. `startWithCard` logs a customer in
 * and returns the card as the app sees it, its counterpart at the bank, and a gateway whose
 * answers a test can replace, count or delay. Most tests change a card and then compare the result
 * with the list, the messages on the screen or the requests sent. The last two need no bank's
 * answer and feed records straight into `readCards`.
 */
import { expect, it } from 'vitest';
import { answering, rewritten } from '@/journeys/testing';
import {
  type Card,
  changeCard,
  commandCards,
  findCard,
  firstOfEachAccount,
  isBlocked,
  isInArrears,
  keyOf,
  loadCards,
  numberOf,
  ownCards,
  readCards,
} from '.';
import {
  requestCardData,
  requestCardTemporaryBlock,
  requestDisableCardForWordWideUse,
  requestEnableCardForWorldWideUse,
} from './operations';
import { startWithCard } from './testing';

const blocked = async () => ownCards((await loadCards()).cards).map(isBlocked);

it('blocks a card once, even if the button is pressed twice, and the card is then refused', async () => {
  const { bank, card, atBank, gateway } = await startWithCard();
  // Both calls start before either can finish. The first sets the running command before it waits
  // for anything, so the second finds it set and returns false without sending.
  expect(await Promise.all([changeCard(card, 'blocked', true), changeCard(card, 'blocked', true)])).toEqual([true, false]);
  expect(await blocked()).toEqual([true, false]);
  // No list is requested for this, so the block seen above comes from `editCards`.
  expect([gateway.sent(requestCardTemporaryBlock), gateway.sent(requestCardData)]).toEqual([1, 0]);
  expect(() => bank.charge({ card: atBank, amount: 100, description: 'Café' })).toThrow('bloqueado');
});

it('treats "N" as a refusal, and finds out what became of a change whose answer got lost', async () => {
  const { bank, card, gateway, screen } = await startWithCard();
  // The request itself succeeds with status 200, and only the "N" inside makes it a refusal.
  gateway.at(requestCardTemporaryBlock, answering(200, { centralCartoesV2: { indicadorEfetivacaoTransacao: 'N' } }));
  expect(await changeCard(card, 'blocked', true)).toBe(false);
  expect(await blocked()).toEqual([false, false]);

  gateway.at(requestCardTemporaryBlock);
  // The bank blocks the card, but its answer never arrives. `isMade` then finds "S" in the list,
  // so the change counts as done.
  bank.misbehave(requestCardTemporaryBlock, 'lost after acting');
  expect(await changeCard(card, 'blocked', true)).toBe(true);
  expect(await blocked()).toEqual([true, false]);

  gateway.at(requestEnableCardForWorldWideUse, answering(504));
  expect(await changeCard(card, 'abroad', true)).toBe(false);
  // Exactly two messages: one for the refusal and one for the change that stays unconfirmed. The
  // lost answer that was cleared up adds none.
  expect(screen.saw).toEqual([expect.stringContaining('não fez a alteração'), expect.stringContaining('Ainda não sabemos')]);
  // The bank has accepted the request, but not decided about it.
  gateway.at(
    requestCardData,
    rewritten((name, value) => (name === 'indicadorHabilitacaoExterior' ? 'A' : value)),
  );
  // The request still gets a 504, but "A" in the list counts as switched on, because `settingIn`
  // compares both values through `abroadSetting`.
  expect(await changeCard(card, 'abroad', true)).toBe(true);
  expect(screen.saw).toHaveLength(2);
});

// Each row holds the change, the value in the list and the expected result. A missing or different
// value means the change wasn't made, and only an equal one confirms it.
it.each<[Partial<Card>, string | undefined, boolean]>([
  [{ indicadorBloqueioProvisorio: 'S' }, undefined, false],
  [{ valorLimiteCartao: '100,00' }, '300,00', false],
  [{ valorLimiteCartao: '100,00' }, '100,00', true],
])('whether %o was lost depends on the list, which says %s', async (becomes, said, isMade) => {
  const { card, gateway } = await startWithCard();
  const [member] = Object.keys(becomes);
  gateway.at(
    requestCardData,
    rewritten((name, value) => (name === member ? said : value)),
  );
  // The same failure in every row, so that the list alone decides.
  gateway.at(requestCardTemporaryBlock, answering(504));
  expect(await commandCards({ name: '', send: () => requestCardTemporaryBlock(keyOf(card)), card, becomes })).toBe(isMade);
});

it('understands answers without the older root, and takes an empty one to a setting as a yes', async () => {
  const { card, gateway } = await startWithCard();
  gateway.at(requestCardTemporaryBlock, answering(200, { indicadorEfetivacaoTransacao: 'N' }));
  expect(await changeCard(card, 'blocked', true)).toBe(false);
  gateway.at(requestCardTemporaryBlock, answering(200));
  expect(await changeCard(card, 'blocked', true)).toBe(true);

  // Lets the bank answer, then removes the root from its reply, so the rest of the data stays
  // real.
  gateway.at(requestCardData, async (pass) => {
    const reply = await pass();
    return { ...reply, text: JSON.stringify(JSON.parse(reply.text).centralCartoesV2) };
  });
  expect((await requestCardData()).contasCartao).toHaveLength(2);
});

it("a card stays overdue when the next invoice closes, which isn't due yet but contains what wasn't paid", async () => {
  const { bank, logIn } = await startWithCard();
  bank.clock.advance(20);
  await logIn('bento');
  const [card] = (await loadCards()).cards;
  // The date belongs to the new invoice, but the state to the unpaid one before it. Therefore the
  // text says "Vence" while the card is in arrears.
  expect([card.infoFatura?.descricaoDiaVencimentoFatura, isInArrears(card)]).toEqual(['Vence em 10/06', true]);
});

it("an older list can't undo a change", async () => {
  const { card, gateway } = await startWithCard();
  let arrive = () => {};
  // Holds back the first list only: the handler removes itself at once, fetches the list from
  // before the change, and waits for `arrive`.
  gateway.at(requestCardData, async (pass) => {
    gateway.at(requestCardData);
    const old = await pass();
    await new Promise<void>((resolve) => (arrive = resolve));
    return old;
  });
  // The overtaken request may fail, which doesn't matter here, but an unhandled rejection would
  // fail the test.
  const loading = loadCards().catch(() => {});
  await changeCard(card, 'blocked', true);
  // Works only once the handler has replaced `arrive`. Before that it does nothing, and `loading`
  // would never end.
  arrive();
  await loading;
  expect(await blocked()).toEqual([true, false]);
});

it("sends nothing from a phone that hasn't been released, or while a request for use abroad is pending", async () => {
  const { card, gateway, screen } = await startWithCard('otavio');
  expect(await changeCard(card, 'blocked', true)).toBe(false);
  // `changeCard` checks for a pending request before the command starts, so even switching off is
  // stopped, with a message of its own.
  expect(await changeCard({ ...card, indicadorHabilitacaoExterior: 'A' }, 'abroad', false)).toBe(false);
  expect(gateway.sent(requestCardTemporaryBlock) + gateway.sent(requestDisableCardForWordWideUse)).toBe(0);
  expect(screen.saw.at(-1)).toContain('Já existe um pedido');
});

it("keeps the full number out of the card's data, and the cards away from the next customer", async () => {
  const { card, atBank, logIn } = await startWithCard();
  expect(numberOf(card)).toBe(atBank.number);
  expect(JSON.stringify(card)).not.toContain(atBank.number);
  // The bank's id is text and the card's account a number, which `findCard` converts before
  // comparing.
  expect(findCard([card], { cardAccountNumber: atBank.id })).toBe(card);
  expect(structuredClone(card)).toEqual(card); // a plain copy is equal, so there are no hidden members with the number
  await logIn('bento');
  expect(numberOf(card)).toBe('');
  // A `cardId` that isn't in the list finds nothing, and doesn't fall back to another card.
  expect(findCard((await loadCards()).cards, { cardId: card.id })).toBeUndefined();
});

it('distinguishes two cards with the same last digits, no matter which comes first', async () => {
  await startWithCard();
  const read = (...numbers: string[]) => {
    const cartoesVirtuais = numbers.map((numeroPlastico) => ({ numeroPlastico, codigoModalidadeCartao: 1 }));
    return readCards({ contasCartao: [{ numeroContaCartao: 7, cartoesVirtuais }] }).cards;
  };
  const numbers = ['8000111111110042', '8000222222220042'];
  // Both would get the id "7-cartoesVirtuais-0042". `holdNumber` finds another number under it and
  // gives the second card the same id with "+" added.
  const [first, second] = read(...numbers);
  expect([first, second].map(numberOf)).toEqual(numbers);
  // Read alone, the second card still meets the first one's number in memory, and so ends at its
  // former id.
  expect(read(numbers[1]).map(({ id }) => id)).toEqual([second.id]);
});

it('finds one card for each account, whose invoice is the same for all of its cards', () => {
  const plastic = (numeroPlastico: string) => ({ numeroPlastico, codigoModalidadeCartao: 1 });
  const { cards } = readCards({
    contasCartao: [
      { numeroContaCartao: 7, cartoesPrincipais: [plastic('80001'), plastic('80002')], cartoesDigitais: [plastic('80003')] },
      { numeroContaCartao: 8, cartoesVirtuais: [plastic('80004')], cartoesDigitais: [plastic('80005')] },
    ],
  });
  // Account 7 is represented by its first main card. In account 8 the virtual card is skipped,
  // which leaves the digital one.
  expect(firstOfEachAccount(cards).map(numberOf)).toEqual(['80001', '80005']);
});
