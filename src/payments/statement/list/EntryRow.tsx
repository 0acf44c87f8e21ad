import { writeReais } from '@/journeys/amounts/amounts';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface Props {
  title: string;
  note?: string;
  cents: number;
  onPress?(): void;
  /** Rows of this list can be opened. */
  hasArrow?: boolean;
}

/** One line of a statement. */
export function EntryRow({ title, note, cents, onPress, hasArrow }: Props) {
  const amount = writeReais(cents);
  return (
    <RecordRow
      title={title}
      amount={amount}
      amountColor={cents < 0 ? KovColors.Red : KovColors.KovBlue}
      lines={[[note]]}
      hasArrow={hasArrow}
      accessibilityLabel={[title, note, `Valor: ${amount}`].filter(Boolean).join(', ')}
      onPress={onPress}
    />
  );
}
