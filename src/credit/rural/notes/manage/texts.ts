import { Periodicidade } from '../codes';

/** "2024-12-25" is "25/12/2024". */
export const shownDay = (day: string) => day.split('-').reverse().join('/');

/** Of an instalment's state, among the colours of a row. */
export function colourOf(state: string): 'warning' | 'default' | 'highlight' {
  if (state === 'Vencida') return 'warning';
  return state === 'A vencer' ? 'default' : 'highlight';
}

export const periodicityName = (code: number) => Periodicidade.find(({ value }) => value === String(code))?.label ?? '';
