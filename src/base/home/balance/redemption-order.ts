import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import { writeReais } from '@/journeys/amounts/amounts';
import type { BalanceItem, GroupedBalanceData } from '@/journeys/balances';

/** The ruler of the account has so many places. */
const maximumItensOnRegua = 10;
const EMPTY_PLACE = '0';
/** In the first place: the customer wants nothing to be redeemed. */
const NOTHING = '99';

const entryOf =
  (selected: boolean) =>
  ({ identifierResgate, nomeItem, valor }: BalanceItem): Arranged => ({
    identifier: identifierResgate,
    desc: nomeItem,
    description: writeReais(valor),
    selected,
  });

/** What is in the order first, each group as it stands. */
export const buildAllItens = ({ activeData, inactiveData }: GroupedBalanceData['editData']): Arranged[] => [
  ...activeData.map(entryOf(true)),
  ...inactiveData.map(entryOf(false)),
];

/** The ruler as the bank takes it. */
export function getFinalOrderArray(entries: Arranged[]): string[] {
  const order = orderOf(entries);
  if (!order.length) order.push(NOTHING);
  return [...order, ...Array(Math.max(0, maximumItensOnRegua - order.length)).fill(EMPTY_PLACE)];
}
