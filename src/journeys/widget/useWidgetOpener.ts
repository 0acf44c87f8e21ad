import { type Navigation, NavigationTypes } from '@/core/navigation';
import { useOpener } from '../entries';
import { sendEventWidgetClick, setWidgetContext } from './events';

/** Returns a function that opens a screen from a widget and reports it. Undefined if the phone doesn't have the screen. */
export function useWidgetOpener(screen: string, navigation: Navigation, params?: object) {
  const openScreen = useOpener({ type: NavigationTypes.SCREEN, target: screen }, navigation);
  if (!openScreen) return undefined;
  return (more?: object) => {
    setWidgetContext(screen);
    sendEventWidgetClick(screen);
    openScreen({ ...params, ...more });
  };
}
