import { firstMissing } from '@/core/bundles';
import { knownAnswer, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { fundsOf, plainFunds } from '../balances/funds';
import { groupBalances, savingsIn, tellsBalances } from '../balances/group';
import { companyAmount, loadBalances, readBalances } from '../balances/loadBalances';
import { findBalances, findCompanyBalance } from '../balances/operations';
import { shownRules } from '../balances/rules';
import type { BalanceRecord } from '../balances/types';
import { BALANCE_TYPES, CURRENT_ACCOUNT, type PaymentSource } from './source';

const { POUPANCA } = BALANCE_TYPES;

const findSources = async () => readBalances(await (KovUser.isPJ() ? findCompanyBalance() : findBalances()));

/**
 * The accounts from which the customer can pay, starting with the one in use. That one is available immediately, even before its
 * balance is known. Empty for customers who have none.
 */
export function useSources(): PaymentSource[] {
  const hasNone = firstMissing(['account in reais']) !== undefined;
  // Until the answer arrives, use the balances that the home has already loaded.
  const { data = knownAnswer(loadBalances) } = useAnswer(findSources, undefined, { enabled: !hasNone });
  const { list } = shownRules();
  if (hasNone) return [];
  if (KovUser.isPJ()) {
    const amount = companyAmount(data);
    return [{ ...CURRENT_ACCOUNT, funds: amount === null ? undefined : plainFunds(amount) }];
  }
  return accountSources(data, list);
}

/** Whether the savings accounts in `useSources` are still loading, and what customers read if they couldn't be loaded. */
export function useMissingSavings(): { isLoading: boolean; note?: string } {
  const { isLoading, error } = useAnswer(findSources, undefined, { enabled: false });
  if (knownAnswer(loadBalances)) return { isLoading: false };
  const mayHaveSavings = !KovUser.isPJ() && !KovUser.isContaPoupanca();
  return { isLoading, note: error && mayHaveSavings ? 'Não foi possível consultar sua poupança agora.' : undefined };
}

/** The accounts that can pay, for screens that have already received a person's balances. */
export function accountSources(record?: BalanceRecord | null, rules = shownRules.getState().list): PaymentSource[] {
  const isSavings = KovUser.isContaPoupanca();
  const groups = record?.gruposSaldos;
  const funds = groups && tellsBalances(groups) ? fundsOf(groupBalances(record, rules, isSavings)) : undefined;
  if (isSavings) return [{ kind: POUPANCA, name: 'Poupança', funds }];
  return [
    { ...CURRENT_ACCOUNT, funds },
    ...savingsIn(groups).flatMap(({ codigo, valor }) => {
      // Orders without a variation are paid from the current account.
      if (!codigo) return [];
      const balance = Money.cents(valor);
      const funds = balance === undefined ? undefined : plainFunds(balance, 0);
      return { kind: POUPANCA, name: 'Poupança', variation: codigo, funds };
    }),
  ];
}
