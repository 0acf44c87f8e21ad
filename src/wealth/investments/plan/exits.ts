import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { goHome } from '@/journeys/flow/goHome';

export async function askToLeave(navigation: Navigation) {
  const leaves = await ask({
    title: 'Quer mesmo desistir do investimento?',
    text: 'Se você sair agora, seu investimento não será realizado',
    yes: 'DESISTIR',
    no: 'VOLTAR',
    critical: true,
  });
  if (leaves) navigation.popToTop();
}

/** Returns to the nearest of these screens. Returns false if none of them is open below. */
export function backTo(navigation: Navigation, names: string[]): boolean {
  const { routes } = navigation.getState();
  const place = routes.slice(0, -1).findLastIndex(({ name }) => names.includes(name));
  if (place >= 0) navigation.pop(routes.length - 1 - place);
  return place >= 0;
}

/** If a link or a widget has opened the screen, there is nothing below it, so go to the home screen. */
export const goBackOrHome = (navigation: Navigation) => (navigation.getState().routes.length > 1 ? navigation.pop() : goHome());

export function goMyGoals(navigation: Navigation) {
  if (!backTo(navigation, ['GoalsList', 'MyGoalsScene'])) navigation.replace('MyGoalsScene');
}
