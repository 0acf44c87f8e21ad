import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation, ScreenProps } from '@/core/navigation';

/** Returns to the screen that opened this one, even if it is in another bundle. */
export function leave(navigation: Navigation) {
  if (navigation.canGoBack()) navigation.goBack();
  else KovBundleNavigation.closeBundle();
}

interface Entrance {
  /** Set if another screen of the finance manager has opened this one. */
  goBack?: boolean;
  /** Set if the home screen has opened this one. */
  isHomeStart?: boolean;
  entryPoint?: string;
}

export type FinanceProps<Params = unknown> = ScreenProps<Params & Entrance>;
