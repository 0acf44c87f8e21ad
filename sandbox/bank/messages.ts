import { writeDate } from '@/core/date/pattern';
import { MESSAGES_PATH } from '../hosts';
import { asHolder, askingUser } from './asking';
import type { Bank } from './bank';
import type { Customer, User } from './customers';
import { usersOf } from './ledger';
import { aboutMoney, addresseeOf, CATEGORIES, isAccount, type Notice, type Subject, type Written } from './notices';
import type { Answer } from './requests/answer';
import type { Session } from './requests/session';

/** A message in the phone's format. */
export interface SentMessage extends Omit<Written, 'opens'> {
  operacaoReact?: string;
  codigoDoPush: string;
  timestampCriacaoNotificacao: string;
  agencia: string;
  conta: string;
  titularidade: string;
  mciPF: string;
  chavePJ?: string;
  mciPJ?: string;
}

interface Addressed {
  user: User;
  message: SentMessage;
}

/** The message for the holder or employee at this place in the list. */
function addressed({ code, to, date, opens, only, ...written }: Notice, place: number): Addressed[] {
  const [agencia, conta] = isAccount(to) ? [to.branch, to.number].map((text) => text.replace('-', '')) : ['', ''];
  const owner = isAccount(to) ? to.owner : to;
  const isCompany = owner.mode === 'PJ';
  const user = owner.users[place];
  const number = (isAccount(to) ? usersOf(to) : owner.users).indexOf(user) + 1;
  if (number === 0 || (only ?? place) !== place) return [];
  const message: SentMessage = {
    ...written,
    ...(opens && { operacaoReact: JSON.stringify(opens) }),
    agencia,
    conta,
    // A company is the only holder of its account, whoever works there.
    titularidade: String(isCompany ? 1 : number),
    mciPF: user.mci,
    ...(isCompany && { chavePJ: user.key, mciPJ: owner.mainHolder.mci }),
    // Without the account, so that nothing is told again if another one pays for it from now on.
    codigoDoPush: `${code}-${isCompany ? owner.mainHolder.mci : user.mci}-${place + 1}`,
    timestampCriacaoNotificacao: writeDate(date, 'YYYY-MM-DD-HH.mm.ss'),
  };
  return [{ user, message }];
}

/** Notices that features have asked the bank to send. */
export const noted = (bank: Bank) => bank.records('notices', (): Notice[] => []);

interface Audience {
  about?: Subject;
  /** Only for whoever has asked for it. That's the default for persons; otherwise all employees of a company get the message. */
  isPersonal?: boolean;
}

/**
 * Sends a message to a customer. Don't use it for payments: messages about those are sent automatically. It arrives in the account that
 * the customer was using when they asked for something, unless it's about a contract, card or account of theirs.
 */
export function notify(
  bank: Bank,
  customer: Customer,
  { about = {}, isPersonal = customer.mode === 'PF', ...written }: Written & Audience,
) {
  const notices = noted(bank);
  const asker = isPersonal ? askingUser(customer) : undefined;
  const only = asker && customer.users.indexOf(asker);
  notices.push({ ...written, code: `N${notices.length}`, to: addresseeOf(customer, about), date: bank.clock.now(), only });
}

/** What the bank has decided about something that a customer waits for. */
export type Decision = Pick<Written, 'titulo' | 'mensagem' | 'opens'> & Audience;

/**
 * The bank examines something for a while, and tells the customer how that has ended. `decide` returns nothing if the customer learns it
 * in another way, or no longer waits for it.
 */
export function examine(bank: Bank, customer: Customer, seconds: number, decide: () => Decision | undefined) {
  const end = new Date(bank.clock.now().getTime() + seconds * 1000);
  bank.clock.at(end, () => {
    const decision = decide();
    if (decision) notify(bank, customer, { ...CATEGORIES.notice, ...decision });
  });
}

export type Telling = (bank: Bank) => Notice[];

/** The phone may belong to anybody else. */
export const isOnPhone = ({ logins }: Session, user: User) => logins.some((login) => login.user === user);

/** Replaces the push service: the phone asks for its messages. */
export const pushService = (features: () => Promise<Telling[]>, operations: () => Promise<{ opr: string }[]>): Answer => ({
  operation: { method: 'GET', path: MESSAGES_PATH },
  forAnyone: true,
  async give({ bank, session }) {
    const tellings = [noted, aboutMoney, ...(await features())];
    const sent = bank.records('messages', () => new Map<string, Addressed>());
    // Each holder of a joint account only learns of what they can see themselves.
    const most = Math.max(...Object.values(bank.customers).map(({ users }) => users.length));
    const holders = Array.from({ length: most }, (_, place) => place);
    const ofHolder = (place: number) => asHolder(place, () => tellings.flatMap((tell) => tell(bank)));
    const notices = holders.flatMap((place) => ofHolder(place).map((notice) => ({ notice, place })));
    const codes = (await operations()).map(({ opr }) => opr);
    const lost = notices.find(({ notice: { opens } }) => opens && !codes.includes(opens.opr))?.notice;
    if (lost)
      throw new Error(`The message "${lost.titulo}" opens "${lost.opens?.opr}", which no feature has in its \`operations\``);
    const current = new Map(
      notices.flatMap(({ notice, place }) => addressed(notice, place)).map((each) => [each.message.codigoDoPush, each]),
    );
    for (const [code, each] of current) if (!sent.has(code)) sent.set(code, each);
    return [...sent.values()]
      .filter(({ user, message }) => bank.isOnPhone(session, user) && (!message.isTask || current.has(message.codigoDoPush)))
      .map(({ message }) => message);
  },
});
