import type { Navigation, ScreenFor } from '@/core/navigation';
import { type MovesOnce, type Otherwise, order } from '@/journeys/order/order';
import type { Order } from '@/journeys/order/settle';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { tellFailure } from './failures';

interface Place {
  navigation: Navigation;
  /** The screen that shows the order's result. It opens if the result is unknown. */
  shownOn: ScreenFor;
}

/** Opens a list directly above the home screen, so that the customer can't return to the order. */
export function showList(screen: ScreenFor, navigation: Navigation, params?: { isPlanned?: boolean }): void {
  navigation.popToTop();
  navigation.navigate(screen, ...(params ? [params] : []));
}

/** `order` with messages in the customer's language. */
export const orderAbroad = <A extends {}>({ navigation, shownOn, ...given }: Order<A> & Otherwise & MovesOnce & Place) =>
  order<A>({
    tell: tellFailure,
    leave(bankText) {
      showList(shownOn, navigation);
      tellFailure(new Unconfirmed({ bankText }));
      return true;
    },
    ...given,
  });
