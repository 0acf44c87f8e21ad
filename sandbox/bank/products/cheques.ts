import type { Customer } from '../customers';
import type { Account } from '../ledger';
import type { WholeCents } from '../money';
import type { World } from '../world';

/** A cheque that a company has received and left with the bank, which cashes it on its date. */
export interface KeptCheque {
  number: number;
  /** The number of its deposit. */
  protocol: number;
  from: string;
  amount: WholeCents;
  date: Date;
  /** Why the bank hasn't accepted it. */
  rejection?: string;
}

/** Cashed cheques leave the list. */
export const chequesOf = ({ records }: Customer) => records('cheques in custody', (): KeptCheque[] => []);

export function keepCheque({ schedule }: Pick<World, 'schedule'>, to: Account, cheque: KeptCheque): void {
  const cheques = chequesOf(to.owner);
  cheques.push(cheque);
  if (cheque.rejection) return;
  schedule({
    to,
    amount: cheque.amount,
    date: cheque.date,
    description: 'Cheque compensado',
    announcedAs: 'Cheque em custódia',
    counterpart: cheque.from,
    onEnd: () => cheques.splice(cheques.indexOf(cheque), 1),
  });
}
