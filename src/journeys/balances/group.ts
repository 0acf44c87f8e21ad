import { Money } from '@/core/text';
import { type BalanceEntry, type BalanceGroup, type BalanceItem, BalanceTypeConstants as types } from './types';

/** The customer's word on whether a product counts in the balance on the home. */
export interface ShownRule {
  codigoTipo: number;
  codigoProduto?: string;
  isShowOnHome: boolean;
}

/** All amounts are in cents. */
export interface GroupedBalanceData {
  /** What can be spent at once, the overdraft included. */
  availableBalance: number;
  availableBalanceShownOnHome: number;
  /** From where the money is taken, in this order. */
  autoWithdrawnData: BalanceItem[];
  /** What the customer can put into that order, and take out of it. */
  editData: { activeData: BalanceItem[]; inactiveData: BalanceItem[] };
  /** What lies on a savings account. */
  poupancaDataInactive: BalanceItem[];
}

const EMPTY_PLACE = '0';

/** The identifiers of the investments that are redeemed when the account runs short, from the first to the last. */
export const findAndMountReguaDeResgates = (groups: BalanceGroup[]): string[] =>
  entriesOf(groups)
    .filter(({ tipo }) => tipo === types.reguaDeResgates.tipo)
    .flatMap((ruler) => types.reguaDeResgates.keys.map((place) => ruler[place] ?? EMPTY_PLACE))
    .filter((identifier) => identifier !== EMPTY_PLACE);

export const entriesOf = (groups: BalanceGroup[]) => groups.flatMap(({ saldos }) => saldos ?? []);

/** The bank's investment that takes in by itself what lies on the account. */
export const isAplix = ({ codigoTipo, nomeItem }: BalanceItem) =>
  codigoTipo === types.lciLca.tipo && nomeItem.toUpperCase().includes('APLIX');

/** The account first, then what invests by itself, the overdraft last, all else in the customer's order. */
export function sortAutoWithdrawnData(items: BalanceItem[], ruler: string[]): BalanceItem[] {
  const place = (item: BalanceItem) => {
    if (item.codigoTipo === types.saldoCC.tipo) return -3;
    if (isAplix(item)) return -2;
    if (item.codigoTipo === types.chequeEspecial.tipo) return ruler.length;
    return ruler.indexOf(item.identifierResgate);
  };
  return items.sort((a, b) => place(a) - place(b));
}

export function groupBalances(groups: BalanceGroup[], rules: ShownRule[], isSavingsAccount: boolean): GroupedBalanceData {
  const ruler = findAndMountReguaDeResgates(groups);
  const sorted = (items: BalanceItem[]) => sortAutoWithdrawnData(items, ruler);
  const isRuled = ({ identifierResgate }: BalanceItem) => ruler.includes(identifierResgate);
  const isFixed = (item: BalanceItem) =>
    item.codigoTipo === types.saldoCC.tipo || item.codigoTipo === types.chequeEspecial.tipo || isAplix(item);

  const money = entriesOf(groups).filter(({ tipo }) => tipo !== types.reguaDeResgates.tipo);
  const savings = money.filter(({ tipo }) => tipo === types.poupanca.tipo);
  const poupancaDataInactive = isSavingsAccount ? savings.map((entry) => prepare(entry, rules)) : [];
  const redeemable = money
    .filter((entry) => entry.indicadorResgateAut !== 'N' && !(isSavingsAccount && savings.includes(entry)))
    .map((entry) => prepare(entry, rules));

  const autoWithdrawnData = sorted(redeemable.filter((item) => isFixed(item) || isRuled(item)));
  const onSavings = sum(poupancaDataInactive);
  return {
    availableBalance: sum(autoWithdrawnData) + onSavings,
    availableBalanceShownOnHome: sum(autoWithdrawnData.filter(({ isShowOnHome }) => isShowOnHome)) + onSavings,
    autoWithdrawnData,
    editData: {
      activeData: sorted(redeemable.filter((item) => !isFixed(item) && isRuled(item))),
      inactiveData: redeemable.filter((item) => !isFixed(item) && !isRuled(item)),
    },
    poupancaDataInactive,
  };
}

function prepare(entry: BalanceEntry, rules: ShownRule[]): BalanceItem {
  const { tipo, codigo, nomeItem = '', valor = '0', identifierResgate = '' } = entry;
  const rule = rules.find(({ codigoTipo, codigoProduto }) => codigoTipo === tipo && codigoProduto === codigo);
  return {
    codigoTipo: tipo,
    codigoProduto: codigo,
    identifierResgate,
    nomeItem,
    valor: Money.cents(valor),
    isShowOnHome: tipo === types.saldoCC.tipo || rule?.isShowOnHome === true,
  };
}

const sum = (items: BalanceItem[]) => items.reduce((total, { valor }) => total + valor, 0);
