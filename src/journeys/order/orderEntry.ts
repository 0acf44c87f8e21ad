import { type Creation, createOnce, mayExist } from '../task/createOnce';
import { alertError } from '../task/run';
import { Unconfirmed } from '../task/uncertain';
import { noticeAfter, order, type Telling } from './order';

const TRY_AGAIN = 'Ainda não sabemos se deu certo. Tente de novo: antes de enviar, o aplicativo confere se já foi feito.';

/**
 * What customers read if the answer to a creation gets lost. For `sign`, whose `send` then calls `createOnce`. Everything else uses
 * `orderEntry`.
 */
export const tellUnknownEntry = (key: unknown[], openList: () => void) => (bankText?: string) => {
  if (mayExist(key)) alertError(new Unconfirmed({ bankText }, TRY_AGAIN));
  else noticeAfter(openList)(bankText);
};

/**
 * Creates something that moves no money, such as a charge, from what the customer has entered on several screens. If the answer gets
 * lost, the new entry is searched for in the bank's list. If it isn't there, the customer stays with what they have entered, and can
 * try again: nothing is created twice. Only if the list couldn't be loaded before, `openList` has to show what has become of it.
 */
export const orderEntry = <A extends {}, E>(
  creation: Creation<A, E>,
  { openList, ...telling }: Omit<Telling, 'tellUnknown'> & { openList(): void },
) =>
  order({
    ...telling,
    send: () => createOnce(creation),
    tellUnknown: tellUnknownEntry(creation.key, openList),
  });
