/*
 * Tries the orders that customers place around their cards, from a new card to a second copy, an
 * upgrade, an additional card or a picture of their own, along with the copied line of an invoice,
 * e-mails and consents. `start` gives a test its own sandbox, with a gateway before the bank that
 * can replace answers and count requests. The tests then press through the screens, or call the
 * function behind a button, and compare texts, counts and the sandbox's own records.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-central-cartao-qelapp';
import { KovClipboard } from '@/core/files';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { keepSecret } from '@/core/user';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { submitter } from '../custom/custom';
import { requestCustomCard, uploadImage } from '../custom/operations';
import { getCardAddresses } from '../delivery/operations';
import { copyTypedLine } from '../invoices/payment/copyTypedLine';
import { requestCardsBillBarcode } from '../invoices/payment/operations';
import { requestCardReissue, requestCardReissueFare } from '../reissue/operations';
import { loadCards } from '../store';
import { openCards, reopenCards } from '../testing';
import { hireCreditCard } from './operations';

// Bento's invoice of May was due on the 10th.
prepareStage(new Date(2026, 4, 12, 12));

/**
 * `card` is the sandbox's own object and not a copy, so it shows what the bank changes later. The
 * gateway is put in place after the login, which therefore doesn't pass through it.
 */
async function start(name: 'marina' | 'bento' | 'lia' | 'rafael') {
  const { bank, logIn } = startSandbox();
  const customer = await logIn(name);
  const gateway = standBefore(bank);
  return { bank, customer, card: customer.cards[0], gateway, open: openCards };
}

/**
 * The password goes in only when it is asked for, so this has to follow the press that sends an
 * order.
 */
async function signWith(password: string) {
  await type(/^Senha de 6 dígitos/, password);
  await press(/^confirmar$/i);
}

/**
 * This offer has no benefits and no digital form, hence the short path: offer, due day,
 * confirmation. It ends where the password is asked for.
 */
async function fillRequest() {
  await press('Kovara Leve');
  await press('Quero este cartão');
  await press('15');
  await press('Continuar');
  await see('Nome no cartão');
  await press('Pedir cartão');
}

test('a new card is asked for after a wrong password, and waits for its release', async () => {
  const { customer, open } = await start('rafael');
  await open('CardOnboarding');
  await fillRequest();
  await signWith('999999');
  await see(/Verifique se sua senha está correta/);
  await signWith('112233');
  await see('Cartão pedido');
  // Leaves out the card held from the start. The list must have exactly one more, so the attempt
  // with the wrong password may not have created any.
  expect(customer.cards.slice(1)).toMatchObject([{ name: 'Kovara Leve', dueDay: 15, limit: 150_000, awaitsRelease: true }]);
  await press('Acompanhar entrega');
  await see('17/05/2026');
});

test('a refused request takes the place of its confirmation', async () => {
  const { gateway, open } = await start('rafael');
  // Replaced before the flow opens, and only for the final order: the offers and the other answers
  // still come from the sandbox.
  gateway.at(hireCreditCard, answering(422, { error: 'Proposta recusada' }));
  await open('CardOnboarding');
  await fillRequest();
  await signWith('112233');
  await see(/Proposta recusada/);
  const names = KovNavigation.navigation?.getState().routes.map(({ name }) => name);
  expect(names).toEqual(['CardOnboarding', 'CardOnboardingInvoice', 'CardOnboardingErrorHandler']);
});

test.each([
  ['bento', 'Você tem fatura em atraso'],
  ['lia', 'Não é possível pedir um cartão agora'],
] as const)('%s is offered nothing', async (name, why) => {
  await (await start(name)).open('CardOnboarding');
  await see(why);
  expect(screen.queryByText('Quero este cartão')).toBeNull();
});

test('a second copy waits for its fare, costs it once, and takes the place of the card when it comes', async () => {
  const { bank, card, gateway, open } = await start('marina');
  // Kept now because the sandbox changes this very object. Read after the order, both values would
  // only be compared with themselves.
  const { available, number } = card;
  gateway.at(requestCardReissueFare, answering(422, { error: 'Tarifa fora do ar' }));
  await open('ReissueCard', { numeroContaCartao: card.id });
  await see(/Tarifa fora do ar/);
  await press('Agência de relacionamento');
  // Without a known fare there is no way on, even though the place of delivery can already be
  // chosen.
  expect(screen.queryByText('Continuar')).toBeNull();

  // Without an answer to give, the gateway lets the operation through to the sandbox again, so the
  // retry gets a real fare.
  gateway.at(requestCardReissueFare);
  await press('Tentar de novo');
  await press('Continuar');
  await press(/^Pedir por R\$.15,00/);
  await signWith('112233');
  await press('Acompanhar entrega');
  await see('Pedido recebido');
  // Chosen while the fare was missing, so the retry must have kept the choice.
  await see('Agência de relacionamento');
  // One order was sent and R$ 15,00, or 1500 cents, left the available limit once. The number is
  // still the old one, since the copy hasn't come yet.
  expect([gateway.sent(requestCardReissue), available - card.available, card.number]).toEqual([1, 1500, number]);
  // The card comes within these five days. Only then does it get another number, and it has to be
  // released again.
  bank.clock.advance(5);
  expect(card).toMatchObject({ awaitsRelease: true, number: expect.not.stringMatching(number) });
});

test('a second copy whose answer is lost is not asked for again', async () => {
  const { card, gateway, open } = await start('marina');
  gateway.at(requestCardReissue, answering(504));
  // The second round enters the screen anew and signs again. After a lost answer nobody knows
  // whether the bank took the order, so a repeated one could cost a second fare.
  for (const enter of [open, reopenCards]) {
    await enter('ReissueCard', { numeroContaCartao: card.id });
    await press('Continuar');
    await press(/^Pedir por/);
    await signWith('112233');
    await press(/^(OK|Entendi)$/i);
  }
  // Counted over both rounds, so the second signature sent nothing.
  expect(gateway.sent(requestCardReissue)).toBe(1);
});

test('a better card needs an address, and takes the place of the present one when it comes', async () => {
  const { bank, card, gateway, open } = await start('marina');
  // The bank answers properly but knows no address, which is a different case from a failed
  // request.
  gateway.at(getCardAddresses, answering(200, { enderecos: [] }));
  await open('CardUpgrade', { cardAccountNumber: card.id });
  await press('Quero este cartão');
  await see('Falta um endereço');
  await press(/^Entendi$/i);
  gateway.at(getCardAddresses);
  // The button takes no second press within half a second.
  await waitFor(async () => {
    await press('Quero este cartão');
    // The press that met the empty list already counts as one request, so only a second one shows
    // that the button has worked again.
    expect(gateway.sent(getCardAddresses)).toBeGreaterThan(1);
  });
  await press('Pedir troca');
  await signWith('112233');
  await see('Troca pedida');
  // The order alone changes nothing on the present card. Its name changes after the five days
  // below.
  expect(card.name).toBe('Kovara Ouro');
  bank.clock.advance(5);
  expect(card.name).toBe('Kovara Platina');
});

test('an additional card gets no more than the limit of its holder', async () => {
  const { card, open } = await start('rafael');
  await open('DocumentsRequiredToAddCard', { cardAccountNumber: card.id });
  await type('Nome completo', 'Ana Dias');
  await type('CPF', '30448291789');
  await type('Data de nascimento', '10022001');
  await press('Continuar');
  // The field takes digits as cents: 250001 is R$ 2.500,01, a single cent above the holder's
  // limit.
  await type('Limite do adicional', '250001');
  await press('Continuar');
  await see(/O limite vai até R\$.2\.500,00/);
  await type('Limite do adicional', '80050');
  await press('Continuar');
  await see('Para onde enviamos o cartão?');
  await press('Continuar');
  await press('Pedir adicional');
  await signWith('112233');
  await see('Adicional pedido');
  // The 80050 typed above is R$ 800,50, kept as 80_050 cents.
  expect(card.extras.at(-1)).toMatchObject({ kind: 'additional', bearer: { cpf: '30448291789', limit: 80_050 } });
});

test('a picture goes to the bank once, and nothing is ordered without it', async () => {
  const { gateway, open } = await start('marina');
  await open('TrackingCards');
  // Has only `push`, so a submitter that navigated in another way would fail the test.
  const navigation = { push: vi.fn() };
  const [card] = (await loadCards()).cards;
  const submit = submitter(card, { customImage: { base64: 'AAAA', mimetype: 'image/png' } }, navigation as unknown as Navigation);
  gateway.at(uploadImage, answering(500));
  await submit(keepSecret('112233'));
  // The upload comes first, and its failure has to stop the order from being sent.
  expect(gateway.sent(requestCustomCard)).toBe(0);

  gateway.at(uploadImage);
  // A wrong password comes back as a text to show and not as a thrown error. The picture has
  // reached the bank by then.
  expect(await submit(keepSecret('999999'))).toContain('Senha incorreta');
  await submit(keepSecret('112233'));
  // One upload failed and one succeeded. The last attempt uses the picture that the bank already
  // has, so there is no third.
  expect(gateway.sent(uploadImage)).toBe(2);
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('FeedbackFlow', expect.anything());
});

test('a digital card shows its code behind the password, and no route carries it', async () => {
  const { card, open } = await start('rafael');
  // Changes the sandbox's card in place, before the screen opens and loads it.
  Object.assign(card, { isDigital: true, code: '987' });
  await open('CardCentralV2');
  await press('Ver cartão digital');
  await signWith('112233');
  await see('987');
  // The routes are written out with their params, so a secret handed from screen to screen would
  // be found. The quotes around the code keep a longer number that contains 987 from matching.
  expect(JSON.stringify(KovNavigation.navigation?.getState().routes)).not.toMatch(new RegExp(`"987"|${card.number}`));
});

test('the typed line of an invoice is copied, and an answer without one is told', async () => {
  const { gateway, open } = await start('bento');
  await open('InvoiceDetail');
  // Does nothing in place of the real clipboard and records the calls.
  const copy = vi.spyOn(KovClipboard, 'setString').mockImplementation(() => {});
  const [card] = (await loadCards()).cards;
  await copyTypedLine(card);
  await press('OK');
  // The request succeeds, but the answer lacks the line. An error status would be another case.
  gateway.at(requestCardsBillBarcode, answering(200, {}));
  await copyTypedLine(card);
  await see('Houve um problema ao copiar o código');
  // Called once for two attempts: the answer without a line must not overwrite what was copied
  // before. The typed line of a boleto has 47 digits.
  expect(copy).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^\d{47}$/));
});

test('an e-mail is added, refused the second time, changed and deleted', async () => {
  await (await start('rafael')).open('MyRegister');
  await press('Adicionar e-mail');
  await type('E-mail', 'rafael@exemplo.com.br');
  // This address is refused because the customer already has it.
  await press('Salvar');
  await see('Este e-mail já está no seu cadastro');
  await press(/^entendi$/i);
  await type('E-mail', 'Rafa@exemplo.com.br');
  await press('Salvar');
  // Typed with a capital letter above, the address is listed in small letters.
  await press('rafa@exemplo.com.br');
  await see('Alterar e-mail');
  await type('E-mail', 'dias@exemplo.com.br');
  await press('Salvar');
  await press('dias@exemplo.com.br');
  expect(screen.queryByText('rafa@exemplo.com.br')).toBeNull();
  await press('Excluir e-mail');
  await press('Confirmar');
  await see('E-mail excluído');
  // The message can appear before the list is loaded again, so the address may stay for a moment.
  await waitFor(() => expect(screen.queryByText('dias@exemplo.com.br')).toBeNull());
});

// The same customer enters with both codes, so the code alone decides between the consent and the
// refusal.
test.each([
  ['22255588846', /Banco Serrano/],
  ['30448291789', 'Este pedido é de outro CPF'],
])('the consent %s that another institution asks for opens only for its own customer', async (codigoConsentimento, shown) => {
  await (await start('rafael')).open('CardEntry', { codigoConsentimento });
  await see(shown);
});
