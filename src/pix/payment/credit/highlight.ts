import { useEffect, useRef, useState } from 'react';
import { FeatureFlag } from '@/core/features';
import { json, persisted } from '@/core/storage';
import { inPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import type { PixDraft } from '../draft';
import { canPayInInstalments } from './plans';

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

/** Below it, in cents, nobody is told to borrow for a Pix. */
const WORTH_BORROWING = 5000;

export const validateValueHighlightParcelsLimit = (cents: number) => cents >= WORTH_BORROWING;

interface Highlight {
  isHighlighted: boolean;
  hasHint: boolean;
}
const NONE: Highlight = { isHighlighted: false, hasHint: false };

async function countDisplay(): Promise<Highlight> {
  const counter = displays[inPilot('PIX_CREDIT_CARD_PAYMENT') ? 'withCard' : 'plain'];
  const count = await counter.get();
  if (pixProfile().highlightEnds && count >= getMaximumAmountShown()) return NONE;
  await counter.set(count + 1);
  return { isHighlighted: true, hasHint: count <= getMaximumAmountShown() };
}

/** Whether paying in instalments stands out on the screen, and whether a hint still explains it. */
export function useInstalmentHighlight(draft: PixDraft): Highlight {
  const applies =
    inPilot('PIX_DESTAQUE_PARCELAS') && canPayInInstalments(draft) && validateValueHighlightParcelsLimit(draft.amount);
  const [highlight, setHighlight] = useState(NONE);
  // One payment is one display, however often its amount is typed anew.
  const isCounted = useRef(false);
  useEffect(() => {
    if (!applies || isCounted.current) return;
    isCounted.current = true;
    // A count that can't be kept costs only the highlight.
    void countDisplay().then(setHighlight, () => {});
  }, [applies]);
  return applies ? highlight : NONE;
}
