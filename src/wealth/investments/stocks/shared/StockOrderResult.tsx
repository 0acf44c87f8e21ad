import type { Navigation, ScreenProps } from '@/core/navigation';
import { KovNavigation } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import type { Result } from '@/journeys/pages/ResultScreen';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

interface Sent extends Pick<Result, 'title' | 'amount' | 'text' | 'details'> {
  /** The screen for following the orders. */
  follow: { label: string; screen: string; params?: object };
}

/** Replaces all screens that led to the result. */
export function showSent(navigation: Navigation, sent: Sent) {
  const { routes } = navigation.getState();
  const kept = routes.slice(0, routes.findIndex(({ name }) => name === 'CorvaneRoot') + 1);
  KovNavigation.reset(kept.length, [...kept, { name: 'StockOrderResult', params: sent }], navigation);
}

export default function StockOrderResult({ navigation, route }: ScreenProps<Sent>) {
  const { follow, ...result } = route.params;
  return (
    <ResultScreen
      {...result}
      navigation={navigation}
      next={{ label: follow.label, onPress: () => navigation.replace(follow.screen, follow.params) }}
      onClose={() => backBefore(navigation, 'StockOrderResult')}
    />
  );
}
