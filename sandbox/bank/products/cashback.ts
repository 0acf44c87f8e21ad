import type { Shop } from '../../shop/catalogue';
import type { Account } from '../ledger';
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

/** Buys something from one of the partner shops. */
export function buyFromPartner({ move, schedule }: World, { from, amount, shop, confirmed }: PartnerPurchase): void {
  move({ from, amount, description: PURCHASE, counterpart: shop.name });
  const back = { to: from, amount: cashbackFor(amount, shop), counterpart: shop.name, date: confirmed };
  schedule({ ...back, description: CASHBACK, meaning: 'refund', refundOf: PURCHASE });
}

/** What has come back to these accounts, newest first, and what still will. */
export function cashbackOf({ accounts }: { accounts: Account[] }) {
  const isCashback = ({ description }: { description: string }) => description === CASHBACK;
  return {
    received: accounts.flatMap(({ entries }) => entries.filter(isCashback)).toSorted((one, other) => +other.date - +one.date),
    pending: accounts.flatMap(({ scheduled }) => scheduled.filter(isCashback)),
  };
}
