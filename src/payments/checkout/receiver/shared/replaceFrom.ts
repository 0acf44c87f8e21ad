import { KovNavigation, type Navigation, type Route } from '@/core/navigation';

/** Finds the lowest screen with one of these names, and replaces it and everything above it. */
export function replaceFrom(names: string[], next: Route[], navigation: Navigation) {
  const { routes } = navigation.getState();
  const first = routes.findIndex(({ name }) => names.includes(name));
  const all = [...routes.slice(0, first < 0 ? -1 : first), ...next];
  KovNavigation.reset(all.length - 1, all, navigation);
}
