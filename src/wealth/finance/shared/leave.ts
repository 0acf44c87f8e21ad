import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Back to the screen that opened this one, which may lie in another bundle. */
export function leave(navigation: Navigation) {
  if (navigation.canGoBack()) navigation.goBack();
  else KovBundleNavigation.closeBundle();
}

export interface ScreenProps<Params = object> {
  navigation: Navigation;
  /** `goBack`: another screen of the manager has opened this one. `isHomeStart`: the application's home has. */
  route: { name: string; params?: Params & { goBack?: boolean; isHomeStart?: boolean; entryPoint?: string } };
}
