import type { ClientRecord } from '@/core/records';
import { timeoutPromise } from '@/core/request';
import { customerSecrets } from '@/core/storage';
import { customerKey, onLoginEnd } from '@/core/user';
import { describeAction, headOf, type Movement } from '../movement/movement';
import type { Ending } from './ending';

type Title = Movement | string;

/** What the customer has confirmed while nobody knows whether the bank has done it. */
export interface LostOrder {
  /** What customers have read when they confirmed it. */
  label: string;
  /** Whatever has one of these too may be a second try. The first one names exactly this order. */
  signs: string[];
  at: number;
  /** Asks the bank once more. Until the end of the login, like the next one. */
  findOut?(): Promise<Ending<unknown>>;
  /** The customer has agreed to do it again, but perhaps hasn't done so yet. */
  isWantedAgain?: boolean;
}

/** Customers may restart the app before they try again. So the phone's secure storage keeps it for three days. */
const ENTRY = 'unknown orders';
const KEPT_FOR = 3 * 24 * 60 * 60_000;

/** Some phones never answer, and no payment may wait for that. */
const STORAGE_TIME = 2000;

let known: { of: string; orders: Promise<Map<string, LostOrder>> } | undefined;
onLoginEnd(() => {
  known = undefined;
});

/** A customer's lost orders, by their first sign. Those of somebody whom the bank doesn't know yet only last until a login. */
export async function lostOrders(customer?: ClientRecord) {
  const of = customerKey(customer);
  const storage = of ? customerSecrets(customer) : undefined;
  const write = async (orders: LostOrder[]) => {
    const text = JSON.stringify(orders.map(({ label, signs, at }) => ({ label, signs, at })));
    await (storage && timeoutPromise(storage.put(ENTRY, text), STORAGE_TIME).catch(() => {}));
  };

  async function load() {
    const text = storage && (await timeoutPromise(storage.get(ENTRY), STORAGE_TIME));
    const stored: LostOrder[] = JSON.parse(text ?? '[]');
    const recent = stored.filter(({ at }) => Date.now() - at < KEPT_FOR);
    if (recent.length < stored.length) await write(recent);
    return new Map(recent.map((order) => [order.signs[0], order]));
  }

  if (known?.of !== of) known = { of, orders: load().catch(() => new Map()) };
  const orders = await known.orders;
  /** Call `store` after a change. A phone that can't do it only forgets the change at the next start. */
  return { orders, store: () => write([...orders.values()]) };
}

/** Without the day, because what is scheduled for tomorrow has another label then. */
const nameOf = (title: Title) => describeAction(typeof title === 'string' ? title : { ...title, day: undefined });

/**
 * After the name comes what stays the same if customers change the amount or choose another way to do it: there, the same person or loan may
 * have another name, but the amount is the same. Digits with other signs around them are a phone number or the like.
 */
export function signsOf(title: Title): string[] {
  if (typeof title === 'string') return title ? [title, title.replace(/(?<!\S)[\d.,]+(?!\S)/g, '')] : [];
  const { does, payee = '', bill = '' } = title;
  const { amount } = headOf(title);
  const signs = {
    send: [payee, amount],
    transfer: [payee, amount],
    borrow: [`borrow ${payee}`, `borrow ${amount}`],
    'create a Pix for': [`contribute ${payee}`],
  };
  return [nameOf(title), ...(signs[does as keyof typeof signs] ?? [bill, `${does} ${payee}`])].filter(Boolean);
}

/** Call it before the order is sent, because customers may close the app while they wait. Then call what it returns with the ending. */
export async function remember(title: Title, customer: ClientRecord | undefined, findOut: LostOrder['findOut']) {
  const { orders, store } = await lostOrders(customer);
  const signs = signsOf(title);
  const [name] = signs;
  const former = orders.get(name);
  orders.set(name, { label: describeAction(title), signs, at: Date.now(), findOut });
  await store();
  return ({ kind }: Ending<unknown>) => {
    if (kind === 'unknown') return;
    // If this one is refused, nobody knows more about the one before.
    if (kind === 'refused' && former) orders.set(name, former);
    else orders.delete(name);
    void store();
  };
}

/** For screens on which customers have read what has become of the order. */
export async function forget(title: Title) {
  const { orders, store } = await lostOrders();
  if (orders.delete(nameOf(title))) await store();
}
