/*
 * Picks the text for a balance by its state: the amount is used only for Value and Masked, and
 * what remains after FailLoad reads as loading.
 */
import { type Money, writeMoney } from '@/core/text';
import { hideMoney } from '@/journeys/amounts/amounts';

/** States of the balance on the home. */
export enum WBValueState {
  Loading,
  Value,
  FailLoad,
  Masked,
}

export function getBalanceDisplayValue(state: WBValueState, balance: Money): string {
  if (state === WBValueState.Masked) return hideMoney(balance);
  if (state === WBValueState.Value) return writeMoney(balance);
  return state === WBValueState.FailLoad ? 'Sem dados' : 'Carregando...';
}
