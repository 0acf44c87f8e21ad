/*
 * Ends an order by showing its result in place of the screens that led to it, so that going back
 * can't reopen them. `showSent` wraps the result in a route, and `leaveOrderFor` rebuilds the
 * stack around it.
 */
import type { Navigation, Route, ScreenProps } from '@/core/navigation';
import { KovNavigation, routeTo } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import type { Result } from '@/journeys/pages/ResultScreen';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

interface Sent extends Pick<Result, 'title' | 'amount' | 'text' | 'details'> {
  /** The screen for following the orders. */
  follow: { label: string; screen: 'MyWalletScreen' } | { label: string; screen: 'RadarFollowUpScreen'; params: { tab: number } };
}

/** Replaces all screens that led to the order. */
export function leaveOrderFor(next: Route, navigation: Navigation) {
  const { routes } = navigation.getState();
  // From Home, CorvaneRoot, Buy, the first two are kept. Without CorvaneRoot, `findIndex` gives
  // -1, so nothing is kept and `next` stands alone.
  const kept = routes.slice(0, routes.findIndex(({ name }) => name === 'CorvaneRoot') + 1);
  KovNavigation.reset(kept.length, [...kept, next], navigation);
}

export const showSent = (navigation: Navigation, sent: Sent) => leaveOrderFor(routeTo('StockOrderResult', sent), navigation);

export default function StockOrderResult({ navigation, route }: ScreenProps<Sent>) {
  const { follow, ...result } = route.params;
  // Only the Radar variant has `params`, so this check tells the two apart.
  const goOn = () => ('params' in follow ? navigation.replace(follow.screen, follow.params) : navigation.replace(follow.screen));
  return (
    <ResultScreen
      {...result}
      next={{ label: follow.label, onPress: goOn }}
      onClose={() => backBefore(navigation, 'StockOrderResult')}
    />
  );
}
