import { awaitsColleague, isWrongPassword, type KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { bankChanged, coverScreen, hideOldAnswers, untilRenewed } from '@/core/query';
import type { ClientRecord } from '@/core/records';
import { currentLogin, KovUser } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { ask } from '../asking/ask';
import { goHome, leaveForHome } from '../flow/goHome';
import { describeAction, isForLater, type Movement } from '../movement/movement';
import { alertError } from '../task/run';
import { Unconfirmed } from '../task/uncertain';
import { wayOut } from '../task/wayOut';
import { type Done, type Ending, GIVEN_UP } from './ending';
import { mayOrder } from './mayOrder';
import { settle } from './settle';

/** Something that the bank must do exactly once. `A` is the type of its answer, and `P` that of the result of `prepare`. */
export interface Order<A, P = void, Send = (prepared: P) => Promise<A>> {
  /**
   * What the customer confirms. After a lost answer they read it, and are asked before they confirm something like it. So it has to name the
   * thing: not only the price of an insurance, but also the car.
   */
  title?: Movement | string;
  /** Whose order it is, if that can be somebody who isn't logged in. */
  customer?: ClientRecord;
  /**
   * Leads to where customers can see whether the order was carried out, in case nobody knows. The default is the home, with the statement.
   * If it opens another screen with `push`, they can come back to what they have typed.
   */
  leave?(): unknown;
  /** Nothing bad happens if it's sent twice. After a lost answer, customers stay, so the screen has to load what the order changes. */
  repeatable?: boolean;
  /** Replaces `leave` and the alert after a lost answer, by a screen that says that nobody knows. */
  tellUnknown?(bankText?: string): void;
  /** Everything that has to happen before the order, such as a check. If it fails nothing has been sent, so the order counts as refused. */
  prepare?(): Promise<P>;
  /** Must call the operation right away, and pass on its answer or failure unchanged. */
  send: Send;
  /**
   * Asks the bank what became of the order. `told` is the answer to the order, if there was one. Return an error if the bank has refused the
   * order since then. Return undefined or throw if it doesn't know the order: it may still arrive. If you compare with what the bank showed
   * before the order, `prepare` has to return that as `before`, because the bank may have been behind.
   */
  lookUp?(prepared: P, told?: NoInfer<A>): Promise<NoInfer<A> | KovError | undefined>;
  /** The bank has accepted the order but may still refuse it. It's looked up for a while. If this stays true, nobody knows how it ends. */
  isUnderWay?(answer: NoInfer<A>): boolean;
  /** Replaces the alert about a refusal. It never gets one with a `wayOut`. */
  tell?(refusal: KovError): void;
  /** Called however the order has ended, for example to forget a draft that may have been carried out. The customer has been told. */
  onEnd?(ending: Ending<unknown>): void;
}

/** Customers are asked about the title before they repeat what may have been done. */
type Repeatable = { title: Movement | string } | { repeatable: true };

/**
 * Use this for everything that moves money or makes a contract, or `sign` if it needs a password. It covers the screen and sends the
 * order once. If the result is undefined, the customer has been told why, and nothing may follow. Otherwise the next screen or a toast
 * has to tell the result: `if (await order({ send: () => cancel(contract), repeatable: true })) showToast(…)`
 */
export const order = async <A extends {}, P = void>(given: Order<A, P> & Repeatable): Promise<Done<A> | undefined> =>
  conclude(given, await mayOrder(given), () => giveOrder(given));

/** `isWanted` is the answer of `mayOrder`. */
export async function conclude<A>(
  { leave = leaveForHome, onEnd }: Pick<Order<A>, 'leave' | 'onEnd'>,
  isWanted: boolean | undefined,
  give: () => Promise<Ending<A>>,
): Promise<Done<A> | undefined> {
  const ending = isWanted ? await give() : GIVEN_UP;
  if (isWanted === false) leave();
  onEnd?.(ending);
  return ending.kind === 'done' ? ending : undefined;
}

/** Gives the order, and tells the customer if it wasn't carried out. */
export const giveOrder = async <A, P>(given: Order<A, P>): Promise<Ending<A>> => tellEnding(given, (await carryOut([given]))[0]);

/** Sends orders one after the other, and stops if only another password or a `wayOut` helps. The screen is covered meanwhile. */
export async function carryOut<A, P>(orders: Order<A, P>[]): Promise<Ending<A>[]> {
  const login = currentLogin();
  const uncover = coverScreen();
  KovReinforcementAnimation.show();
  const endings: Ending<A>[] = [];
  for (const each of orders) endings.push(isStop(endings.at(-1)) ? GIVEN_UP : await settle(each));
  uncover();
  // After a logout the cover is gone. If there is one now, it belongs to somebody else.
  if (login.isOver) return orders.map(() => GIVEN_UP);
  const has = (...kinds: string[]) => endings.some(({ kind }) => kinds.includes(kind));
  // Even a refusal may mean that something has changed, for example that a bill has been paid in the meantime.
  (has('unknown') ? hideOldAnswers : bankChanged)();
  const isRefused = !has('done', 'unknown');
  if (!isRefused) EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
  // A success only means that the bank has accepted the order. The next screen opens below the cover, and says what is still missing.
  if (has('done')) KovReinforcementAnimation.hide(true, undefined, untilRenewed());
  else if (isRefused && !endings.some((each) => each.kind === 'refused' && awaitsColleague(each.error)))
    await new Promise<void>((ended) => KovReinforcementAnimation.hide(false, ended));
  else KovReinforcementAnimation.leave();
  return login.isOver ? orders.map(() => GIVEN_UP) : endings;
}

const isStop = (last?: Ending<unknown>) =>
  last?.kind === 'given up' || (last?.kind === 'refused' && (isWrongPassword(last.error) || wayOut(last.error) !== undefined));

type OrderTelling = Pick<Order<unknown>, 'title' | 'leave' | 'repeatable' | 'tellUnknown' | 'tell'>;

/** Returns what the caller may still react to. If the customer is led away, that's nothing. */
export function tellEnding<A>(order: OrderTelling, ending: Ending<A>): Ending<A> {
  if (ending.kind === 'unknown') tellThatNobodyKnows(order, ending);
  if (ending.kind !== 'refused') return ending;
  const { error } = ending;
  if (awaitsColleague(error)) {
    void leaveToColleague(error);
    return GIVEN_UP;
  }
  if (wayOut(error) || !order.tell) alertError(error);
  else order.tell(error);
  return wayOut(error) ? GIVEN_UP : ending;
}

/** Another user of the company has to sign the order too. Leaves the screen, so that the customer doesn't give it again. */
async function leaveToColleague({ title, subject = '' }: KovError) {
  goHome();
  const wantsToSee = await ask({ title, text: subject, yes: 'Ver pendências', no: 'Entendi', icon: 'ui-clock' });
  if (wantsToSee) KovNavigation.navigation?.navigate('PendingSignatures');
}

function tellThatNobodyKnows({ title = '', leave, repeatable, tellUnknown }: OrderTelling, lost: Partial<KovError>) {
  if (tellUnknown) return tellUnknown(lost.bankText);
  if (repeatable) return alertError(new Unconfirmed(lost));
  (leave ?? leaveForHome)();
  const what = `“${describeAction(title)}”`;
  const isScheduled = typeof title === 'object' && isForLater(title);
  const statement = `no extrato${isScheduled ? ', em “Futuros”,' : ''}${KovUser.isPJ() ? ' e em “Pendências”' : ''}`;
  const text = inLanguage(
    `Ainda não sabemos se ${what} deu certo. Confira ${leave ? 'aqui' : statement} antes de fazer de novo.`,
    `We don't know yet whether ${what} worked. Check ${leave ? 'here' : 'your statement'} before doing it again.`,
  );
  alertError(new Unconfirmed(lost, text));
}
