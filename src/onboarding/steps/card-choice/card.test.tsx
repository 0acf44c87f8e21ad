/*
 * Follows the card from choice and offer to limit, virtual card and unlocking, on the real screens
 * against a sandbox bank. `requestAt` places a request at a task and `show` opens it; `atChoice`
 * and `atOffer` bring a test to the first two screens. Failures come either from the bank, until
 * `mend` is called, or as a fixed answer set at the gateway. The results are read from the bank's
 * request.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { pressBack } from '@/core/navigation';
import { installShell } from '@/core/shell';
import { press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { openings, requestAt } from '@/sandbox';
import { ParameterConstants as CODES, TASK_STATE } from '../../core/codes';
import { addFeature, finishTask } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { openingScreens } from '../../screens';
import { closeAlert, openRequest, prepareOpening, show } from '../../testing';
import { executeConsultCreditLimit, findVirtualCard, requestCreditCardUnlock } from '../new-card/operations';
import { CardPictures } from './CardPictures';
import { chooseCard, findAnnuity, queryCardLimit, updateCardLimit } from './operations';
import { formatDescription } from './rules';

prepareOpening(openingScreens);

const product = openings.PRODUCTS.creditCard;
/**
 * The route may lie anywhere in the stack, so this waits until it is gone altogether, whichever
 * screen follows.
 */
const hasLeft = (route: string) => waitFor(() => expect(stack()).not.toContain(route));

// Twelve instalments of 10.50 make 126.00, as numbers or as text. Three times 0.1 is slightly more
// than 0.3 in floating point and must still count as free. An amount that is no number gives no
// line at all, rather than a wrong price.
test.each([
  [12, 10.5, 0, 'Anuidade R$ 126,00 (12x R$ 10,50) '],
  ['12', '10.5', 0, 'Anuidade R$ 126,00 (12x R$ 10,50) '],
  [3, 0.1, 0.3, 'Cartão zero anuidade'],
  [0, undefined, 0, 'Cartão zero anuidade'],
  [12, '', 0, undefined],
  [12, 'abc', 0, undefined],
])('%s instalments of %s, free up to %s: %s', (quantidadeParcelaTitulo, valorParcelaTitulo, limit, line) => {
  expect(formatDescription({ quantidadeParcelaTitulo, valorParcelaTitulo }, limit)).toBe(line);
});

/**
 * The request must have the credit card feature before it opens, so that the choice of a card is
 * part of it.
 */
const atChoice = () =>
  show(requestAt(TASKS.CARD_CHOICE, { prepare: ({ features }) => features.add(CODES.FEATURE_CODE_TO_CREDIT_CARD) }));

async function atOffer() {
  const stage = await atChoice();
  await press('Pontos');
  await press('Lumeno Pontos');
  await see(/Anuidade R\$.126,00/);
  return stage;
}

test('each card shows its own picture, also when those of other cards have been stored', async () => {
  // The picture's content is its own address, so the Base64 text in `src` tells which address was
  // really loaded.
  const fetch = async (address: string) => new Response(new Blob([address], { type: 'image/png' }));
  installShell({ fetch: fetch as typeof globalThis.fetch });
  for (const urlImagem of ['https://a/livre', 'https://a/pontos']) {
    // Both cards use codigoPeso 1, so only the address can keep their pictures apart.
    render(<CardPictures designs={[{ codigoPeso: 1, urlImagem }]} />);
    await waitFor(() => expect(document.querySelector('img')?.src).toContain(btoa(urlImagem)));
    // Gives the first picture time to be stored; otherwise the second card would never meet a
    // filled cache.
    await new Promise((stored) => setTimeout(stored, 20));
    // Without this the first `img` would stay in the document, and the query would find it again.
    cleanup();
  }
});

test('a card without an annuity can be chosen although the bank refuses to tell the annuity', async () => {
  const { gateway, request } = await atChoice();
  // Set before the card is opened, because its screen asks for the annuity at once.
  gateway.at(findAnnuity, answering(422, { error: 'Cartão sem anuidade' }));
  await press('Lumeno Livre');
  await see('Cartão zero anuidade');
  await press('Quero este cartão');
  await hasLeft('CardOfferScreen');
  expect(request.card?.name).toBe('Lumeno Livre');
});

test('who wanted to see the cards can open the account without one', async () => {
  const { request } = await atOffer();
  pressBack();
  await press('Continuar sem cartão');
  await hasLeft('CardChoiceScreen');
  // No card is stored, yet the task counts as done, so the request can go on.
  expect([request.card, request.states.get(TASKS.CARD_CHOICE.code)]).toEqual([undefined, TASK_STATE.DONE]);
});

test("if the limit can't be checked the step waits, and earlier steps aren't repeated", async () => {
  const { bank, request, gateway } = await atOffer();
  await pressLabel('Dia 16');
  await press('Quero só o cartão digital');
  // Checking the limit comes after the card was chosen and before the task is finished, so the
  // first try stops halfway.
  const mend = bank.misbehave(queryCardLimit, 'fail');
  await press('Quero este cartão');
  await closeAlert();
  mend();
  await press('Quero este cartão');
  await hasLeft('CardOfferScreen');
  expect(request.card).toMatchObject({ name: 'Lumeno Pontos', limit: 250_000, dueDay: 16 });
  expect(request.features).toContain(CODES.FEATURE_CODE_TO_DIGITAL_CARD);
  // Two presses, but the card was chosen only once, because the second try skips what had
  // succeeded. The task was finished once, since the first try never got that far.
  expect([chooseCard, addFeature, finishTask].map(gateway.sent)).toEqual([1, 2, 1]);
});

test('changes made after a failure are used', async () => {
  const { bank, request } = await atOffer();
  await press('Quero só o cartão digital');
  // Here the last call fails, so everything before it has already been stored when the customer
  // changes their mind.
  const mend = bank.misbehave(finishTask, 'fail');
  await press('Quero este cartão');
  await closeAlert();
  await pressLabel('Dia 16');
  // This press switches the digital card off again. The next try must take the feature back and
  // send the new day, instead of skipping both as already done.
  await press('Quero só o cartão digital');
  await press('Quero este cartão');
  await closeAlert();
  expect(request.card?.dueDay).toBe(16);
  expect(request.features).not.toContain(CODES.FEATURE_CODE_TO_DIGITAL_CARD);
  mend();
  // On again for the third try: a feature that was added and removed has to be added once more.
  await press('Quero só o cartão digital');
  await press('Quero este cartão');
  await hasLeft('CardOfferScreen');
  expect(request.features).toContain(CODES.FEATURE_CODE_TO_DIGITAL_CARD);
});

test("if a limit can't be increased the customer is told, and the application continues", async () => {
  const { bank } = await atOffer();
  bank.misbehave(updateCardLimit, 'fail');
  await press('Quero este cartão');
  // The alert isn't closed here: the failed increase is told, but the step leaves the offer all
  // the same.
  await see(/Serviço indisponível/);
  await hasLeft('CardOfferScreen');
});

test('a card alone: limit and due day without a way back, then the virtual card', async () => {
  const { request } = await show(
    requestAt(TASKS.CARD_LIMIT, {
      product,
      prepare(request) {
        request.card = { name: 'Lumeno Livre', limit: 0 };
        // The bank's limit is in whole reais, while the card keeps hundredths: 1500 is shown as
        // 1.500,00 and stored as 150_000.
        openings.creditOf(request).highestLimit = 1500;
      },
    }),
  );
  await see(/1\.500,00/);
  // Going back must do nothing, as the next press still finds the button of the limit step.
  pressBack();
  await press('Continuar');
  await see('Cartão Virtual!');
  // No day was picked, so day 1 is the one this step starts with.
  expect(request.card).toMatchObject({ limit: 150_000, dueDay: 1 });
  await press('Ver meu cartão');
  await see('Todo dia 1');
  await press('Continuar');
  await see('Crie sua senha de 8 dígitos');
});

test('if the bank refuses the limit, the customer reads why, and no button that leads nowhere', async () => {
  const { bank, answer } = requestAt(TASKS.CARD_LIMIT, { product });
  // The refusal is set up before the request opens, because the step asks for the limit by itself.
  // That is why `show` isn't used here.
  standBefore(bank).at(executeConsultCreditLimit, answering(422, { error: 'Sem limite aprovado' }));
  await openRequest(answer);
  await see('Sem limite aprovado');
  expect(screen.queryByText('Voltar')).toBeNull();
});

test("an application continues even if its virtual card can't be shown", async () => {
  const { gateway } = await show(requestAt(TASKS.VIRTUAL_CARD, { product }));
  // If the card can't be shown, the step offers a way on, so a failure of the display alone
  // doesn't hold up the application.
  gateway.at(findVirtualCard, answering(422));
  await press('Continuar sem ver o cartão');
  await hasLeft('VirtualCardPresentationStep');
});

test("a card that was already activated counts as activated; a different number doesn't", async () => {
  const { request, gateway } = await show(
    requestAt(TASKS.CARD_UNLOCK, {
      product,
      prepare: (request) => Object.assign(request, { isResumed: true }),
    }),
  );
  // A wrong number is refused and leaves the customer on the step, with the number still in the
  // field.
  await type('Número do cartão', '4111111111111111');
  await press('Desbloquear');
  await see(/Este não é o número/);
  await closeAlert();
  // The task is finished at the bank behind the screen's back, as if the card had been activated
  // elsewhere.
  openings.finishTask(request, TASKS.CARD_UNLOCK.code);
  // The answer is still an error, but its code '6' must be taken as success, so the same press now
  // leaves the step.
  gateway.at(requestCreditCardUnlock, answering(422, { error: 'Cartão já desbloqueado', errorCode: '6' }));
  await press('Desbloquear');
  await hasLeft('CreditCardUnlockStep');
});
