import { type Given, type Navigation, type NavigationRecord, NavigationTypes, type ScreenName } from '@/core/navigation';
import { open } from '@/core/open';
import { useEntries } from './useEntries';

/**
 * Returns a function that opens the target. Returns undefined if the target isn't on this phone, so that the screen can leave out
 * the button.
 */
export function useOpener(target: NavigationRecord, navigation: Navigation): (() => void) | undefined {
  const openWith = useTarget(target, navigation);
  return openWith && (() => openWith(target.params));
}

/** The same for a screen whose parameters are only known when it opens. `more` are the record's other properties. */
export function useScreenOpener<Name extends ScreenName>(
  screen: Name,
  navigation: Navigation,
  more?: Omit<NavigationRecord, 'type' | 'target' | 'params'>,
): ((...params: Given<Name>) => void) | undefined {
  const openWith = useTarget({ ...more, type: NavigationTypes.SCREEN, target: screen }, navigation);
  return openWith && ((...[params]) => openWith(params));
}

function useTarget(target: NavigationRecord, navigation: Navigation) {
  const [entry] = useEntries([{ id: 'opener', label: '', target }]);
  return entry && ((params?: object) => void open({ ...target, params }, navigation));
}
