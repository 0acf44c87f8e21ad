import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import { service } from '@/core/request';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import type { BalanceItem, GroupedBalanceData } from '@/journeys/balances';

/** The order in which investments are redeemed. "0" is an empty entry. */
export const saveWithdrawalOrder = service('ServicoSaldo').post<{ regua: string[] }>('alterarReguaResgate', { changes: true });

/** The bank's list for the order always has this many entries. */
const maximumItensOnRegua = 10;
const EMPTY_PLACE = '0';
/** As the first entry, it means that nothing is redeemed automatically. */
const NOTHING = '99';

const entryOf =
  (selected: boolean) =>
  ({ identifierResgate, nomeItem, valor }: BalanceItem): Arranged => ({
    identifier: identifierResgate,
    desc: nomeItem,
    description: writeOfAccount(valor),
    selected,
  });

/** The investments that are in the order come first. */
export const buildAllItens = ({ editData }: Pick<GroupedBalanceData, 'editData'>): Arranged[] => [
  ...editData.activeData.map(entryOf(true)),
  ...editData.inactiveData.map(entryOf(false)),
];

/** The order in the bank's format. It begins with what is always redeemed. */
export function getFinalOrderArray(entries: Arranged[], alwaysRedeemed: string[] = []): string[] {
  const order = [...alwaysRedeemed, ...orderOf(entries)];
  if (!order.length) order.push(NOTHING);
  return [...order, ...Array(Math.max(0, maximumItensOnRegua - order.length)).fill(EMPTY_PLACE)];
}
