import { type Cents, isNo, Money } from '@/core/text';
import {
  type BalanceEntry,
  type BalanceGroup,
  type BalanceItem,
  type BalanceRecord,
  BalanceTypeConstants as types,
} from './types';

/** Whether the customer wants a product to count in the balance on the home. */
export interface ShownRule {
  codigoTipo: number;
  codigoProduto?: string;
  isShowOnHome: boolean;
}

/** All amounts are in the account's currency. */
export interface GroupedBalanceData {
  /** What can be spent now, including the overdraft. */
  availableBalance: Cents<string>;
  availableBalanceShownOnHome: Cents<string>;
  /** Where money is taken from, in this order. */
  autoWithdrawnData: BalanceItem[];
  /** Investments that the customer can add to that order or remove from it. */
  editData: { activeData: BalanceItem[]; inactiveData: BalanceItem[] };
  /** Identifiers of the automatic investments in that order. Customers can't change these, so they have to stay in it. */
  alwaysRedeemed: string[];
  /** The money in savings accounts, if the customer has logged in with one. */
  poupancaDataInactive: BalanceItem[];
  /** If the customer has logged in with a current account: the savings that it never uses by itself. */
  savingsApart: BalanceItem[];
}

const EMPTY_PLACE = '0';

/** Instead of money, one entry contains the order in which investments are redeemed. */
const isRuler = ({ tipo }: BalanceEntry) => tipo === types.reguaDeResgates.tipo;

/** Identifiers of the investments that are redeemed when the account runs short, in this order. */
export const findAndMountReguaDeResgates = (groups: BalanceGroup[]): string[] =>
  entriesOf(groups)
    .filter(isRuler)
    .flatMap((entry) => types.reguaDeResgates.keys.map((place) => entry[place] ?? EMPTY_PLACE))
    .filter((identifier) => identifier !== EMPTY_PLACE);

export const entriesOf = (groups: BalanceGroup[]): BalanceEntry[] => groups.flatMap(({ saldos }) => saldos ?? []);

/** False if the bank has left out the amounts in all groups. Their sum would be R$ 0,00. */
export const tellsBalances = (groups: BalanceGroup[]) => groups.some(({ saldos }) => saldos?.length);

/** The entry of the current account. */
export const accountIn = (groups: BalanceGroup[] = []) => entriesOf(groups).find(({ tipo }) => tipo === types.saldoCC.tipo);

/** Found by their group, because entries of savings may have other types. */
export const savingsIn = (groups: BalanceGroup[] = []) =>
  entriesOf(groups.filter(({ codigoTipo }) => codigoTipo === types.poupanca.tipo));

/** The account itself, which isn't an investment. */
const isOfAccount = (tipo: number) => tipo === types.saldoCC.tipo || tipo === types.chequeEspecial.tipo;

export const isInvested = ({ codigoTipo }: BalanceItem) => !isOfAccount(codigoTipo);

/** An investment of the bank that automatically absorbs the money in the account. */
export const isAplix = ({ codigoTipo, nomeItem }: BalanceItem) =>
  codigoTipo === types.lciLca.tipo && nomeItem.toUpperCase().includes('APLIX');

/**
 * Sorted as the money is used: first the account, then automatic investments, then the customer's order, and the overdraft last.
 */
export function sortAutoWithdrawnData(items: BalanceItem[], ruler: string[]): BalanceItem[] {
  const place = (item: BalanceItem) => {
    if (item.codigoTipo === types.saldoCC.tipo) return -3;
    if (isAplix(item)) return -2;
    if (item.codigoTipo === types.chequeEspecial.tipo) return ruler.length;
    return ruler.indexOf(item.identifierResgate);
  };
  return items.sort((a, b) => place(a) - place(b));
}

export function groupBalances(record: BalanceRecord, rules: ShownRule[], isSavingsAccount: boolean): GroupedBalanceData {
  const groups = record.gruposSaldos ?? [];
  const ruler = findAndMountReguaDeResgates(groups);
  const sorted = (items: BalanceItem[]) => sortAutoWithdrawnData(items, ruler);
  const isRuled = ({ identifierResgate }: BalanceItem) => ruler.includes(identifierResgate);
  const isFixed = (item: BalanceItem) => isOfAccount(item.codigoTipo) || isAplix(item);
  const isUsed = (item: BalanceItem) => isFixed(item) || isRuled(item);

  const savings = savingsIn(groups);
  const poupancaDataInactive = isSavingsAccount ? savings.map((entry) => prepare(entry, rules)) : [];
  const redeemable = entriesOf(groups)
    .filter((entry) => !isRuler(entry))
    .filter(({ tipo, indicadorResgateAut }) => isOfAccount(tipo) || !isNo(indicadorResgateAut))
    .filter((entry) => !(isSavingsAccount && savings.includes(entry)))
    .map((entry) => prepare(entry, rules));

  const autoWithdrawnData = sorted(redeemable.filter(isUsed));
  const savingsApart = isSavingsAccount
    ? []
    : savings.filter((entry) => isNo(entry.indicadorResgateAut) || !isUsed(prepare(entry, rules)));
  const onSavings = sum(poupancaDataInactive);
  return {
    availableBalance: Money.sum([sum(autoWithdrawnData), onSavings]),
    availableBalanceShownOnHome: Money.sum([sum(autoWithdrawnData.filter(({ isShowOnHome }) => isShowOnHome)), onSavings]),
    autoWithdrawnData,
    editData: {
      activeData: sorted(redeemable.filter((item) => !isFixed(item) && isRuled(item))),
      inactiveData: redeemable.filter((item) => !isUsed(item)),
    },
    alwaysRedeemed: redeemable.filter((item) => isAplix(item) && isRuled(item)).map(({ identifierResgate }) => identifierResgate),
    poupancaDataInactive,
    savingsApart: savingsApart.map((entry) => prepare(entry, rules)),
  };
}

function prepare(entry: BalanceEntry, rules: ShownRule[]): BalanceItem {
  const { tipo, codigo, nomeItem = '', valor, identifierResgate = String(codigo ?? '') } = entry;
  const rule = rules.find(({ codigoTipo, codigoProduto }) => codigoTipo === tipo && codigoProduto === codigo);
  return {
    codigoTipo: tipo,
    codigoProduto: codigo,
    identifierResgate,
    nomeItem,
    valor: Money.cents(valor as string),
    isShowOnHome: tipo === types.saldoCC.tipo || rule?.isShowOnHome === true,
  };
}

const sum = (items: BalanceItem[]) => Money.sum(items.map(({ valor }) => valor));
