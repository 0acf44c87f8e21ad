import { KovAccountType } from '@/core/accounts';
import type { OperationRow } from '@/core/operations/listOperations';
import type { Given, ScreenName } from '@/core/records';
import type { Customer } from '../bank/customers';
import type { Account } from '../bank/ledger';
import { type Group, groups, type Kind } from './groups';

/** A server can also name a bundle, because some screens look different there. */
type Params<Opening extends unknown[]> = Opening[0] & { begunIn?: string };

/** What an entry opens, with the parameters that this screen requires. */
type Opened = {
  [Name in ScreenName]: Given<Name> extends [unknown]
    ? { screen: Name; params: Params<Given<Name>> }
    : { screen: Name; params?: Params<Given<Name>> };
}[ScreenName];

/** An entry of the `menu` that a feature exports from its `sandbox.ts`. */
export type MenuEntry = Opened & {
  group: keyof typeof groups;
  /** Entries with lower numbers come first in their group. Those without a number follow in the order of their files. */
  place?: number;
  text: string;
  /** The search finds these words too. Customers' own words are in `src/base/menu/tree/situations.ts`. */
  description?: string;
  /** Only needed if they differ from the group's. Leave out customers who can't use the screen, as the real menu does. */
  kinds?: Kind[];
  movesMoney?: boolean;
  /** Only customers in this pilot get the entry. */
  pilot?: string;
};

/** Messages can open whatever is in the menu. The code is the screen's name. */
export const operationsOf = (entries: MenuEntry[]): OperationRow[] =>
  entries.map(({ screen, group, movesMoney = (groups as Record<string, Group>)[group].movesMoney ?? false }) => ({
    ...{ opr: screen, rn: true, target: screen, targetBundle: '' },
    ...{ loginRequired: true, checkAuthorization: movesMoney },
  }));

const kindOf = ({ mode }: Customer, account?: Account): Kind => (account?.type === KovAccountType.BROTAL ? 'YOUTH' : mode);
const placeOf = ({ place = Number.MAX_SAFE_INTEGER }: MenuEntry) => place;

/** Types of account that include less than others. The home hides the same areas. */
const LIMITED: Record<string, 'SIMPLARA' | 'SALARY' | undefined> = {
  [KovAccountType.SIMPLARA]: 'SIMPLARA',
  [KovAccountType.CONTA_SALARIO]: 'SALARY',
};

/** Returns the menu in the format of the bank's server. It depends on the account with which the customer has logged in. */
export function menuOf(customer: Customer, account: Account | undefined, entries: MenuEntry[]) {
  const kind = kindOf(customer, account);
  const blockedKind = LIMITED[account?.type ?? ''] ?? kind;
  const ordered = [...entries].sort((one, other) => placeOf(one) - placeOf(other));
  return Object.entries<Group>(groups).flatMap(([name, group], index) => {
    if (group.onlyFor && !customer[group.onlyFor]) return [];
    const codigo = String(32960 + index);
    const bloqueado = group.blocked?.includes(blockedKind);
    const subitemDeMenu = ordered
      .filter(({ group, pilot }) => group === name && (!pilot || customer.pilots.includes(pilot)))
      .flatMap(({ text, description = text, screen, params = {}, kinds = group.kinds, movesMoney = group.movesMoney }, place) => {
        if (!kinds.includes(kind)) return [];
        const parametros = Object.entries(params).map(([nome, valor]) => ({ nome, valor }));
        const protocolo = { protocolo: { parametros, verificaAutorizacao: movesMoney } };
        return {
          codigo: `${codigo}${place}`,
          codigoPai: codigo,
          texto: text,
          descricao: description,
          acao: screen,
          protocolo,
          bloqueado,
        };
      });
    return subitemDeMenu.length > 0 ? { codigo, texto: name, descricao: name, bloqueado, subitemDeMenu } : [];
  });
}
