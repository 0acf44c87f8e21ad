import { createElement } from 'react';
import { passGate } from '@/core/authorisation';
import { isWrongPassword, KovError, wrongPasswordText } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { currentLogin, KovUser, takeSecret } from '@/core/user';
import { AmountHead } from '../amounts/AmountHead';
import { leaveForHome } from '../flow/goHome';
import { headOf, labelOf, type Movement } from '../movement/movement';
import { askSecret } from '../secret/askSecret';
import { onlyFor, peek, refuseSecret } from '../secret/secret';
import { alertError } from '../task/run';
import { wayOut } from '../task/wayOut';
import { type Done, type Ending, GIVEN_UP } from './ending';
import { mayOrder } from './mayOrder';
import { carryOut, conclude, type Order, tellEnding } from './order';
import { ShortageNote } from './ShortageNote';

/**
 * An order that needs the password. Most operations take it as second argument, `(password) => pay(draft, password)`, others in the body,
 * `(senhaConta) => pay({ ...draft, senhaConta })`.
 */
export type Signed<A, P = void> = Order<A, P, (password: string, prepared: P) => Promise<A>> & { title: Movement | string };

interface Asking {
  /** The password, if it was typed on the screen itself. Otherwise a sheet asks for it, with the following texts. */
  typed?: string;
  text?: string;
  /** Of the password, if it isn't the one that the customer usually signs with. */
  length?: 4 | 6 | 8;
  /** The button's label, if the title is too long for it. */
  confirm?: string;
  /** False for operations that are allowed on phones that the bank hasn't released. */
  checksDevice?: boolean;
}

/** An `order` that needs the customer's password. If the password is wrong, the customer is asked again. */
export async function sign<A extends {}, P = void>(signed: Signed<A, P> & Asking): Promise<Done<A> | undefined> {
  const isWanted = (await passesGate(signed)) ? await mayOrder(signed) : undefined;
  if (!isWanted) takeSecret(signed.typed ?? '');
  return conclude(signed, isWanted, async () => tellEnding(signed, (await giveSigned([signed], signed))[0]));
}

export type Ended<T, A> = { thing: T; ending: Ending<A> };

/**
 * Signs an order for each of several things with the same password. Customers may not want some of them again, so `asking` is about the
 * rest. The caller tells the endings. Undefined if nothing was sent, and the customer knows why.
 */
export async function signEach<T, A>(
  things: T[],
  orderOf: (thing: T) => Signed<A, any>,
  asking: (wanted: T[]) => Omit<Asking, 'typed'> & { title: Movement },
): Promise<Ended<T, A>[] | undefined> {
  const wanted: T[] = [];
  for (const thing of things) {
    const isWanted = await mayOrder(orderOf(thing));
    if (isWanted === undefined) return undefined;
    if (isWanted) wanted.push(thing);
  }
  if (wanted.length === 0) return void leaveForHome();
  if (!(await passesGate(asking(wanted)))) return undefined;
  const endings = await giveSigned(wanted.map(orderOf), asking(wanted));
  const [first] = endings;
  if (first.kind === 'refused' && wayOut(first.error)) return void alertError(first.error);
  return first.kind === 'given up' ? undefined : endings.map((ending, place) => ({ thing: wanted[place], ending }));
}

async function passesGate({ checksDevice = true }: Asking): Promise<boolean> {
  const login = currentLogin();
  return (!checksDevice || (await passGate(KovNavigation.navigation?.navigate))) && !login.isOver;
}

async function giveSigned<A, P>(
  orders: Signed<A, P>[],
  asking: Asking & Pick<Signed<A>, 'title'>,
  refusal?: string,
): Promise<Ending<A>[]> {
  const { typed } = asking;
  const secret = typed ?? (await askPassword(asking, refusal));
  if (!secret) return orders.map(() => GIVEN_UP);

  const send = async (each: Signed<A, P>, prepared: P) => each.send(peek(secret), prepared).catch(withPasswordWords);
  const ready = orders.map((each) => ({ ...each, send: (prepared: P) => send(each, prepared) }));
  const endings = await onlyFor(secret, carryOut<A, P>(ready));
  const [first] = endings;
  if (first.kind !== 'refused' || !isWrongPassword(first.error)) return endings;
  // The order was refused because of the password, so it is safe to send it again.
  const objection = wrongPasswordText(first.error);
  if (typed && refuseSecret(typed, objection)) return orders.map(() => GIVEN_UP);
  // Without a field on the screen that could show the objection, the sheet does.
  return giveSigned(orders, { ...asking, typed: undefined }, objection);
}

/** Some servers only send this code for a wrong password, and no text that says so. */
const PASSWORD_CODE_ERROR = 'M410-001';
const ERROR_PASSWORD_TITLE = 'A senha informada não confere';
const ERROR_PASSWORD_LABEL = 'Verifique a senha informada e tente novamente. Tentativas incorretas podem bloquear sua senha.';

function withPasswordWords(failure: unknown): never {
  const isWrong = failure instanceof KovError && `${failure.codigoMensagem} ${failure.message}`.includes(PASSWORD_CODE_ERROR);
  if (!isWrong) throw failure;
  throw new KovError(`${ERROR_PASSWORD_TITLE}. ${ERROR_PASSWORD_LABEL}`, {
    title: ERROR_PASSWORD_TITLE,
    subject: ERROR_PASSWORD_LABEL,
  });
}

/** Persons use their login password, companies that of their account. */
export const passwordLength = () => (KovUser.isPJ() ? 6 : 8);

function askPassword(
  { title, text, length = passwordLength(), confirm }: Asking & Pick<Signed<unknown>, 'title'>,
  refusal?: string,
) {
  return askSecret({
    title: labelOf(title),
    text,
    ...(typeof title !== 'string' && {
      head: createElement(AmountHead, headOf(title)),
      note: createElement(ShortageNote, title),
      accessibilityHint: [headOf(title).text, text].filter(Boolean).join('. '),
    }),
    length,
    label: `Senha de ${length} dígitos`,
    // A company's user signs some contracts with the login password of the key, which may contain letters.
    alphanumeric: KovUser.isPJ() && length === 8,
    confirm,
    refusal,
  });
}
