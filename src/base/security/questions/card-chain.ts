import type { QuestionChain } from '@/journeys/questions/chain';
import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { NUMBER } from '../texts';

/** An option of a question about a card, as the bank sends it. */
export interface CardOption {
  codeParticularityReasonOccurrence: number;
  codeSourceVerificationParticularity: number;
  nameParticularityReasonOccurrence: string;
  /** 3: the customer types a text to it. */
  natureNumberParticularity: number;
  numberCheckOrderType: number;
  /** The group of the next question. */
  numberNextOrderGroup: number;
  /** The longest text that may be typed. */
  quantityByteParticularityMotive: number;
  textDescriptionParticularityReason: string;
  textDescriptionTransactionOrder: string;
  textResultParticularityOccurrence: string;
}

/** The same members; the result is what the customer typed, if anything. */
export type CardAnswer = CardOption;

export const cardChain: QuestionChain<CardOption, CardAnswer> = {
  answer: SecurityAlertUtils.resolveItemListCardQuestion,
  needsText: ({ natureNumberParticularity }) => natureNumberParticularity === NUMBER.REQUIRED_TEXT,
  isLast: ({ numberNextOrderGroup }) => numberNextOrderGroup >= NUMBER.END_QUESTION,
};
