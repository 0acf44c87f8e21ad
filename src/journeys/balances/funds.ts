import { type Cents, Money } from '@/core/text';
import { ofAccount } from '../amounts/of-account';
import { type GroupedBalanceData, isInvested } from './group';
import { type BalanceItem, BalanceTypeConstants } from './types';

/** What an account can pay. Its parts answer different questions, so a screen has to name the one that it needs. */
export interface Funds {
  /**
   * To be shown as "Saldo disponível", the same as on the home. Customers choose what is added to it there, even the overdraft. So
   * nothing may depend on it, and as a `Money` it can't be compared with an amount.
   */
  shown: Money;
  /** The customer's own money: the account, and the investments that the bank redeems before it uses the overdraft. */
  own: Cents;
  /** The part of it that is invested. */
  invested: Cents;
  /** What the bank would lend now, with interest. Undefined if it doesn't say. */
  overdraftLeft?: Cents;
}

/** The funds of an account without investments. Leave out `overdraftLeft` if the bank doesn't say. */
export const plainFunds = (balance: Cents, overdraftLeft?: Cents): Funds => ({
  shown: { cents: balance, currency: 'R$' },
  own: Money.max(balance, 0),
  invested: 0,
  overdraftLeft,
});

/** Undefined for accounts abroad, which pay nothing in reais. */
export function fundsOf(grouped: GroupedBalanceData): Funds | undefined {
  const { availableBalance, availableBalanceShownOnHome, autoWithdrawnData } = grouped;
  const sumOf = (items: BalanceItem[]) => Money.ifInReais(ofAccount(Money.sum(items.map(({ valor }) => valor))));
  const total = Money.ifInReais(ofAccount(availableBalance));
  const overdrafts = autoWithdrawnData.filter(({ codigoTipo }) => codigoTipo === BalanceTypeConstants.chequeEspecial.tipo);
  const limit = sumOf(overdrafts);
  const invested = sumOf(autoWithdrawnData.filter(isInvested));
  if (total === undefined || limit === undefined || invested === undefined) return undefined;
  // An account below zero has already used a part of its overdraft.
  const own = Money.max(Money.minus(total, limit), 0);
  const overdraftLeft = Money.max(Money.minus(total, own), 0);
  return { shown: ofAccount(availableBalanceShownOnHome), own, invested, overdraftLeft };
}

/** The most that the account can pay now. Undefined if the bank doesn't say how much it would lend. */
export const mostOf = ({ own, overdraftLeft }: Funds): Cents | undefined =>
  overdraftLeft === undefined ? undefined : Money.sum([own, overdraftLeft]);

/** How much the bank redeems for a payment because the account itself has too little. */
export const redeemedFor = (amount: Cents, { own, invested }: Funds): Cents =>
  Money.max(Money.min(Money.minus(amount, Money.minus(own, invested)), invested), 0);
