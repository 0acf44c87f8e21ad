import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Returns to the screen that opened this one, even if it is in another bundle. */
export function leave(navigation: Navigation) {
  if (navigation.canGoBack()) navigation.goBack();
  else KovBundleNavigation.closeBundle();
}

export interface ScreenProps<Params = object> {
  navigation: Navigation;
  /** `goBack` is set if another screen of the finance manager has opened this one, `isHomeStart` if the home screen has. */
  route: { name: string; params?: Params & { goBack?: boolean; isHomeStart?: boolean; entryPoint?: string } };
}
