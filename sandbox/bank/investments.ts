import type { Clock } from './clock';
import type { Customer } from './customers';
import { type Account, move } from './ledger';
import { isRunning, type Loan } from './loans';
import { refuse } from './refuse';

/** What a customer has in one product. All amounts are whole cents. */
export interface Investment {
  /** The product's. */
  code: string;
  name: string;
  /** Names it in the order of automatic redemptions. Without one the account never takes of it. */
  redemptionCode?: string;
  /** From the oldest to the newest; below zero what was redeemed. */
  movements: { date: Date; amount: number }[];
  readonly balance: number;
  /** What guarantees a loan, for as long as that runs. */
  pledges: { loan: Loan; amount: number }[];
}

export type Product = Pick<Investment, 'code' | 'name' | 'redemptionCode'>;

export interface Investing {
  product: Product;
  /** Pays, or is paid. */
  account: Account;
  amount: number;
}

const held = ({ investments }: Customer, { code }: Product) => investments.find((each) => each.code === code);

/** What may be redeemed or pledged. */
export const freeOf = ({ balance, pledges }: Investment) =>
  pledges.reduce((free, { loan, amount }) => (isRunning(loan) ? free - amount : free), balance);

function begin(owner: Customer, product: Product): Investment {
  const investment: Investment = {
    ...product,
    movements: [],
    pledges: [],
    get balance() {
      return this.movements.reduce((sum, { amount }) => sum + amount, 0);
    },
  };
  owner.investments.push(investment);
  return investment;
}

export function invest(clock: Clock, { product, account, amount }: Investing): Investment {
  const date = clock.now();
  move({ from: account, amount, description: 'Aplicação', counterpart: product.name, date });
  const investment = held(account.owner, product) ?? begin(account.owner, product);
  investment.movements.push({ date, amount });
  return investment;
}

export function redeem(clock: Clock, { product, account, amount }: Investing): void {
  const date = clock.now();
  const investment = held(account.owner, product);
  if (!investment || investment.balance < amount) throw refuse(422, 'Valor acima do que está aplicado');
  if (freeOf(investment) < amount) throw refuse(422, 'Este valor é garantia de um empréstimo');
  move({ to: account, amount, description: 'Resgate', counterpart: product.name, date });
  investment.movements.push({ date, amount: -amount });
}
