import { DateUtil, inBrasilia } from '@/core/date';
import { currentLogin, KovUser } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { ask, type News } from '../asking/ask';
import { headOf, isOverdue, labelOf, lacksAmount, type Movement } from '../movement/movement';
import { alertError, run } from '../task/run';
import { type LostOrder, lostOrders, traitsOf } from './lostOrders';
import type { Order } from './order';

/**
 * Nobody can agree to an amount that the bank hasn't sent, or to something that the bank has only checked for yesterday. And nothing may
 * happen twice unless the customer wants it. False if they don't, and undefined if they haven't decided or know why it's impossible.
 */
export async function mayOrder({ title = '', customer, leave }: Pick<Order<unknown>, 'title' | 'customer' | 'leave'>) {
  const hindrance = typeof title === 'object' && hindranceOf(title);
  if (hindrance) return void alertError(hindrance);

  const login = currentLogin();
  const traits = traitsOf(title);
  const [name] = traits;
  const amount = typeof title === 'object' && headOf(title).amount;
  const { orders, store } = await lostOrders(customer);
  for (const lost of [...orders.values()]) {
    const shared = lost.traits.filter((trait) => traits.includes(trait) && !lost.wanted?.includes(trait));
    if (shared.length === 0 || lost.wanted?.includes(name)) continue;
    const ending = lost.findOut && (await run(lost.findOut));
    if (login.isOver) return undefined;
    const isReceived = ending?.kind === 'done';
    const isRefused = ending?.kind === 'refused';
    const refrains = !isRefused && (await askWhetherToRepeat(title, newsOf(lost, name === lost.traits[0], isReceived, !leave)));
    if (refrains === undefined) return undefined;
    // The customer's answer says nothing about the lost order. Only the bank can.
    if (isReceived || isRefused) orders.delete(lost.traits[0]);
    // Whoever sends as much to somebody else isn't asked again for the next one.
    else if (!refrains) lost.wanted = [...(lost.wanted ?? []), shared.join() === amount ? amount : name];
    void store();
    if (refrains) return false;
  }
  return true;
}

/** Undefined if the customer closes the question without an answer. */
const askWhetherToRepeat = (title: Movement | string, news: News) =>
  ask({
    ...news,
    yes: inLanguage('Não fazer de novo', "Don't do it again"),
    no: inLanguage(`${labelOf(title)} mesmo assim`, `${labelOf(title)} anyway`),
  });

function newsOf({ label, at }: LostOrder, isSame: boolean, isReceived: boolean, isInStatement: boolean): News {
  const when = DateUtil.format(inBrasilia(at), 'DD/MM, HH:mm');
  const confirmed = inLanguage(`Você confirmou em ${when}: “${label}”.`, `You confirmed on ${when}: “${label}”.`);
  const where = isInStatement ? inLanguage('no extrato ', 'in your statement ') : '';
  // Even what the bank has received may still be examined, wait for its day, or have been cancelled since.
  const [same, state] = isReceived
    ? [
        inLanguage('Isso já foi pedido', 'You have already ordered this'),
        inLanguage(
          `O banco recebeu, mas confira ${where}se deu certo.`,
          `The bank has received it, but check ${where}whether it worked.`,
        ),
      ]
    : [
        inLanguage('Isso talvez já tenha sido feito', 'This may already have been done'),
        inLanguage(
          `Ainda não sabemos se deu certo. Confira ${where}antes de fazer de novo.`,
          `We don't know yet whether it worked. Check ${where}before doing it again.`,
        ),
      ];
  const pendency = KovUser.isPJ() ? ' Se falta uma assinatura, veja em “Pendências”.' : '';
  return {
    title: isSame ? same : inLanguage('Você já confirmou algo parecido', 'You have already confirmed something like this'),
    text: `${confirmed} ${state}${pendency}`,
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
