import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { BALANCE_TYPES, bankDay } from '../source';
import { actionOf, headOf, type Movement, movementFacts } from './movement';

const bill: Movement = { does: 'pay', amount: Money.cents(180), payee: 'Padaria Aurora' };
const card = { kind: BALANCE_TYPES.CARTAO_CREDITO, name: 'Visa', card: { id: '1', ending: '4821' } };
const plan = { count: 3, each: Money.cents(63.01), fee: Money.cents(9.03), total: Money.cents(189.03) };

test.each<[string, Partial<Movement>, button: string, amount: string, isMade: boolean, facts: string]>([
  ['today', {}, 'Pagar R$ 180,00', 'R$ 180,00', true, 'Quando Hoje'],
  ['tomorrow', { day: bankDay(1) }, 'Agendar R$ 180,00', 'R$ 180,00', false, 'Quando Amanhã'],
  ['in dollars', { amount: Money.of(5, 'US$') }, 'Pagar US$ 5,00', 'US$ 5,00', true, 'Quando Hoje'],
  [
    'in instalments',
    { source: card, plan },
    'Pagar R$ 189,03',
    'R$ 189,03',
    true,
    'Quando Hoje, Pago com Visa final 4821, Parcelas 3x de R$ 63,01, Valor sem juros R$ 180,00',
  ],
  [
    'by transfer',
    { does: 'transfer', source: { kind: BALANCE_TYPES.POUPANCA, name: 'Poupança', variation: '51' } },
    'Transferir R$ 180,00',
    'R$ 180,00',
    false,
    'Quando Hoje, Transferir da poupança variação 51',
  ],
])('the button, the result and the details of a payment %s agree', (_, more, button, amount, isMade, facts) => {
  const movement = { ...bill, ...more };
  expect(actionOf(movement)).toBe(button);
  expect(headOf(movement)).toEqual({ amount, text: 'para Padaria Aurora' });
  expect(
    movementFacts(movement, isMade)
      .map(({ label, value }) => `${label} ${value}`)
      .join(', '),
  ).toBe(facts);
});

test.each<[Movement, button: string, amount: string, text?: string]>([
  [{ does: 'invest', amount: Money.cents(500), payee: 'Kov Reserva' }, 'Investir R$ 500,00', 'R$ 500,00', 'em Kov Reserva'],
  [{ does: 'invest', amount: Money.cents(500), isLimit: true }, 'Investir até R$ 500,00', 'R$ 500,00'],
  [{ does: 'redeem', amount: Money.cents(500), payee: 'Kov Reserva' }, 'Resgatar R$ 500,00', 'R$ 500,00', 'de Kov Reserva'],
  [{ does: 'buy', amount: Money.cents(300), isLimit: true }, 'Comprar por até R$ 300,00', 'R$ 300,00'],
  [{ does: 'hire', amount: { monthly: Money.cents(29.9) } }, 'Contratar por R$ 29,90 ao mês', 'R$ 29,90 ao mês'],
  [
    { does: 'renew', amount: [70.03, 69.91, 69.91].map(Money.cents) },
    'Renovar por 1x R$ 70,03 + 2x R$ 69,91',
    '1x R$ 70,03 + 2x R$ 69,91',
  ],
])('the result of %j shows the price of the button', (movement, button, amount, text) => {
  expect([actionOf(movement), headOf(movement)]).toEqual([button, { amount, text }]);
});
