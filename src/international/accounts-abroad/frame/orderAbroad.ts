import type { Navigation, ScreenFor } from '@/core/navigation';
import { type Order, order } from '@/journeys/order/order';
import { tellFailure } from './failures';

interface Place {
  title: string;
  navigation: Navigation;
  /** The screen that shows the order's result. It opens if the result is unknown. */
  shownOn: ScreenFor;
}

/** Opens a list directly above the home screen, so that the customer can't return to the order. */
export function showList(screen: ScreenFor, navigation: Navigation, params?: { isPlanned?: boolean }): void {
  navigation.popToTop();
  navigation.navigate(screen, ...(params ? [params] : []));
}

/** `order` in the customer's language. */
export const orderAbroad = <A extends {}, P = void>({ navigation, shownOn, ...given }: Order<A, P> & Place) =>
  order<A, P>({ tell: tellFailure, leave: () => showList(shownOn, navigation), ...given });
