/*
 * Fixes the order of the payment's screens and decides from the draft which of them apply. Steps
 * without `applies` have no condition, so the amount and the summary frame the loan, card and
 * repetition screens.
 */
import { defineFlow } from '@/journeys/flow/flow';
import { AccountOrigin, SCREEN_NAMES } from '../shared/tables';
import { isPaidBy, type PixDraft } from './draft';

/**
 * A draft without a source counts as paid from the available balance, so it skips these steps.
 */
const onInstalments = (draft: PixDraft) => isPaidBy(draft, AccountOrigin.CDC);

/** The payment, from the amount to the result: `pixFlow.begin(draft, navigation)`. */
export const pixFlow = defineFlow<PixDraft>({
  steps: [
    { name: SCREEN_NAMES.PIX_PAYMENT_VALUE },
    { name: SCREEN_NAMES.CDC_PIX_PARCELS, applies: (draft) => onInstalments(draft) && !draft.instalments },
    { name: SCREEN_NAMES.CDC_DEBIT_AUTHORIZATION, applies: onInstalments },
    { name: SCREEN_NAMES.CDC_GENERAL_CLAUSES, applies: (draft) => onInstalments(draft) && draft.needsClauses === true },
    { name: SCREEN_NAMES.CDC_PIX_CONFIRMATION, applies: onInstalments },
    { name: SCREEN_NAMES.PIX_CARD_SELECTION, applies: (draft) => isPaidBy(draft, AccountOrigin.CREDIT_CARD) },
    { name: SCREEN_NAMES.PIX_RECURRENT, applies: ({ repeats }) => repeats === true },
    { name: SCREEN_NAMES.PIX_PAYMENT_SUMMARY },
  ],
});
