import type { Clock } from './clock';
import type { Customer, User } from './customers';
import { checkAmount } from './ledger';
import { refuse } from './refuse';

/** All amounts are whole cents. */
export interface Purchase {
  id: number;
  date: Date;
  /** The whole of it, however many instalments there are. */
  amount: number;
  instalments: number;
  /** Where it was bought. */
  description: string;
  /** The feature's own name for it: the identifier of a Pix. */
  reference?: string;
}

export interface Card {
  id: string;
  owner: Customer;
  /** Whose name is on it. */
  holder: User;
  /** "Kovara Ouro" */
  name: string;
  /** The last four digits. */
  ending: string;
  /** The three digits on its back. */
  code: string;
  /** Of a card for debit only it is 0. */
  limit: number;
  isBlocked: boolean;
  /** From the oldest to the newest. */
  purchases: Purchase[];
  /** What the purchases have left of the limit. */
  readonly available: number;
}

let cards = 0;
let purchases = 0;

export function issueCard(terms: Pick<Card, 'owner' | 'name' | 'ending' | 'limit'> & Partial<Omit<Card, 'available'>>): Card {
  const card: Card = {
    id: String(60_000 + ++cards),
    holder: terms.owner.users[0],
    code: '123',
    isBlocked: false,
    purchases: [],
    ...terms,
    get available() {
      return this.purchases.reduce((left, { amount }) => left - amount, this.limit);
    },
  };
  terms.owner.cards.push(card);
  return card;
}

export type Charge = { card: Card; instalments?: number } & Pick<Purchase, 'amount' | 'description' | 'reference'>;

/** Puts a purchase on the card, or refuses and changes nothing. */
export function charge(clock: Clock, { card, instalments = 1, ...bought }: Charge): Purchase {
  checkAmount(bought.amount);
  if (card.isBlocked) throw refuse(422, 'Este cartão está bloqueado');
  if (card.available < bought.amount) throw refuse(422, 'Limite insuficiente no cartão');
  const purchase = { ...bought, instalments, id: ++purchases, date: clock.now() };
  card.purchases.push(purchase);
  return purchase;
}
