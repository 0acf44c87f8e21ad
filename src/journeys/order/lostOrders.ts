import { momentOf } from '@/core/date';
import type { ClientRecord } from '@/core/records';
import { timeoutPromise } from '@/core/request';
import { customerSecrets } from '@/core/storage';
import { customerKey, KovUser, onLoginEnd } from '@/core/user';
import { describeAction, headOf, type Movement } from '../movement/movement';
import type { Ending } from './ending';

type Title = Movement | string;

/** What the customer has confirmed while nobody knows whether the bank has done it. */
export interface LostOrder {
  /** What customers have read when they confirmed it. */
  label: string;
  /** An order with one of the same traits may be a second try. The first trait names exactly this order. */
  traits: string[];
  /** By the bank's clock. */
  at: number;
  /** The names of what the customer wants anyway, and the amount if somebody else gets as much. */
  wanted?: string[];
  /** Asks the bank once more, until the end of the login. */
  findOut?(): Promise<Ending<unknown>>;
}

/**
 * Customers may restart the app before they try again, so secure storage keeps lost orders for three days. They may also update the app
 * meanwhile, and the next version has to read what this one has stored. There, traits are called `signs`. Some may be added, but none
 * may change or go.
 */
const ENTRY = 'unknown orders';
const KEPT_FOR = 3 * 24 * 60 * 60_000;

/** Some phones never answer, and no payment may wait for that. */
const soon = (stored: Promise<unknown>) => timeoutPromise(stored, 2000).catch(() => {});

const now = () => momentOf(KovUser.serverNow());

let known: ReturnType<typeof open> | undefined;
onLoginEnd(() => {
  known = undefined;
});

/** A customer's lost orders, by their name. Those of somebody whom the bank doesn't know yet only last until a login. */
export async function lostOrders(customer?: ClientRecord) {
  const of = customerKey(customer);
  if (known?.of !== of) known = open(of, of ? customerSecrets(customer) : undefined);
  const { orders, loaded, write } = known;
  await soon(loaded);
  /** Call `store` after a change. A phone that can't do it only forgets the change at the next start. */
  return { orders, store: () => soon(loaded.then(write)) };
}

function open(of: string, storage?: ReturnType<typeof customerSecrets>) {
  const orders = new Map<string, LostOrder>();

  async function load() {
    const stored = read(await storage?.get(ENTRY));
    const recent = stored.filter(({ at }) => now() - at < KEPT_FOR);
    for (const lost of recent) if (!orders.has(lost.traits[0])) orders.set(lost.traits[0], lost);
    if (recent.length < stored.length) await write();
  }

  async function write() {
    // Whoever wants the very same again may not have sent it yet. So they're asked again after a restart.
    const stored = [...orders.values()].map(({ traits: signs, ...lost }) => ({
      ...lost,
      signs,
      wanted: lost.wanted?.filter((name) => name !== signs[0]),
    }));
    await storage?.put(ENTRY, JSON.stringify(stored));
  }

  return { of, orders, loaded: load(), write };
}

/** Another version of the app may have stored something else. */
function read(text = '[]'): LostOrder[] {
  try {
    const orders: (LostOrder & { signs: string[] })[] = JSON.parse(text);
    return orders.map(({ signs: traits, ...lost }) => ({ ...lost, traits })).filter(({ traits }) => traits.length > 0);
  } catch {
    return [];
  }
}

/** Without the day, because what is scheduled for tomorrow has another label then. */
export const nameOf = (title: Title) => describeAction(typeof title === 'string' ? title : { ...title, day: undefined });

/**
 * The name, and what stays the same if customers try again with another amount or in another way: a bill can also be paid by Pix, and the
 * owner of a Pix key may have another name in a transfer, but the amount is the same.
 */
export function traitsOf(title: Title): string[] {
  // Digits with other signs around them aren't an amount, but a phone number or the like.
  if (typeof title === 'string') return title ? [title, title.replace(/(?<!\S)[\d.,]+(?!\S)/g, '')] : [];
  const { does, payee = '', bill = '' } = title;
  const { amount } = headOf(title);
  // A transfer names both holders of a joint account, and a Pix key only its own.
  const sent = [payee, ...payee.split(' e '), amount];
  const further = {
    send: sent,
    transfer: sent,
    pay: [payee],
    borrow: [`borrow ${amount}`],
    'create a Pix for': [`contribute ${payee}`],
  };
  return [nameOf(title), bill, `${does} ${payee}`, ...(further[does as keyof typeof further] ?? [])].filter(Boolean);
}

/** Call it before the order is sent, because customers may close the app while they wait. Then call what it returns with the ending. */
export async function remember(title: Title, customer: ClientRecord | undefined, findOut: LostOrder['findOut']) {
  const { orders, store } = await lostOrders(customer);
  const traits = traitsOf(title);
  const [name] = traits;
  const former = orders.get(name);
  orders.set(name, { label: describeAction(title), traits, at: now(), findOut });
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
