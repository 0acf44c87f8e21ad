import { BASE_BUNDLE, frontBundle, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/records';

interface ScreenHandler {
  navigation: Pick<Navigation, 'addListener'> & { isFocused?(): boolean };
  onBack: () => void;
}

let handlers: ScreenHandler[] = [];

export const NavigationBackHandler = {
  /** While this screen is in front, going back calls `onBack` instead, whether by key, gesture or header button. */
  createNavigationBackHandler(navigation: ScreenHandler['navigation'], onBack: () => void): { removeListeners(): void } {
    const handler = { navigation, onBack };
    handlers = [...handlers, handler];
    const swipes = followSwipes(handler);
    return {
      removeListeners() {
        handlers = handlers.filter((other) => other !== handler);
        swipes();
      },
    };
  },
};

/** A part of the screen may have a handler too. Then only the newest one is called. */
const ownHandler = () => handlers.findLast(({ navigation }) => navigation.isFocused?.() ?? true);

/** A swipe has already moved the screen when this event comes. We recognise it by its `target`, which no other way back sets. */
function followSwipes(handler: ScreenHandler): () => void {
  const navigation: any = handler.navigation;
  const stop = navigation.addListener?.('beforeRemove', (event: any) => {
    const { type, target } = event.data.action;
    if (type !== 'POP' || !target || event.defaultPrevented || ownHandler() !== handler) return;
    event.preventDefault();
    handler.onBack();
  });
  return stop ?? (() => {});
}

/** Whether there is an earlier screen to return to, or a bundle to close. */
export const canGoBack = () =>
  Boolean(frontBundle()?.navigation?.canGoBack()) || !KovApplicationContext.isCurrentBundle(BASE_BUNDLE);

/**
 * Does what the phone's back key does: calls the screen's own handler, goes back one screen, or closes the bundle. False means
 * that the phone should handle the key.
 */
export function pressBack(): boolean {
  const own = ownHandler();
  const navigation = frontBundle()?.navigation;
  if (own) own.onBack();
  else if (navigation?.canGoBack()) navigation.goBack();
  else if (KovApplicationContext.isCurrentBundle(BASE_BUNDLE)) return false;
  else KovBundleNavigation.closeBundle();
  return true;
}
