import { awaitsColleague, KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { bankChanged, coverScreen, untilRenewed } from '@/core/query';
import { currentLogin, KovUser } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { ask } from '../asking/ask';
import { goHome } from '../flow/goHome';
import { isOverdue, lacksAmount, type Movement } from '../movement/movement';
import { alertError } from '../task/run';
import { Unconfirmed } from '../task/uncertain';
import { wayOut } from '../task/wayOut';
import { type Done, type Ending, GIVEN_UP } from './ending';
import { type Order, settle } from './settle';

/** What happens if the order isn't carried out. The defaults are safe for every order. */
export interface Otherwise {
  /** Replaces the alert about a refusal. It never gets one with a `wayOut`. */
  tell?(refusal: KovError): void;
  /**
   * Where the customer goes if nobody knows whether the order was carried out, usually to the home. It has to leave the screen on which
   * the order was given, so that nobody repeats it. False if it can safely be repeated: the customer then stays, so the screen has to
   * load what the order changes. If it returns true, the next screen tells that, and there's no alert.
   */
  leave?: false | ((bankText?: string) => unknown);
  /** Called however the order has ended, for example to forget a draft that may have been carried out. The customer has been told. */
  onEnd?(ending: Ending<unknown>): void;
}

/** Money must never move twice, so an order whose title is a movement needs an `id` or a `lookUp`. */
export type MovesOnce = { title?: string } | { id: object } | { lookUp: object };

const INCOMPLETE = 'O banco não enviou todos os dados desta operação. Volte e tente de novo.';

const TOO_LATE = 'O dia em que você preparou esta operação já terminou. Volte e continue de novo, para fazer hoje.';

function hindranceOf(movement: Movement): string | undefined {
  if (lacksAmount(movement)) return inLanguage(INCOMPLETE, 'The bank has not sent all the data for this. Go back and try again.');
  if (isOverdue(movement))
    return inLanguage(TOO_LATE, 'The day for which you prepared this is over. Go back and continue again.');
}

/**
 * Nobody can agree to an amount that the bank hasn't sent, or to something that the bank has only checked for yesterday. Tells the
 * customer if that's the case.
 */
export function tellIncomplete(title?: Movement | string): boolean {
  const hindrance = typeof title === 'object' && hindranceOf(title);
  if (!hindrance) return false;
  alertError(new KovError(hindrance));
  return true;
}

/**
 * Use this for everything that moves money or makes a contract, or `sign` if it needs a password. It covers the screen and sends the
 * order once. If the result is undefined, the customer has been told why, and nothing may follow. Otherwise the next screen or a toast
 * has to tell the result: `if (await order({ send: () => cancel(contract) })) showToast(…)`
 */
export async function order<A extends {}, P = void>(given: Order<A, P> & Otherwise & MovesOnce): Promise<Done<A> | undefined> {
  const ending = tellIncomplete(given.title) ? GIVEN_UP : await endingOf(given);
  given.onEnd?.(ending);
  return ending.kind === 'done' ? ending : undefined;
}

/** Only for `order` and `sign`. */
export async function endingOf<A extends {}, P>(given: Order<A, P> & Otherwise): Promise<Ending<A>> {
  const { tell = alertError, leave = leaveForHome } = given;
  const login = currentLogin();
  const uncover = coverScreen();
  KovReinforcementAnimation.show();
  const ending = await settle(given);
  uncover();
  // After a logout the cover is gone. If there is one now, it belongs to somebody else.
  if (login.isOver) return GIVEN_UP;
  // Even a refusal may mean that something has changed, for example that a bill has been paid in the meantime.
  bankChanged();
  if (ending.kind !== 'refused') EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
  // A success only means that the bank has accepted the order. The next screen opens below the cover, and says what is still missing.
  if (ending.kind === 'done' && !areUnknown(ending.answer)) KovReinforcementAnimation.hide(true, undefined, untilRenewed());
  else if (ending.kind === 'refused' && !awaitsColleague(ending.error)) {
    await new Promise<void>((ended) => KovReinforcementAnimation.hide(false, ended));
    if (login.isOver) return GIVEN_UP;
  } else KovReinforcementAnimation.leave();

  if (ending.kind === 'refused') {
    if (awaitsColleague(ending.error)) {
      void leaveToColleague(ending.error);
      return GIVEN_UP;
    }
    const isLed = wayOut(ending.error) !== undefined;
    (isLed ? alertError : tell)(ending.error);
    // The customer leaves the screen, so the caller must not show anything of its own.
    if (isLed) return GIVEN_UP;
  }
  if (ending.kind === 'unknown') {
    const { bankText, told, mayTryAgain } = ending;
    const isTold = leave && !mayTryAgain && leave(bankText) === true;
    // No other screen knows what `told` says.
    if (told || !isTold) alertError(told ?? new Unconfirmed({ bankText }));
  }
  return ending;
}

/** `settleEach` also succeeds if nobody knows whether the bank has accepted any of its orders. */
const areUnknown = (answer: unknown) =>
  Array.isArray(answer) && answer.some((each) => each?.kind === 'unknown') && !answer.some((each) => each?.kind === 'done');

/** Another user of the company has to sign the order too. Leaves the screen, so that the customer doesn't give it again. */
async function leaveToColleague({ title, subject = '' }: KovError) {
  goHome();
  const wantsToSee = await ask({ title, text: subject, yes: 'Ver pendências', no: 'Entendi', icon: 'ui-clock' });
  if (wantsToSee) KovNavigation.navigation?.navigate('PendingSignatures');
}

/** The home shows the current balance. */
function leaveForHome() {
  if (KovUser.isUserLoggedIn()) goHome();
  else KovNavigation.navigation?.popToTop();
}
