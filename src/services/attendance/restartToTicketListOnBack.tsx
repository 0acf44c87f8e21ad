import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { useBack } from '@/journeys/flow/useBack';

const LIST = 'ViewEmittedTickets';

/** Removes all other screens from the stack and opens the list. */
export function restartToTicketListOnBack(navigation: Navigation): true {
  const params = { ...navigation.getState().routes.at(-1)?.params };
  KovNavigation.reset(0, [routeTo(LIST, params)], navigation);
  return true;
}

/** For screens that show a new ticket or appointment. */
export function RestartsOnBack({ navigation }: { navigation: Navigation }) {
  useBack(() => restartToTicketListOnBack(navigation));
  return null;
}
