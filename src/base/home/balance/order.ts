import type { BalanceItem, GroupedBalanceData } from '@/journeys/balances';

/** The ruler of the account has so many places. */
const maximumItensOnRegua = 10;
const EMPTY_PLACE = '0';
/** In the first place: the customer wants nothing to be redeemed. */
const NOTHING = '99';

export interface OrderEntry {
  identifier: string;
  desc: string;
  valor: number;
  selected: boolean;
}

const entryOf =
  (selected: boolean) =>
  ({ identifierResgate, nomeItem, valor }: BalanceItem) => ({
    identifier: identifierResgate,
    desc: nomeItem,
    valor,
    selected,
  });

/** What is in the order first, each group as it stands. */
export const buildAllItens = ({ activeData, inactiveData }: GroupedBalanceData['editData']): OrderEntry[] => [
  ...activeData.map(entryOf(true)),
  ...inactiveData.map(entryOf(false)),
];

/** A chosen one joins the end of the order, a dropped one the rest. */
export function toggle(entries: OrderEntry[], identifier: string): OrderEntry[] {
  const entry = entries.find((each) => each.identifier === identifier);
  if (!entry) return entries;
  const others = entries.filter((each) => each !== entry);
  return [
    ...others.filter(({ selected }) => selected),
    { ...entry, selected: !entry.selected },
    ...others.filter(({ selected }) => !selected),
  ];
}

/** Changes places with the one before. */
export function moveUp(entries: OrderEntry[], identifier: string): OrderEntry[] {
  const at = entries.findIndex((each) => each.identifier === identifier);
  if (at < 1) return entries;
  return [...entries.slice(0, at - 1), entries[at], entries[at - 1], ...entries.slice(at + 1)];
}

/** The ruler as the bank takes it. */
export function getFinalOrderArray(entries: OrderEntry[]): string[] {
  const order = entries.filter(({ selected }) => selected).map(({ identifier }) => identifier);
  if (!order.length) order.push(NOTHING);
  return [...order, ...Array(Math.max(0, maximumItensOnRegua - order.length)).fill(EMPTY_PLACE)];
}
