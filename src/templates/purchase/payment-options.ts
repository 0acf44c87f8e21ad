import { isNo, Money, type writeMoney } from '@/core/text';
import { savingsIn } from '@/journeys/balances/group';
import { type BalanceRecord, BalanceTypeConstants } from '@/journeys/balances/types';
import type { Action } from '../description/configuration';

interface PaymentOption {
  title: string;
  type: 'CONTA_CORRENTE' | 'POUPANCA' | 'CARTAO_CREDITO';
  description?: string;
  /** Identifies one of several savings accounts. */
  code?: string;
  disabled?: boolean;
}

/** The balances may be loaded again in another order. */
export const idOf = ({ type, code }: PaymentOption) => [type, code].filter(Boolean).join(' ');

const getCCBalance = (record: BalanceRecord | null) =>
  record?.gruposSaldos?.findLast(({ codigoTipo }) => codigoTipo === BalanceTypeConstants.saldoCC.tipo);

/** Automatically redeemed savings are already included in the account's balance. */
const getSavingsBalance = (record: BalanceRecord | null) =>
  savingsIn(record?.gruposSaldos).filter(({ indicadorResgateAut }) => isNo(indicadorResgateAut));

/**
 * Cards can't be used yet. They are offered until the customer has tried once and read that. `write` hides the balances if the
 * customer wants that.
 */
export function checkoutOptions(record: BalanceRecord | null, wasCardTried: boolean, write: typeof writeMoney): PaymentOption[] {
  const available = (amount?: string) => amount && `Saldo: ${write(Money.cents(amount))}`;
  const entry = getCCBalance(record)?.saldos?.[0];
  const balance = entry?.valor ?? record?.saldo;
  const account: PaymentOption[] =
    entry || balance ? [{ title: 'Conta corrente', type: 'CONTA_CORRENTE', description: available(balance) }] : [];
  const savings = getSavingsBalance(record).map(({ nomeItem = 'Poupança', valor, codigo }): PaymentOption => {
    return { title: nomeItem, type: 'POUPANCA', description: available(valor), code: codigo };
  });
  const title = wasCardTried ? 'Cartão de crédito (Em breve)' : 'Cartão de crédito';
  return [...account, ...savings, { title, type: 'CARTAO_CREDITO', disabled: wasCardTried }];
}

export const creditCardAction = (key = ''): Action => ({
  name: 'openBottomSheet',
  params: { type: 'info', key },
  analytics: {
    serviceName: 'fluxo-bh',
    actionLabel: 'creditCard',
    params: { message: 'Usuário selecionou opção de cartão de crédito' },
  },
});
