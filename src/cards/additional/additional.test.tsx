/*
 * Runs the order of an additional card through the real screens against the sandbox bank, then
 * looks at the bank's own records. `describePerson` and `orderCard` each cover a part of the flow
 * and must be called in that order. The other tests cover who is offered the option, the masking,
 * and the replacement of a lost card.
 */
import { expect, test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { sandbox } from '@/journeys/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards, reopenCards } from '../testing';
import { formatMaskLgpd } from './flow';

prepareCards();

/**
 * Fills in the first step and submits it. It doesn't wait for the limit step, because the person
 * may also be refused.
 */
async function describePerson(name: string, cpf: string) {
  await type('Nome completo', name);
  await type('CPF', cpf);
  await type('Data de nascimento', '10022001');
  await press('Continuar');
}

/**
 * Starts at the limit step and goes on to the announcement. The address step is submitted without
 * a choice, which works because the main address is already selected.
 */
async function orderCard() {
  // Typed digits count as cents, so this is R$ 800,50.
  await type('Limite do adicional', '80050');
  await press('Continuar');
  await see('Para onde enviamos o cartão?');
  await press('Continuar');
  await press('Pedir adicional');
  await giveCardPassword();
  await see('Adicional pedido');
}

test("an additional card can't have a higher limit than its holder", async () => {
  const { card } = await logInWithCard('rafael');
  await openCards('DocumentsRequiredToAddCard', { cardAccountNumber: card.id });
  await describePerson('Ana Dias', '30448291789');
  // One cent above the holder's limit of R$ 2.500,00.
  await type('Limite do adicional', '250001');
  await press('Continuar');
  // The dot stands for whatever character is written between the currency sign and the amount.
  await see(/O limite vai até R\$.2\.500,00/);
  await orderCard();
  // The bank keeps the limit in cents again, after it travelled as 800.5 reais.
  expect(card.extras.at(-1)).toMatchObject({ kind: 'additional', bearer: { cpf: '30448291789', limit: 80_050 } });
});

test("companies aren't offered cards for other people", async () => {
  await logInWithCard('aurora');
  await openCards('ChooseCard', { action: 'CARTAO_ADICIONAL' });
  await see('Nenhum dos seus cartões oferece esta opção agora');
});

// In the first example R stays, U, A and D are masked, A, S and F stay, L, O and R are masked, and
// E and S stay. Spaces aren't counted.
test.each([
  ['RUA DAS FLORES', 'R** *AS F***ES'],
  ['123.456.789-01', '1**.*56.7**-*1'],
  ['A', 'A'],
])('the document or address %s is formatted as %s', (text, shown) => expect(formatMaskLgpd(text)).toBe(shown));

test('a lost additional card can be blocked, and only then be replaced by another', async () => {
  const { card } = await logInWithCard('marina');
  const [lost] = card.extras;
  // Bought before the loss, so that there is a purchase to contest after the card has been
  // replaced.
  sandbox.bank.charge({ card, plastic: lost, amount: 4_000, description: 'Cinema' });
  const order = async () => {
    await reopenCards('DocumentsRequiredToAddCard', { cardAccountNumber: card.id });
    await describePerson('Caio Duarte', '39053344705');
  };
  await openCards('CardCentralV2');
  await order();
  // The first attempt is refused by `checkPerson` in the sandbox, since the present card isn't
  // blocked yet.
  await see(/já tem um adicional/);
  await press('OK');
  await reopenCards('AdditionalCardsCenter', { cardAccountNumber: card.id });
  await press('Bloqueio temporário');
  await see('Adicional de Caio Duarte bloqueado.');
  // Blocking must reach the additional card alone and leave the holder's card usable.
  expect([lost.isBlocked, card.isBlocked]).toEqual([true, false]);
  await order();
  await orderCard();
  // What was bought with the lost card still belongs to it, so that a fraud with that one doesn't block the new one.
  await reopenCards('ContestationCardSelection', { cardAccountNumber: card.id });
  await press('Cinema');
  await press('Não reconheço esta compra.');
  await press('Continuar');
  await press('Continuar');
  await press('Perdi ou foi roubado');
  await press(/^Contestar R\$/);
  await press('Ver cartões adicionais');
  await see('A caminho');
  // Exactly one entry: the new card took the place of the lost one.
  expect(card.extras).toEqual([expect.objectContaining({ kind: 'additional', isBlocked: false })]);
});
