import { Periodicidade } from '../codes';

/** For a note of which the bank only knows what is in the list of notes. */
export const NO_PAYMENTS = { title: 'O banco ainda não informou os pagamentos desta cédula' };

/** The colour for an instalment's state. */
export function colourOf(state: string): 'warning' | 'default' | 'highlight' {
  if (state === 'Vencida') return 'warning';
  return state === 'A vencer' ? 'default' : 'highlight';
}

export const periodicityName = (code?: number) => Periodicidade.find(({ value }) => value === String(code))?.label;
