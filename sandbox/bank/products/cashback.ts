import type { Shop } from '../../shop/catalogue';
import { isSentByAsker } from '../asking';
import type { Customer } from '../customers';
import type { Account, Entry } from '../ledger';
import type { World } from '../world';

const CASHBACK = 'Cashback';
const PURCHASE = 'Compra';

interface PartnerPurchase {
  from: Account;
  amount: number;
  shop: Shop;
  /** When the shop confirms the purchase. Its part of the price comes back then. */
  confirmed: Date;
}

export const cashbackFor = (amount: number, { cashback }: Shop) => Math.round((amount * cashback) / 100);

export function buyFromPartner({ move, schedule }: World, { from, amount, shop, confirmed }: PartnerPurchase): void {
  move({ from, amount, description: PURCHASE, counterpart: shop.name, isSent: true });
  const back = { to: from, amount: cashbackFor(amount, shop), counterpart: shop.name, date: confirmed };
  schedule({ ...back, description: CASHBACK, meaning: 'refund', refundOf: PURCHASE });
}

/**
 * What has come back to the customer's accounts, newest first, and what still will. In a joint account, it's only what the holder who is
 * asking has bought.
 */
export function cashbackOf(customer: Customer) {
  const isOwn = (each: Pick<Entry, 'description' | 'by'>) =>
    each.description === CASHBACK && (customer.mode === 'PJ' || isSentByAsker(customer, each));
  const { accounts } = customer;
  return {
    received: accounts.flatMap(({ entries }) => entries.filter(isOwn)).toSorted((one, other) => +other.date - +one.date),
    pending: accounts.flatMap(({ scheduled }) => scheduled.filter(isOwn)),
  };
}
