import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import { writeMoney } from '@/core/text';
import type { BalanceItem, GroupedBalanceData } from '@/journeys/balances';

/** The bank's list for the order always has this many entries. */
const maximumItensOnRegua = 10;
const EMPTY_PLACE = '0';
/** As the first entry, it means that nothing is redeemed automatically. */
const NOTHING = '99';

const entryOf =
  (currency: string, selected: boolean) =>
  ({ identifierResgate, nomeItem, valor }: BalanceItem): Arranged => ({
    identifier: identifierResgate,
    desc: nomeItem,
    description: writeMoney({ cents: valor, currency }),
    selected,
  });

/** The investments that are in the order come first. */
export const buildAllItens = ({ currency, editData }: Pick<GroupedBalanceData, 'currency' | 'editData'>): Arranged[] => [
  ...editData.activeData.map(entryOf(currency, true)),
  ...editData.inactiveData.map(entryOf(currency, false)),
];

/** The order in the bank's format. */
export function getFinalOrderArray(entries: Arranged[]): string[] {
  const order = orderOf(entries);
  if (!order.length) order.push(NOTHING);
  return [...order, ...Array(Math.max(0, maximumItensOnRegua - order.length)).fill(EMPTY_PLACE)];
}
