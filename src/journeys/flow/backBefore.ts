import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Removes the last screen with this name and everything above it. If the bundle started with that screen, the bundle closes. */
export function backBefore(navigation: Navigation, screen: string): void {
  const names = navigation.getState().routes.map(({ name }) => name);
  const place = names.lastIndexOf(screen);
  if (place > 0) navigation.pop(names.length - place);
  else KovBundleNavigation.closeBundle();
}
