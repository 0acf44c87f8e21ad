import type { Given, Navigation, ScreenName } from '@/core/navigation';
import { useScreenOpener } from '../entries';
import { sendEventWidgetClick, setWidgetContext } from './events';

/** Returns a function that opens a screen from a widget and reports it. Undefined if the phone doesn't have the screen. */
export function useWidgetOpener<Name extends ScreenName>(screen: Name, navigation: Navigation) {
  const openScreen = useScreenOpener(screen, navigation);
  if (!openScreen) return undefined;
  return (...params: Given<Name>) => {
    setWidgetContext(screen);
    sendEventWidgetClick(screen);
    openScreen(...params);
  };
}
