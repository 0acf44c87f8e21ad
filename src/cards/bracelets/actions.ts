/*
 * Blocks a bracelet or switches its use abroad through `changeCard`, the store's command for
 * cards. Both functions end early if the change doesn't go through, so success is announced only
 * after it.
 */
import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask, tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { tellFailure } from '../pages';
import { changeCard } from '../store';
import { type Bracelet, loadBracelets } from './bracelets';
import { translate } from './texts';

/**
 * The type admits exactly the four kinds that have a title, a description and a button in the
 * texts.
 */
function sheetOf(kind: `${'un' | ''}block${'Abroad' | ''}`) {
  const key = `bracelets.bottomSheet.info.${kind}` as const;
  return {
    title: translate(`${key}.title`),
    text: translate(`${key}.description`),
    button: translate(`${key}.primaryButtonTitle`),
  };
}

const howFor = (bracelet: Bracelet, navigation: Navigation) => ({
  tell: tellFailure(navigation),
  // `changeCard` is given the bracelets' own list, since the list of cards lacks them.
  list: () => loadBracelets(bracelet),
});

export async function setBraceletBlocked(bracelet: Bracelet, on: boolean, navigation: Navigation) {
  // The button's text is split off, because `ask` takes it as `yes`.
  const { button, ...texts } = sheetOf(on ? 'block' : 'unblock');
  if (!(await ask({ icon: on ? 'lock' : 'lock-2', ...texts, yes: button, no: 'Agora não' }))) return;
  if (!(await run(() => changeCard(bracelet, 'blocked', on, howFor(bracelet, navigation))))) return;
  showToast({ message: on ? 'Pulseira bloqueada.' : 'Pulseira desbloqueada.' });
}

export async function setBraceletAbroad(bracelet: Bracelet, habilitar: boolean, navigation: Navigation) {
  // Unlike blocking, this changes first and shows the sheet afterwards: its texts report a result,
  // such as "Uso no exterior bloqueado".
  if (!(await run(() => changeCard(bracelet, 'abroad', habilitar, howFor(bracelet, navigation))))) return;
  const { button, ...texts } = sheetOf(habilitar ? 'unblockAbroad' : 'blockAbroad');
  tell({ icon: 'travel-globe', ...texts, yes: button });
}
