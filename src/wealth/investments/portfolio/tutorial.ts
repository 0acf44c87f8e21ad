import { persisted, plain } from '@/core/storage';
import { ask } from '@/journeys/asking/ask';

const seen = persisted('HIDE_SALDO', plain, 'device');

/** Explains the button that hides the amounts, until the customer has closed the hint. */
export async function showEyeTutorial(isWanted: () => boolean): Promise<void> {
  if ((await seen.get()) === '1') return;
  await seen.set('0');
  if (!isWanted()) return;
  await ask({
    icon: 'ui-visible',
    title: 'Seus valores só para você',
    text: 'Toque no olho, no alto da tela, para ocultar ou mostrar os valores.',
  });
  await seen.set('1');
}
