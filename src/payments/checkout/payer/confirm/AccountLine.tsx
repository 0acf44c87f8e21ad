/*
 * Finds the account that a debit would use and shows it as a line. The choice lives in the
 * checkout's draft, so screens sharing that draft show the same account.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { currentSource, describeSource, sourceId, useMissingSavings, useSources } from '@/journeys/source';
import type { Checkout, Draft } from '../useCheckout';

/** The customer's accounts and the selected one, with its current balance. */
export function useAccounts({ account }: Draft) {
  const accounts = useSources();
  return { accounts, chosen: currentSource(accounts, account) };
}

export function AccountLine({ checkout, style }: { checkout: Checkout; style?: object }) {
  const { accounts, chosen } = useAccounts(checkout.draft);
  const { label, description } = describeSource(chosen, useReais());
  // Compares by id, not by object. With a single account that is already chosen, the line can't be
  // tapped.
  const hasChoice = accounts.some((each) => sourceId(each) !== sourceId(chosen));
  return (
    <NavigationLine
      style={style}
      label={`Debitar de: ${label}`}
      description={useMissingSavings().note ?? description}
      onPress={hasChoice ? () => checkout.go('PaymentDebitAccountSelection') : undefined}
    />
  );
}
