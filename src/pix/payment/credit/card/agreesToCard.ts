/*
 * Puts a question about interest before card payments and lets other payments pass unasked.
 */
import { ask } from '@/journeys/asking/ask';
import { AccountOrigin } from '../../../shared/tables';
import { isPaidBy, type PixDraft } from '../../draft';
import { cardProblem } from './cards';

/** Asks the customer to confirm the interest before paying by card. */
export async function agreesToCard(draft: PixDraft) {
  // An amount below the card's minimum also gives true, so true doesn't mean that the card can
  // pay.
  if (!isPaidBy(draft, AccountOrigin.CREDIT_CARD) || cardProblem(draft)) return true;
  return ask({
    title: 'Pagar este Pix com o cartão?',
    text: 'O valor entra na sua fatura, com juros e IOF. Você escolhe o cartão e vê o custo antes de confirmar.',
    yes: 'CONTINUAR',
    no: 'VOLTAR',
  });
}
