import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { NUMBER } from '../texts';
import type { QuestionChain } from './useQuestionnaire';

/** An answer to a question about a card. */
export interface CardOption {
  codeParticularityReasonOccurrence: number;
  codeSourceVerificationParticularity: number;
  nameParticularityReasonOccurrence: string;
  /** 3 means that the customer has to type a text. */
  natureNumberParticularity: number;
  numberCheckOrderType: number;
  /** Group of the next question. `NUMBER.END_QUESTION` or more ends the questionnaire. */
  numberNextOrderGroup: number;
  /** Maximum length of the typed text. */
  quantityByteParticularityMotive: number;
  textDescriptionParticularityReason: string;
  textDescriptionTransactionOrder: string;
  textResultParticularityOccurrence: string;
}

/** An option whose result contains the text that was typed. */
export type CardAnswer = CardOption;

export const cardChain: QuestionChain<CardOption, CardAnswer> = {
  answer: SecurityAlertUtils.resolveItemListCardQuestion,
  needsText: ({ natureNumberParticularity }) => natureNumberParticularity === NUMBER.REQUIRED_TEXT,
  isLast: ({ numberNextOrderGroup }) => numberNextOrderGroup >= NUMBER.END_QUESTION,
};
