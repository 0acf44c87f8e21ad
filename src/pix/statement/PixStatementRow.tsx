import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { pixProfile } from '../shared/profile';
import { openDetail } from './openDetail';
import type { PixStatementEntry } from './operations';
import { getAccessibilityLabel, getTransactionInfo } from './rowTexts';

/** One entry, and the way to its detail. */
export function PixStatementRow({ transaction, navigation }: { transaction: PixStatementEntry; navigation: Navigation }) {
  const { party, date, state, fee, canBeOpened, ...head } = getTransactionInfo(transaction);
  // With voice control, people say the text that they see. So only screen readers get a different label.
  const isSpoken = pixProfile().statement.hasClassicRows && AccessibilityUtil.isScreenReaderEnabled();
  return (
    <RecordRow
      {...head}
      lines={[[party, date], [state], [fee && 'Tarifa', fee]]}
      accessibilityLabel={isSpoken ? getAccessibilityLabel(transaction) : undefined}
      onPress={canBeOpened ? () => openDetail(transaction, navigation) : undefined}
    />
  );
}
