import { useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { getBalance } from './operations';

async function readBalance() {
  const { saldoTotal, saldoContaCorrente, saldoResgateAutomatico } = await getBalance();
  return {
    available: Money.cents(saldoTotal),
    account: Money.cents(saldoContaCorrente),
    automaticRedemption: Money.cents(saldoResgateAutomatico),
  };
}

/** The amount available for investing, in cents. */
export const useAvailableBalance = () => useAnswer(readBalance);

/** For the `check` of an `AmountField`. Leave out `available` if the money comes from another institution. */
export function amountProblem(cents: Cents, { least = 0, available }: { least?: Cents; available?: Cents }) {
  if (!(cents > 0)) return 'Informe um valor maior que zero.';
  if (cents < least) return `O valor mínimo é ${writeMoney(least)}.`;
  if (available !== undefined && cents > available) return 'O valor é maior que o saldo disponível.';
  return undefined;
}
