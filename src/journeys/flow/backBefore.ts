import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Takes away the last screen of that name and all above it. Where the bundle began with it, the bundle closes. */
export function backBefore(navigation: Navigation, screen: string): void {
  const names = navigation.getState().routes.map(({ name }) => name);
  const place = names.lastIndexOf(screen);
  if (place > 0) navigation.pop(names.length - place);
  else KovBundleNavigation.closeBundle();
}
