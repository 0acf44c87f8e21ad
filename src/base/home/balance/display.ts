import { HIDDEN_AMOUNT, writeReais } from '@/journeys/amounts/amounts';

/** States of the balance on the home. */
export enum WBValueState {
  Loading,
  Value,
  FailLoad,
  Masked,
}

export function getBalanceDisplayValue(state: WBValueState, cents = 0, currency?: string): string {
  if (state === WBValueState.Masked) return HIDDEN_AMOUNT;
  if (state === WBValueState.Value) return writeReais(cents, currency);
  return state === WBValueState.FailLoad ? 'Sem dados' : 'Carregando...';
}
