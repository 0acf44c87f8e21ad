import type { Navigation } from '@/core/navigation';
import { order, type Telling } from '@/journeys/order/order';
import type { Order } from '@/journeys/order/settle';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { failureText, tell, tellFailure } from './failures';
import { reload } from './resources';

interface Place {
  navigation: Navigation;
  /** The screen that shows what became of the order. Who doesn't know how it ended is led there. */
  shownOn: string;
}

/** Leads to a list of this bundle, and back from there to the home: nobody returns to the button that gave an order. */
export function showList(screen: string, navigation: Navigation): void {
  navigation.popToTop();
  navigation.navigate(screen);
}

/** `order` in the customer's language. */
export const orderAbroad = <A extends {}>({ navigation, shownOn, ...given }: Order<A> & Telling & Place) =>
  order<A>({
    tell(refusal) {
      tellFailure(refusal);
      return true;
    },
    tellUnknown(bankText) {
      showList(shownOn, navigation);
      void reload();
      tell(failureText(new Unconfirmed({ bankText })));
    },
    ...given,
  });
