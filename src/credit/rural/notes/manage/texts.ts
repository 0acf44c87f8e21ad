import { Periodicidade } from '../codes';

/** For a note of which the bank only knows what is in the list of notes. */
export const NO_PAYMENTS = { title: 'O banco ainda não informou os pagamentos desta cédula' };

/** Converts "2024-12-25" to "25/12/2024". */
export const shownDay = (day: string) => day.split('-').reverse().join('/');

/** The colour for an instalment's state. */
export function colourOf(state: string): 'warning' | 'default' | 'highlight' {
  if (state === 'Vencida') return 'warning';
  return state === 'A vencer' ? 'default' : 'highlight';
}

export const periodicityName = (code?: number) => Periodicidade.find(({ value }) => value === String(code))?.label;
