import { awaitsColleague, type KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { bankChanged, coverScreen, untilRenewed } from '@/core/query';
import { currentLogin, KovUser } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { ask } from '../asking/ask';
import { goHome, leaveForHome } from '../flow/goHome';
import { describeAction, type Movement } from '../movement/movement';
import { alertError } from '../task/run';
import { Unconfirmed } from '../task/uncertain';
import { wayOut } from '../task/wayOut';
import { type Done, type Ending, GIVEN_UP } from './ending';
import { mayOrder } from './mayOrder';
import { type Order, settle } from './settle';

/** What happens if the order isn't carried out. */
export interface Otherwise {
  /** Replaces the alert about a refusal. It never gets one with a `wayOut`. */
  tell?(refusal: KovError): void;
  /** Called however the order has ended, for example to forget a draft that may have been carried out. The customer has been told. */
  onEnd?(ending: Ending<unknown>): void;
}

/** Money is seen in the statement. Of everything else, say where customers can see it, or that it can safely be repeated. */
export type Seen =
  { title: Movement } | { title: Movement | string; leave: NonNullable<Order<unknown>['leave']> } | { leave: false };

/**
 * Use this for everything that moves money or makes a contract, or `sign` if it needs a password. It covers the screen and sends the
 * order once. If the result is undefined, the customer has been told why, and nothing may follow. Otherwise the next screen or a toast
 * has to tell the result: `if (await order({ send: () => cancel(contract), leave: false })) showToast(…)`
 */
export async function order<A extends {}, P = void>(given: Order<A, P> & Otherwise & Seen): Promise<Done<A> | undefined> {
  const ending = (await mayOrder(given)) ? await endingOf(given) : GIVEN_UP;
  given.onEnd?.(ending);
  return ending.kind === 'done' ? ending : undefined;
}

/** Only for `order` and `sign`. */
export async function endingOf<A extends {}, P>(given: Order<A, P> & Otherwise): Promise<Ending<A>> {
  const { title, tell = alertError, leave = leaveForHome } = given;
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
    const isTold = leave && leave(ending.bankText) === true;
    if (!isTold) alertError(new Unconfirmed(ending, leave ? notKnown(title, given.leave) : undefined));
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

function notKnown(title: Movement | string = '', hasPlace: Order<unknown>['leave']) {
  const what = `“${describeAction(title)}”`;
  const statement = KovUser.isPJ() ? 'no extrato e em “Pendências”' : 'no extrato';
  return inLanguage(
    `Ainda não sabemos se ${what} deu certo. Confira ${hasPlace ? 'aqui' : statement} antes de fazer de novo.`,
    `We don't know yet whether ${what} worked. Check ${hasPlace ? 'here' : 'your statement'} before doing it again.`,
  );
}
