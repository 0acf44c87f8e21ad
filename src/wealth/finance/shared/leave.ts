import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Back to the screen that opened this one, which may lie in another bundle. */
export function leave(navigation: Navigation) {
  if (navigation.canGoBack()) navigation.goBack();
  else KovBundleNavigation.closeBundle();
}

export interface ScreenProps<Params = object> {
  navigation: Navigation;
  /** `isHomeStart`: the application's home has opened the screen, not the manager's. */
  route: { name: string; params?: Params & { isHomeStart?: boolean; entryPoint?: string } };
}
