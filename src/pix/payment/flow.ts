import { defineFlow } from '@/journeys/flow';
import { SCREEN_NAMES } from '../shared/tables';
import type { PixDraft } from './draft';

/** From a found payee to the confirmed payment: `pixFlow.begin(draft, navigation)`. */
export const pixFlow = defineFlow<PixDraft>({
  steps: [
    { name: SCREEN_NAMES.PIX_PAYMENT_VALUE },
    { name: SCREEN_NAMES.PIX_RECURRENT, applies: ({ repeats }) => repeats === true },
    { name: SCREEN_NAMES.PIX_PAYMENT_SUMMARY },
  ],
});
