/*
 * Gives the sandbox its menu entry for the balances and its answer to a saved order.
 */
import { answer, type MenuEntry } from '@/sandbox';
import { saveWithdrawalOrder } from './redemption-order';

export const menu: MenuEntry[] = [
  {
    group: 'Conta e extrato',
    place: 20,
    text: 'Saldos',
    screen: 'Balance',
    description: 'Conta, poupança, limite e investimentos',
  },
];

export const answers = [
  answer(saveWithdrawalOrder, ({ body, customer }) => {
    // Keeps the order sent, but only codes of investments the customer has.
    customer.redemptionOrder = body.regua.filter((code) =>
      customer.investments.some(({ redemptionCode }) => redemptionCode === code),
    );
  }),
];
