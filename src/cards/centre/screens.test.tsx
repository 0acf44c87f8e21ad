/*
 * Plays card features from the first screen to the bank's record, with a sandbox bank and a
 * gateway that can replace its answers. `start` returns the bank's card, the gateway and `open`,
 * which is separate so that a test can prepare the card or an answer before the screen asks for
 * anything. The tests press and type like a customer, then compare the bank's record or count the
 * requests. The bundle is imported only for its side effects.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-central-cartao-qelapp';
import { KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { ACCESS_EXPIRED } from '@/journeys/task/expired';
import { answering, lostAfter, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { getCardImage, requestBracelet } from '../bracelets/operations';
import { consultarBloqueioV1 } from '../controls/operations';
import { requestDisableCardForWordWideUse, requestEnableCardForWorldWideUse } from '../store/operations';
import { giveCardPassword, openCards, reopenCards } from '../testing';
import { getContractFlow, sendConfirmationOrder } from '../toll-tag/operations';
import { requestUpdateVirtualCard } from '../virtual/operations';

prepareStage();

/**
 * `place` is the position among the customer's cards, counted from 0, and `first` the screen that
 * `open` shows.
 */
async function start(name: 'marina' | 'bento', place: number, first = 'CardCentralV2') {
  const { bank, logIn } = startSandbox();
  const card = (await logIn(name)).cards[place];
  return { card, gateway: standBefore(bank), open: () => openCards(first, { cardAccountNumber: card.id }) };
}

test('a bracelet without a picture is blocked and freed for abroad, and its card stays as it was', async () => {
  const { card, gateway, open } = await start('marina', 1, 'Bracelets');
  // `Object.assign` changes and returns the bank's own bracelet, so the checks at the end see what
  // the bank did to it. It starts out working abroad, so that there is something to block.
  const bracelet = Object.assign(card.extras.find(({ kind }) => kind === 'bracelet') ?? {}, { worksAbroad: true });
  // Kept as a value before anything happens, to show afterwards that blocking the bracelet didn't
  // touch the card.
  const { worksAbroad } = card;
  gateway.at(getCardImage, answering(500));
  await open();
  await press('Bloquear uso no exterior');
  await press('Entendi');
  await see('Liberar uso no exterior');
  await press('Bloquear temporariamente');
  await press('Bloquear');
  await see('Desbloquear pulseira');
  expect([bracelet, card]).toMatchObject([
    { isBlocked: true, worksAbroad: false },
    { isBlocked: false, worksAbroad },
  ]);
});

test('a new bracelet is charged to the card, and comes blocked', async () => {
  const { card, open } = await start('marina', 0, 'BraceletCreation');
  const before = card.available;
  await open();
  await press('Grafite');
  await press(/^Pedir por/);
  await giveCardPassword(/^Confirmar$/i);
  await see('Pulseira pedida');
  // The price, R$ 49,90 in cents, comes off the available limit, and the newest extra is the last
  // one.
  expect([before - card.available, card.extras.at(-1)]).toMatchObject([4990, { kind: 'bracelet', isBlocked: true }]);
});

test('a bracelet whose order got no answer is not charged again', async () => {
  const { card, gateway, open } = await start('marina', 0, 'BraceletCreation');
  const before = card.available;
  // `lostAfter` lets the bank carry out the order and then loses the answer, so the customer can't
  // tell whether it worked.
  gateway.at(requestBracelet, lostAfter);
  // The second round enters the screen anew, so what is known about the unanswered order must
  // outlive the screen. Two charges would make 9980.
  for (const enter of [open, () => reopenCards('BraceletCreation', { cardAccountNumber: card.id })]) {
    await enter();
    await press(/^Pedir por/);
    await giveCardPassword(/^Confirmar$/i);
    await press(/^(OK|Entendi)$/i);
  }
  expect(before - card.available).toBe(4990);
});

test('a toll tag needs its offer, a plate and the right password, and is there though the answer to its order is lost', async () => {
  const { card, gateway, open } = await start('marina', 0, 'TollTag');
  const before = card.available;
  // A successful status without any content must still count as a failed load, because there is no
  // offer to show.
  gateway.at(getContractFlow, answering(200));
  await open();
  await see(/Erro ao carregar dados do fluxo/);
  // Without a second argument the bank answers for itself again.
  gateway.at(getContractFlow);
  await press('Tentar de novo');
  await type(/^Placa do veículo/, 'abc-12');
  await press(/^Contratar por/);
  await see(/^Digite a placa como/);
  // Small letters and the hyphen are accepted, and the plate ends up as ABC1D23.
  await type(/^Placa do veículo/, 'abc-1d23');
  await press(/^Contratar por/);
  await type(/^Senha de 6 dígitos$/, '999999');
  await press(/^Confirmar$/i);
  await see(/^Senha incorreta/);
  // From here on the bank acts but its answer is lost. The screen must still find out that the tag
  // exists, and the limit must be charged once, by R$ 50,00.
  gateway.at(sendConfirmationOrder, lostAfter);
  await giveCardPassword(/^Confirmar$/i);
  await see('Tag contratada');
  expect(before - card.available).toBe(5000);
  KovNavigation.navigation?.navigate('TollTag');
  await see('ABC1D23');
});

test('a virtual card goes abroad by an edit that keeps its other settings', async () => {
  const { card, gateway, open } = await start('marina', 1, 'VirtualCardsScreen');
  const virtual = card.extras.find(({ kind }) => kind === 'virtual');
  // Read out before the edit, since `virtual` is the bank's live record and would otherwise be
  // compared with itself.
  const { nickname, limit, recurs } = virtual?.terms ?? {};
  await open();
  await giveCardPassword(/^Avançar$/i);
  await press('Gerenciar cartão');
  await press('Uso no exterior');
  await see('Seu cartão foi desabilitado para uso no exterior com sucesso!');
  expect(virtual).toMatchObject({ worksAbroad: false, terms: { nickname, limit, recurs } });
  // A virtual card has no use for the two requests that switch an ordinary card for use abroad:
  // the one edit does it. An edit that left out the nickname, the limit or the recurrence would
  // fail the check above.
  expect(
    [requestUpdateVirtualCard, requestEnableCardForWorldWideUse, requestDisableCardForWordWideUse].map(gateway.sent),
  ).toEqual([1, 0, 0]);
});

test("a new card's data open though the look-up of its block fails, and its code releases it", async () => {
  const { card, gateway, open } = await start('bento', 1);
  // The failed look-up shows its message, but once that is closed the card's data and its release
  // must still be usable.
  gateway.at(consultarBloqueioV1, answering(422, { error: 'Consulta fora do ar' }));
  await open();
  await press('Dados do cartão');
  await giveCardPassword(/^Avançar$/i);
  await see(/Consulta fora do ar/);
  await press(/^OK$/i);
  await press('Liberar com o CVV');
  await type(/^CVV$/, card.code);
  await press('Liberar cartão');
  await see('Seu cartão foi liberado com sucesso!');
  expect(card.awaitsRelease).toBe(false);
});

test("the sheet about terminals takes the editors' words", async () => {
  const { gateway, open } = await start('marina', 0);
  gateway.at(findNews, answering(200, [{ textoNoticia: 'Agora em mais máquinas.' }]));
  await open();
  await press('Mais opções');
  await press('Pagar com QR Code');
  await see('Agora em mais máquinas.');
  // Checked only once the editors' text is there, because before that a missing default would
  // prove nothing. `queryByText` returns null where `getByText` would throw.
  expect(screen.queryByText(/^A leitura do QR Code/)).toBeNull();
});

test('a failure that nobody caught is shown, and a phone that the bank no longer knows loses its access', async () => {
  const { gateway, open } = await start('marina', 0);
  await open();
  await see('Dados do cartão');
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: new KovError('Ninguém esperava') }));
  await see(/Ninguém esperava/);

  const expired = vi.fn();
  const stop = EventBus.subscribe(ACCESS_EXPIRED, expired, expired);
  // Both answers have status 500 and differ only in their text. The check at the start of each
  // round makes sure that the first one publishes nothing, and the count after the loop that the
  // second does so once.
  for (const error of ['Outra falha', 'Não foi possível verificar o dispositivo. Tente novamente mais tarde.']) {
    expect(expired).not.toHaveBeenCalled();
    gateway.at(getContractFlow, answering(500, { error }));
    await getContractFlow().catch(() => {});
  }
  stop();
  expect(expired).toHaveBeenCalledOnce();
});
