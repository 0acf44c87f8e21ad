import { KovError } from '@/core/errors';
import { currentLogin, KovUser, onLoginEnd } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { ask } from '../asking/ask';
import { leaveForHome } from '../flow/goHome';
import { describeAction, isOverdue, labelOf, lacksAmount, type Movement } from '../movement/movement';
import { alertError, run } from '../task/run';
import type { Ending } from './ending';
import type { Order } from './settle';

/** What the customer has confirmed while nobody knows whether the bank has done it. */
interface Unknown {
  label: string;
  /** Missing once they have gone on in spite of it. From then on, they are only asked before the very same. */
  kind?: string;
  findOut(): Promise<Ending<unknown>>;
  isDone?: boolean;
  /** Another order has been carried out since. Some look-ups only compare totals or lists, and can't tell the two apart. */
  isFollowed?: boolean;
}

let unknown: Unknown[] = [];
onLoginEnd(() => {
  unknown = [];
});

/**
 * Customers may have changed the amount before they try again, so that doesn't make it something else. Digits with other signs around them
 * are a phone number or the like.
 */
const kindOf = (title: Movement | string) =>
  typeof title === 'string' ? title.replace(/(?<!\S)[\d.,]+(?!\S)/g, '') : `${title.does} ${title.payee}`;

/** `findOut` asks the bank once more. */
export const remember = (title: Movement | string, findOut: Unknown['findOut']) =>
  void unknown.push({ label: describeAction(title), kind: kindOf(title), findOut });

const forget = (former: Unknown) => {
  unknown = unknown.filter((each) => each !== former);
};

export function noteCarriedOut() {
  for (const each of unknown) each.isFollowed = true;
}

/**
 * Nobody can agree to an amount that the bank hasn't sent, or to something that the bank has only checked for yesterday. And nothing may
 * happen twice unless the customer wants it. If the result is false, they know why, and `leave` has led them away from what they don't want
 * any more.
 */
export async function mayOrder({ title = '', leave = leaveForHome }: Pick<Order<unknown>, 'title' | 'leave'>): Promise<boolean> {
  const hindrance = typeof title === 'object' && hindranceOf(title);
  if (hindrance) alertError(new KovError(hindrance));
  if (hindrance || !leave) return !hindrance;

  const login = currentLogin();
  const [label, kind] = [describeAction(title), kindOf(title)];
  const asked = new Set<string>();
  for (const former of unknown.filter((each) => each.label === label || each.kind === kind)) {
    // On a bad line, several tries of the same may have got lost.
    if (asked.has(former.label)) continue;
    const found = await run(former.findOut);
    if (login.isOver) return false;
    if (found?.kind === 'refused') {
      forget(former);
      continue;
    }
    former.isDone ||= found?.kind === 'done' && !former.isFollowed;
    const isWanted = await askAgain(title, former.label, former.isDone);
    if (isWanted === undefined) return false;
    // Whoever agrees to another amount hasn't agreed to the same one again.
    if (former.isDone && (!isWanted || former.label === label)) forget(former);
    if (!isWanted) {
      leave();
      return false;
    }
    former.kind = undefined;
    asked.add(former.label);
  }
  return true;
}

/** Undefined if the customer closes the question without an answer. */
async function askAgain(title: Movement | string, former: string, isDone: boolean): Promise<boolean | undefined> {
  const isLeft = await ask({
    ...newsOf(`“${former}”`, isDone),
    yes: inLanguage('Não fazer de novo', "Don't do it again"),
    no: inLanguage(`${labelOf(title)} mesmo assim`, `${labelOf(title)} anyway`),
  });
  return isLeft === undefined ? undefined : !isLeft;
}

function newsOf(what: string, isDone: boolean) {
  if (!isDone) {
    return {
      title: inLanguage('Isso talvez já tenha sido feito', 'This may already have been done'),
      text: inLanguage(
        `Ainda não sabemos se o que você confirmou antes deu certo: ${what}.`,
        `We don't know yet whether what you confirmed before worked: ${what}.`,
      ),
    };
  }
  if (KovUser.isPJ()) {
    const text = `O banco já recebeu o que você confirmou antes: ${what}. Veja em “Pendências” se falta uma assinatura.`;
    return { title: 'Isso já foi pedido', text };
  }
  return {
    title: inLanguage('Isso já foi feito', 'This has already been done'),
    text: inLanguage(
      `O banco já fez o que você confirmou antes: ${what}.`,
      `The bank has already done what you confirmed: ${what}.`,
    ),
  };
}

function hindranceOf(movement: Movement): string | undefined {
  if (lacksAmount(movement))
    return inLanguage(
      'O banco não enviou todos os dados desta operação. Volte e tente de novo.',
      'The bank has not sent all the data for this. Go back and try again.',
    );
  if (isOverdue(movement))
    return inLanguage(
      'O dia em que você preparou esta operação já terminou. Volte e continue de novo, para fazer hoje.',
      'The day for which you prepared this is over. Go back and continue again.',
    );
}
