import { KovError } from '@/core/errors';
import { customerSecrets } from '@/core/storage';
import { currentLogin, customerKey, KovUser, onLoginEnd } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { ask } from '../asking/ask';
import { describeAction, headOf, isOverdue, labelOf, lacksAmount, type Movement } from '../movement/movement';
import { alertError, run } from '../task/run';
import type { Ending } from './ending';
import type { Order } from './order';

type Title = Movement | string;

/** What the customer has confirmed while nobody knows whether the bank has done it. */
interface Unknown {
  label: string;
  /** Whatever has one of these too may be a second try. The first one names the thing or the person. */
  signs: string[];
  at: number;
  /** Asks the bank once more. Missing after a restart. */
  findOut?(): Promise<Ending<unknown>>;
}

/** Customers may restart the app before they try again. So the phone's secure storage keeps it for three days. */
const ENTRY = 'unknown orders';
const KEPT_FOR = 3 * 24 * 60 * 60_000;

/** Whoever isn't a customer yet has none. */
const ownStorage = () => (customerKey() ? customerSecrets() : undefined);

let unknown: { of: string; all: Promise<Unknown[]> } | undefined;
onLoginEnd(() => {
  unknown = undefined;
});

/** Something may also be ordered before the login. Whoever logs in then is asked about that too. */
function recall() {
  if (unknown?.of !== customerKey())
    unknown = { of: customerKey(), all: Promise.all([read(), unknown?.all ?? []]).then((lists) => lists.flat()) };
  return unknown.all;
}

async function read(): Promise<Unknown[]> {
  const kept = await ownStorage()
    ?.get(ENTRY)
    .catch(() => undefined);
  return JSON.parse(kept ?? '[]').filter(({ at }: Unknown) => Date.now() - at < KEPT_FOR);
}

async function change(edit: (all: Unknown[]) => unknown) {
  const storage = ownStorage();
  const all = await recall();
  edit(all);
  // A phone that can't store it only forgets it at the next start.
  await storage?.put(ENTRY, JSON.stringify(all)).catch(() => {});
}

/**
 * Customers may have changed the amount before they try again, so that doesn't make it something else. Digits with other signs around them
 * are a phone number or the like. Whoever sends money may try another way, where the same person can have another name. So there, the amount
 * is a sign too.
 */
function signsOf(title: Title): string[] {
  if (typeof title === 'string') return [title.replace(/(?<!\S)[\d.,]+(?!\S)/g, '')];
  const { does, payee, bill } = title;
  if (does === 'send' || does === 'transfer') return [payee ?? '', headOf(title).amount];
  return [...(bill ? [bill] : []), `${does} ${payee}`];
}

/** `findOut` asks the bank once more. */
export const remember = (title: Title, findOut: Unknown['findOut']) =>
  change((all) => all.push({ label: describeAction(title), signs: signsOf(title), at: Date.now(), findOut }));

/** For screens on which customers have read what has become of the order. */
export const forget = (title: Title) =>
  change((all) => {
    const place = all.findIndex(({ label }) => label === describeAction(title));
    if (place >= 0) all.splice(place, 1);
  });

/**
 * Nobody can agree to an amount that the bank hasn't sent, or to something that the bank has only checked for yesterday. And nothing may
 * happen twice unless the customer wants it. False if they don't, and undefined if they haven't decided or know why it's impossible.
 */
export async function mayOrder({ title = '', repeatable }: Pick<Order<unknown>, 'title' | 'repeatable'>) {
  const hindrance = typeof title === 'object' && hindranceOf(title);
  if (hindrance) return void alertError(new KovError(hindrance));
  if (repeatable) return true;

  const login = currentLogin();
  const signs = signsOf(title);
  for (const former of (await recall()).filter((each) => each.signs.some((sign) => sign && signs.includes(sign)))) {
    const found = former.findOut && (await run(former.findOut));
    if (login.isOver) return undefined;
    const isWanted = found?.kind === 'refused' || (await askAgain(title, former.label, found?.kind === 'done'));
    if (isWanted === undefined) return undefined;
    // Whoever has answered about the very same thing knows. What is only alike may still be tried twice, so it's kept.
    if (found?.kind === 'refused' || former.signs[0] === signs[0]) await forget(former.label);
    else if (isWanted) await change(() => former.signs.splice(1));
    if (!isWanted) return false;
  }
  return true;
}

/** Undefined if the customer closes the question without an answer. */
async function askAgain(title: Title, former: string, isDone: boolean): Promise<boolean | undefined> {
  const isLeft = await ask({
    ...newsOf(title, former, isDone),
    yes: inLanguage('Não fazer de novo', "Don't do it again"),
    no: inLanguage(`${labelOf(title)} mesmo assim`, `${labelOf(title)} anyway`),
  });
  return isLeft === undefined ? undefined : !isLeft;
}

function newsOf(title: Title, former: string, isDone: boolean) {
  const isSame = describeAction(title) === former;
  const alike = inLanguage('Você já confirmou algo parecido', 'You have already confirmed something like this');
  if (!isDone) {
    return {
      title: isSame ? inLanguage('Isso talvez já tenha sido feito', 'This may already have been done') : alike,
      text: inLanguage(
        `Ainda não sabemos se o que você confirmou antes deu certo: “${former}”.`,
        `We don't know yet whether what you confirmed before worked: “${former}”.`,
      ),
    };
  }
  if (KovUser.isPJ() && typeof title === 'object') {
    const text = `O banco já recebeu o que você confirmou antes: “${former}”. Veja no extrato se deu certo, ou em “Pendências” se falta uma assinatura.`;
    return { title: isSame ? 'Isso já foi pedido' : alike, text };
  }
  return {
    title: isSame ? inLanguage('Isso já foi feito', 'This has already been done') : alike,
    text: inLanguage(
      `O banco já fez o que você confirmou antes: “${former}”.`,
      `The bank has already done what you confirmed: “${former}”.`,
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
