import { FeatureFlag } from '@/core/features';
import { json, persisted } from '@/core/storage';
import { inPilot } from '../../shared/pilots';
import { FEATURE_FLAG } from '../../shared/tables';

/** How often instalments were pointed out. Who can pay by card too has another screen before them, and another count. */
const displays = persisted('@PIX_INSTALMENT_HIGHLIGHT', json({ account: 0, card: 0 }), 'customer');

/** After so many displays everybody knows what instalments are. */
function lastExplanation(): number {
  const value = FeatureFlag.getFeatureValue(FEATURE_FLAG.PIX_DEST_PARC_COUNT);
  if (!value) return 10;
  const count = Number.parseInt(value, 10);
  return Number.isNaN(count) ? -1 : count;
}

export const isExplained = (displaysBefore: number) => displaysBefore <= lastExplanation();

/** Counts one more display, and tells whether it comes with an explanation. */
export async function countDisplay(): Promise<boolean> {
  const counts = await displays.get();
  const kind = inPilot('PIX_CREDIT_CARD_PAYMENT') ? 'card' : 'account';
  await displays.set({ ...counts, [kind]: counts[kind] + 1 });
  return isExplained(counts[kind]);
}
