// A single value from 0 to 1 controls the animation. It pauses at the start point, and at the `stop` of each slide.

export const START_POINT_ANIMATION = 0.0776;
/** The largest share of the screen's height that the drawing may take. */
export const PROPORTION_OF_HEIGHT = 0.65;
/** The distance by which a hidden button is moved down. */
export const BUTTON_OFFSET = 100;

export const DURATIONS = {
  toStartPoint: 1700,
  toFirstScreen: 3000,
  forward: 1200,
  backward: 800,
  toCompleteAnimation: 500,
  buttonRise: 400,
  buttonFall: 300,
  finishButtonRise: 600,
  buttonAppear: 300,
  buttonDisappear: 300,
};

export const intro = { title: 'Suas finanças em um só lugar', text: 'Veja como acompanhar o dinheiro de todos os seus bancos.' };

export const slides = [
  { stop: 0.3, title: 'Um extrato só', text: 'Saldos e lançamentos de todos os seus bancos, juntos.' },
  { stop: 0.5, title: 'O mês na agenda', text: 'Veja dia a dia o que entrou, saiu e ainda vai vencer.' },
  { stop: 0.7, title: 'Para onde vai o dinheiro', text: 'Seus gastos são separados por categoria, e você ajusta como quiser.' },
  { stop: 0.9, title: 'Metas e objetivos', text: 'Planeje quanto gastar e guarde para o que importa.' },
];

/** The position before the first slide. */
export const INTRO = -1;

export const stopOf = (place: number) => slides[place]?.stop ?? START_POINT_ANIMATION;

export function durationOf(from: number, to: number): number {
  if (to === INTRO) return DURATIONS.toStartPoint;
  if (from === INTRO) return DURATIONS.toFirstScreen;
  return to > from ? DURATIONS.forward : DURATIONS.backward;
}
