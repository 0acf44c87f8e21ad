import type { Clock } from './clock';
import { checkAmount, type Move, move } from './ledger';
import { Refusal } from './requests/refuse';

/** A move of a later day. */
export interface Plan extends Move {
  /** When it is due. */
  date: Date;
  /** Where it reads otherwise among the future entries: "Pix agendado". */
  announcedAs?: string;
  /** The Pix key that it is sent to. */
  key?: string;
  /** It is one of a series. */
  repeats?: 'weekly' | 'monthly';
  /** The customer may call it off: a transfer, but no instalment of a loan. */
  isCancellable?: boolean;
  /** It pays out sales by card. `used` is what the seller has taken of them ahead, in cents; `cnpj` the acquirer's. */
  sale?: { brand: string; cnpj: string; used: number };
  /** Tells the feature how it ended, whoever ended it. `reason` is the bank's refusal: "Saldo insuficiente". */
  onEnd?(ending: 'done' | 'refused' | 'cancelled', reason?: string): void;
}

/** It stands in `scheduled` of its accounts until it has ended. */
export interface Scheduled extends Plan {
  id: number;
  /** Does nothing once it has ended. */
  cancel(): void;
}

/**
 * When something is debited next that is due on this day of every month. Where it takes the place of another debit, it never
 * comes in an earlier month than that one: who changes the day doesn't pay twice in one month.
 */
export function nextDebit(now: Date, day: number, former?: Scheduled): Date {
  const month = former && former.date > now ? former.date : now;
  const date = new Date(month.getFullYear(), month.getMonth(), day);
  return date > now ? date : new Date(month.getFullYear(), month.getMonth() + 1, day);
}

let plans = 0;

export function schedule(clock: Clock, plan: Plan): Scheduled {
  checkAmount(plan.amount);
  const lists = [plan.from, plan.to].flatMap((account) => (account ? [account.scheduled] : []));
  let isOpen = true;

  const end: NonNullable<Plan['onEnd']> = (ending, reason) => {
    if (!isOpen) return;
    isOpen = false;
    callOff();
    for (const list of lists) list.splice(list.indexOf(scheduled), 1);
    plan.onEnd?.(ending, reason);
  };

  const callOff = clock.at(plan.date, () => {
    try {
      move({ ...plan, date: clock.now() });
    } catch (problem) {
      if (problem instanceof Refusal) return end('refused', problem.message);
      throw problem;
    }
    end('done');
  });

  const scheduled: Scheduled = { ...plan, id: ++plans, cancel: () => end('cancelled') };
  for (const list of lists) list.splice(list.findLastIndex(({ date }) => date <= plan.date) + 1, 0, scheduled);
  return scheduled;
}
