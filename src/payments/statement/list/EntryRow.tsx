import type { Cents } from '@/core/text';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface Props {
  title: string;
  note?: string;
  cents: Cents<string>;
  /** Replaces the texts for screen readers. */
  spoken?: string;
  /** For lists whose heading already contains the currency. */
  withoutCurrency?: boolean;
  onPress?(): void;
  /** Set it if rows of this list can be opened. */
  hasArrow?: boolean;
}

/** A row of a statement. */
export function EntryRow({ title, note, cents, onPress, hasArrow, spoken, withoutCurrency }: Props) {
  const amount = writeOfAccount(cents);
  return (
    <RecordRow
      title={title}
      amount={withoutCurrency ? amount.replace(/[A-Z]+\$ /, '') : amount}
      amountColor={cents < 0 ? KovColors.Red : KovColors.KovBlue}
      lines={[[note]]}
      hasArrow={hasArrow}
      accessibilityLabel={spoken}
      testID="statement-entry"
      onPress={onPress}
    />
  );
}
