import type { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { queryClient, readMoneyAnew } from '@/core/query';
import { currentLogin, KovUser } from '@/core/user';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { goHome } from '../flow/goHome';
import { alertError } from '../task/run';
import { Unconfirmed } from '../task/uncertain';
import { type Ending, GIVEN_UP } from './ending';
import { type Order, settle } from './settle';

export { UNCERTAIN, withBankText } from '../task/uncertain';

/** What the customer sees of an order. Whoever says nothing gets what is safe. */
export interface Telling {
  /** Stands on the cover while the bank works. */
  waitingText?: string;
  /** False where the next screen says that it is done, or how it was refused. "refusal" where only the first holds. */
  showsEnding?: boolean | 'refusal';
  /** Tells of a refusal that needs more than an alert. False leaves it to the alert. */
  tell?(refusal: KovError): boolean;
  /** In place of the notice and the way home. It must take the customer away from the button that gave the order. */
  tellUnknown?(bankText?: string): void;
}

/**
 * The one step for all that moves money or makes a contract; `sign` is the same with a password. It covers the screen, sends
 * once, and tells the customer of a refusal or an unknown outcome. What follows `done` is the caller's:
 * `if ((await order({ send: () => cancel(contract) })).kind === 'done') …`
 */
export async function order<A extends {}, P = void>(given: Order<A, P> & Telling): Promise<Ending<A>> {
  const { waitingText, showsEnding = true, tell, tellUnknown = leaveUncertain } = given;
  const login = currentLogin();
  KovReinforcementAnimation.show(waitingText);
  const ending = await settle(given);
  // The cover has gone with the login. One that is there now is somebody else's.
  if (login.isOver) return GIVEN_UP;
  if (ending.kind !== 'refused') void readMoneyAnew();

  if (showsEnding === 'refusal' ? ending.kind === 'refused' : showsEnding && ending.kind !== 'unknown') {
    await new Promise<void>((resolve) => KovReinforcementAnimation.hide(ending.kind === 'done', resolve));
    if (login.isOver) return GIVEN_UP;
  } else KovReinforcementAnimation.leave();

  if (ending.kind === 'refused' && !tell?.(ending.error)) alertError(ending.error);
  if (ending.kind === 'unknown') tellUnknown(ending.bankText);
  return ending;
}

/** The screen that gave the order goes at once, so that nothing can give it again; the home shows what the bank knows. */
function leaveUncertain(bankText?: string) {
  if (KovUser.isUserLoggedIn()) goHome();
  else KovNavigation.navigation?.popToTop();
  void queryClient.invalidateQueries();
  noticeUncertain(bankText);
}

/** As `tellUnknown` for an order that does no harm twice: the customer stays where the order was given. */
export function noticeUncertain(bankText?: string) {
  alertError(new Unconfirmed({ bankText }));
}
