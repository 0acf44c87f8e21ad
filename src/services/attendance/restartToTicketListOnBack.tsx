import { KovNavigation, type Navigation } from '@/core/navigation';
import { useBack } from '@/journeys/flow/useBack';

const LIST = 'ViewEmittedTickets';

/** Leaves only the list on the stack, in place of the screens that led to a booking. */
export function restartToTicketListOnBack(navigation: Navigation): true {
  const params = { ...navigation.getState().routes.at(-1)?.params };
  KovNavigation.reset(0, [{ name: LIST, params }], navigation);
  return true;
}

/** For a screen that shows what has just been made. */
export function RestartsOnBack({ navigation }: { navigation: Navigation }) {
  useBack(navigation, () => restartToTicketListOnBack(navigation));
  return null;
}
