import { useEffect, useRef, useState } from 'react';
import { FeatureFlag, inPilot } from '@/core/features';
import { json, persisted } from '@/core/storage';
import type { Cents } from '@/core/text';
import { pixProfile } from '../../shared/profile';
import type { PixDraft } from '../draft';
import { canPayInInstalments } from './plans';

const USUAL = 10;

/** How often the hint about instalments is shown. If the server's value isn't a number, never. */
export function getMaximumAmountShown(): number {
  const told = FeatureFlag.getFeatureValue('PIX_DEST_PARC_COUNT');
  if (!told) return USUAL;
  const count = Number.parseInt(String(told), 10);
  return Number.isNaN(count) ? -1 : count;
}

// Counted separately, so that customers who can now pay by card see the hint again.
const displays = {
  plain: persisted('@PIX:instalmentHint', json(0), 'customer'),
  withCard: persisted('@PIX:instalmentHintWithCard', json(0), 'customer'),
};

/** In cents. Smaller payments don't suggest a loan. */
const WORTH_BORROWING = 5000;

export const validateValueHighlightParcelsLimit = (cents: Cents) => cents >= WORTH_BORROWING;

interface Highlight {
  isHighlighted: boolean;
  hasHint: boolean;
}
const NONE: Highlight = { isHighlighted: false, hasHint: false };

async function countDisplay(): Promise<Highlight> {
  const counter = displays[inPilot('PIX_CREDIT_CARD_PAYMENT') ? 'withCard' : 'plain'];
  const count = await counter.get();
  if (pixProfile().highlightEnds && count >= getMaximumAmountShown()) return NONE;
  void counter.set(count + 1);
  return { isHighlighted: true, hasHint: count <= getMaximumAmountShown() };
}

/** Whether to emphasise the option to pay in instalments, and whether to explain it. */
export function useInstalmentHighlight(draft: PixDraft): Highlight {
  const applies =
    inPilot('PIX_DESTAQUE_PARCELAS') && canPayInInstalments(draft) && validateValueHighlightParcelsLimit(draft.amount);
  const [highlight, setHighlight] = useState(NONE);
  // Only count once per payment, even if the amount changes.
  const isCounted = useRef(false);
  useEffect(() => {
    if (!applies || isCounted.current) return;
    isCounted.current = true;
    void countDisplay().then(setHighlight);
  }, [applies]);
  return applies ? highlight : NONE;
}
