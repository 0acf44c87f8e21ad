import { createElement } from 'react';
import { passGate } from '@/core/authorisation';
import { KovError, wrongPasswordText } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { currentLogin, KovUser, takeSecret } from '@/core/user';
import { labelOf, type Movement } from '../movement/movement';
import { askSecret } from '../secret/askSecret';
import { onlyFor, refuseSecret, reveal } from '../secret/secret';
import { alertError } from '../task/run';
import { type Done, type Ending, GIVEN_UP, isWrongPassword } from './ending';
import { mayOrder } from './mayOrder';
import { endingOf, type Otherwise, type Seen } from './order';
import { ShortageNote } from './ShortageNote';
import { type Order, settleEach } from './settle';

interface Signature<A, P> extends Omit<Order<A, P>, 'send'>, Otherwise {
  /** Says what is signed. If it moves money, pass the movement: without its amount, nothing is signed. */
  title: Movement | string;
  /** The password, if it was typed on the screen itself. Otherwise a sheet asks for it, with the following texts. */
  typed?: string;
  text?: string;
  /** Of the password, if it isn't the one that the customer usually signs with. */
  length?: 4 | 6 | 8;
  /** The button's label. */
  confirm?: string;
  /** False for operations that are allowed on phones that the bank hasn't released. */
  checksDevice?: boolean;
  /**
   * Sends the operation with the password. Most operations take it as second argument, `(password) => pay(draft, password)`,
   * others in the body, `(senhaConta) => pay({ ...draft, senhaConta })`.
   */
  send(password: string, prepared: P): Promise<A>;
}

/** An `order` that needs the customer's password. If the password is wrong, the customer is asked again. */
export async function sign<A extends {}, P = void>(signature: Signature<A, P> & Seen): Promise<Done<A> | undefined> {
  const { typed = '', checksDevice = true } = signature;
  const login = currentLogin();
  const isReleased = !checksDevice || (await passGate(KovNavigation.navigation?.navigate));
  const mayGoOn = isReleased && !login.isOver && (await mayOrder(signature));
  if (!mayGoOn) takeSecret(typed);
  const ending = mayGoOn ? await endingOfSigned(signature) : GIVEN_UP;
  signature.onEnd?.(ending);
  return ending.kind === 'done' ? ending : undefined;
}

/** One of several orders that are signed together. */
export type Signable<A, P = void> = Omit<Order<A, P>, 'send' | 'leave'> & Pick<Signature<A, P>, 'title' | 'send'>;

/** Signs several orders with the same password, and returns an ending for each. `signature` is about all of them. */
export async function signEach<A, P = void>(
  orders: Signable<A, P>[],
  signature: Omit<Signature<Ending<A>[], void>, 'send' | 'title'> & { title: Movement },
): Promise<Ending<A>[] | undefined> {
  for (const { title } of orders) if (!(await mayOrder({ ...signature, title }))) return undefined;
  const ready = (password: string) =>
    orders.map((each): Order<A, P> => ({ ...each, send: (prepared) => each.send(password, prepared) }));
  return (await sign({ ...signature, send: (password) => settleEach(ready(password)) }))?.answer;
}

async function endingOfSigned<A extends {}, P>(signature: Signature<A, P>, refusal?: string): Promise<Ending<A>> {
  const { typed, send, tell = alertError } = signature;
  const secret = typed ?? (await askPassword(signature, refusal));
  if (!secret) return GIVEN_UP;

  const signed: Order<A, P> & Otherwise = {
    ...signature,
    send: (prepared) => send(reveal(secret), prepared).catch(withPasswordWords),
    tell: (error) => isWrongPassword(error) || tell(error),
  };
  const ending = await onlyFor(secret, endingOf(signed));
  if (ending.kind !== 'refused' || !isWrongPassword(ending.error)) return ending;
  // The order was refused because of the password, so it is safe to send it again.
  const objection = wrongPasswordText(ending.error);
  if (typed && refuseSecret(typed, objection)) return ending;
  // Without a field on the screen that could show the objection, the sheet does.
  return endingOfSigned({ ...signature, typed: undefined }, objection);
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
  { title, text, length = passwordLength(), confirm }: Pick<Signature<unknown, unknown>, 'title' | 'text' | 'length' | 'confirm'>,
  refusal?: string,
) {
  return askSecret({
    title: labelOf(title),
    text,
    note: typeof title !== 'string' && createElement(ShortageNote, title),
    length,
    label: `Senha de ${length} dígitos`,
    // A company's user signs some contracts with the login password of the key, which may contain letters.
    alphanumeric: KovUser.isPJ() && length === 8,
    confirm,
    refusal,
  });
}
