import { useEffect, useState } from 'react';
import { FeatureFlag } from '@/core/features';
import { json, persisted } from '@/core/storage';
import { inPilot } from '../../shared/pilots';

const USUAL = 10;

/** How often the hint about instalments is shown. The server's number may be none: then never. */
export function getMaximumAmountShown(): number {
  const told = FeatureFlag.getFeatureValue('PIX_DEST_PARC_COUNT');
  if (!told) return USUAL;
  const count = Number.parseInt(String(told), 10);
  return Number.isNaN(count) ? -1 : count;
}

// Who may pay by card as well begins to count anew.
const displays = {
  plain: persisted('@PIX:instalmentHint', json(0), 'customer'),
  withCard: persisted('@PIX:instalmentHintWithCard', json(0), 'customer'),
};

async function countDisplay(): Promise<boolean> {
  const counter = displays[inPilot('PIX_CREDIT_CARD_PAYMENT') ? 'withCard' : 'plain'];
  const count = await counter.get();
  await counter.set(count + 1);
  return count <= getMaximumAmountShown();
}

/** Whether paying in instalments stands out on the screen, and whether a hint still explains it. */
export function useInstalmentHighlight() {
  const isHighlighted = inPilot('PIX_DESTAQUE_PARCELAS');
  const [hasHint, setHint] = useState(false);
  useEffect(() => {
    if (isHighlighted) void countDisplay().then(setHint, () => {});
  }, [isHighlighted]);
  return { isHighlighted, hasHint };
}
