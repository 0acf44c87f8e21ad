import { awaitsColleague, KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { bankChanged, coverScreen } from '@/core/query';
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

export { UNCERTAIN, withBankText } from '../task/uncertain';

/** How the customer is informed. The defaults are safe for every order. */
export interface Telling {
  /** Shown while the bank is working. */
  waitingText?: string;
  /** False if the next screen shows success and refusal itself. "refusal" if it only shows success. */
  showsEnding?: boolean | 'refusal';
  /** For refusals that need more than an alert. If it returns false, the alert is shown. */
  tell?(refusal: KovError): boolean;
  /** Replaces the alert, for example by one in another language. Neither this nor `tell` gets a refusal with a `wayOut`. */
  alert?(refusal: KovError): void;
  /**
   * Replaces the standard message and the return to the home. It has to leave the screen on which the order was given, so that
   * nobody repeats it.
   */
  tellUnknown?(bankText?: string, isRepeated?: boolean): void;
  /** Called however the order has ended, for example to forget a draft that may have been carried out. The customer has been told. */
  onEnd?(ending: Ending<unknown>): void;
}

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
export function tellIncomplete(about?: Movement | string): boolean {
  const hindrance = typeof about === 'object' && hindranceOf(about);
  if (!hindrance) return false;
  alertError(new KovError(hindrance));
  return true;
}

/**
 * Use this for everything that moves money or makes a contract, or `sign` if it needs a password. It covers the screen and sends the
 * order once. If the result is undefined, the customer has been told why, and nothing may follow: `if (await order({ send: () =>
 * cancel(contract) })) …`
 */
export async function order<A extends {}, P = void>(given: Order<A, P> & Telling): Promise<Done<A> | undefined> {
  return doneIn(tellIncomplete(given.about) ? GIVEN_UP : await endingOf(given), given);
}

export function doneIn<A>(ending: Ending<A>, { onEnd }: Telling): Done<A> | undefined {
  onEnd?.(ending);
  return ending.kind === 'done' ? ending : undefined;
}

/** Only for `order` and `sign`. */
export async function endingOf<A extends {}, P>(given: Order<A, P> & Telling): Promise<Ending<A>> {
  const uncover = coverScreen();
  try {
    return await giveOrder(given);
  } finally {
    uncover();
  }
}

async function giveOrder<A extends {}, P>(given: Order<A, P> & Telling): Promise<Ending<A>> {
  const { waitingText, showsEnding = true, tell, alert = alertError, tellUnknown = noticeAfter(leave) } = given;
  const login = currentLogin();
  KovReinforcementAnimation.show(waitingText);
  const ending = await settle(given);
  // After a logout the cover is gone. If there is one now, it belongs to somebody else.
  if (login.isOver) return GIVEN_UP;
  // Even a refusal may mean that something has changed, for example that a bill has been paid in the meantime.
  bankChanged();
  if (ending.kind !== 'refused') EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});

  if (ending.kind === 'refused' && awaitsColleague(ending.error)) {
    KovReinforcementAnimation.leave();
    void leaveToColleague(ending.error);
    return GIVEN_UP;
  }
  if (showsEnding === 'refusal' ? ending.kind === 'refused' : showsEnding && ending.kind !== 'unknown') {
    await new Promise<void>((resolve) => KovReinforcementAnimation.hide(ending.kind === 'done', resolve));
    if (login.isOver) return GIVEN_UP;
  } else KovReinforcementAnimation.leave();

  if (ending.kind === 'refused' && wayOut(ending.error)) {
    // The customer leaves the screen, so the caller must not show anything of its own.
    alertError(ending.error);
    return GIVEN_UP;
  }
  if (ending.kind === 'refused' && !tell?.(ending.error)) alert(ending.error);
  if (ending.kind === 'unknown') tellUnknown(ending.bankText, ending.isRepeated);
  return ending;
}

/** Another user of the company has to sign the order too. Leaves the screen, so that the customer doesn't give it again. */
async function leaveToColleague({ title, subject = '' }: KovError) {
  goHome();
  const wantsToSee = await ask({ title, text: subject, yes: 'Ver pendências', no: 'Entendi', icon: 'ui-clock' });
  if (wantsToSee) KovNavigation.navigation?.navigate('PendingSignatures');
}

/** Leaves the screen at once, so that the order can't be repeated. The home shows the current balance. */
function leave() {
  if (KovUser.isUserLoggedIn()) goHome();
  else KovNavigation.navigation?.popToTop();
}

/** Without this, customers who have checked as advised would do it again and again, and nothing would ever be sent. */
export const NOT_REPEATED =
  'Ainda não sabemos se o que você confirmou antes foi concluído, por isso nada foi enviado agora. Se não tiver sido feito, saia da sua conta, entre de novo e repita.';

/**
 * Use this as `tellUnknown` for orders that can be repeated safely. The customer stays on the screen, so it has to load what the order
 * changes. A record that it was opened with would still show the state from before.
 */
export function noticeUncertain(bankText?: string, isRepeated?: boolean) {
  alertError(isRepeated ? new KovError(NOT_REPEATED) : new Unconfirmed({ bankText }));
}

/** Use this as `tellUnknown` if another screen, such as the list, shows what has become of the order: `noticeAfter(navigation.goBack)`. */
export const noticeAfter = (leaves: () => void) => (bankText?: string, isRepeated?: boolean) => {
  leaves();
  noticeUncertain(bankText, isRepeated);
};
