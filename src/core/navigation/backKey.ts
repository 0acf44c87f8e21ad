import { BASE_BUNDLE, frontBundle, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/records';

interface ScreenHandler {
  navigation: Navigation & { isFocused?(): boolean };
  onBack: () => void;
}

let handlers: ScreenHandler[] = [];

export const NavigationBackHandler = {
  /** While the screen is in front, going back runs the function instead: by key, gesture or the header's button. */
  createNavigationBackHandler(navigation: Navigation, onBack: () => void): { removeListeners(): void } {
    const handler = { navigation, onBack };
    handlers = [...handlers, handler];
    const swipes = followSwipes(navigation, onBack);
    return {
      removeListeners() {
        handlers = handlers.filter((other) => other !== handler);
        swipes();
      },
    };
  },
};

/** A swipe has moved the screen already when it asks. It is the only one to name the stack that it pops. */
function followSwipes(navigation: any, onBack: () => void): () => void {
  const stop = navigation.addListener?.('beforeRemove', (event: any) => {
    const { type, target } = event.data.action;
    if (type !== 'POP' || !target) return;
    event.preventDefault();
    onBack();
  });
  return stop ?? (() => {});
}

/**
 * Goes back as the phone's key does: the screen in front may have its own way, else its stack goes back,
 * else the bundle closes. False leaves the key to the phone.
 */
export function pressBack(): boolean {
  const own = handlers.findLast(({ navigation }) => navigation.isFocused?.() ?? true);
  const navigation = frontBundle()?.navigation;
  if (own) own.onBack();
  else if (navigation?.canGoBack()) navigation.goBack();
  else if (KovApplicationContext.isCurrentBundle(BASE_BUNDLE)) return false;
  else KovBundleNavigation.closeBundle();
  return true;
}
