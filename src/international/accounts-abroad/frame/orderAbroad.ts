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

/** `order` in the customer's language. */
export const orderAbroad = <A extends {}>({ navigation, shownOn, ...given }: Order<A> & Telling & Place) =>
  order<A>({
    tell(refusal) {
      tellFailure(refusal);
      return true;
    },
    tellUnknown(bankText) {
      navigation.navigate(shownOn);
      void reload();
      tell(failureText(new Unconfirmed({ bankText })));
    },
    ...given,
  });
