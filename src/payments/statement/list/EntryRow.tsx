import { useContext } from 'react';
import { writeReais } from '@/journeys/amounts/amounts';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { Currency } from './currency';

interface Props {
  title: string;
  note?: string;
  cents: number;
  /** In place of what is drawn. */
  spoken?: string;
  /** The heading names the currency for all its rows. */
  withoutCurrency?: boolean;
  onPress?(): void;
  /** Rows of this list can be opened. */
  hasArrow?: boolean;
}

/** One line of a statement. */
export function EntryRow({ title, note, cents, onPress, hasArrow, spoken, withoutCurrency }: Props) {
  const amount = writeReais(cents, useContext(Currency));
  return (
    <RecordRow
      title={title}
      titleLines={2}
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
