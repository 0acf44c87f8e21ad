/*
 * Sorts invoices by brand, and finds the text and colour that tell an invoice's state. Both come
 * from the table `situations`, and a state that isn't in it gets the blank text and default colour
 * of `unknown`. The text function works out by itself whether the rest was carried on, but the
 * colour function takes a finished state, so pass it the result of `situationOf` to make the two
 * agree.
 */
import { DateUtil } from '@/core/date';
import { countOf } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Palette } from '@/design-system/theme';
import { type Bill, type BillAmounts, isCarriedOn, lastChance } from './invoice';

/**
 * The order counts: a brand's position plus one is its mark, and invoices are sorted by that.
 */
const BRANDS = ['ELO', 'VISA', 'MASTERCARD', 'AMEX'];
type Branded = Pick<Bill, 'nomeModalidade' | 'marcaBandeira'>;
type InState = Pick<Bill, 'codigoEstadoFatura' | 'isFollowed'> & BillAmounts;
type Dated = InState & Pick<Bill, 'dataVencimentoFatura'>;

/** Sorts a period's invoices by brand. Unknown brands come last. */
export function sortedModality<B extends Branded, Rest>(
  period: Rest & { faturas?: B[] },
): Omit<Rest, 'faturas'> & { faturas: (B & Branded)[] } {
  const marked = (period.faturas ?? []).map((bill) => {
    // Without a match the index is -1, so the mark is 0 and the bill keeps what it had. "VISA
    // AMEX" matches at 1 and 3, which makes 4.
    const mark = BRANDS.findLastIndex((brand) => bill.nomeModalidade.includes(brand)) + 1;
    return mark ? { ...bill, marcaBandeira: String(mark) } : bill;
  });
  // A finite number, because Infinity minus Infinity is NaN; two unknown brands give 0 and keep
  // their order.
  const place = ({ marcaBandeira }: Branded) => Number(marcaBandeira) || Number.MAX_SAFE_INTEGER;
  return { ...period, faturas: marked.sort((one, other) => place(one) - place(other)) };
}

interface Situation {
  colour: Extract<keyof Palette, `bill${string}`>;
  text(due: string, now: Date): string;
}

const DAY = 86_400_000;

function overdue(due: string, now: Date): string {
  // Only full days count. If the result is NaN, the check below fails as it does for negative
  // numbers.
  const days = Math.trunc((+now - +DateUtil.newDate(due)) / DAY);
  // The phone's date may be behind the bank's.
  if (!(days >= 0)) return 'Fatura vencida';
  return `Venceu há ${countOf(days, 'dia')}`;
}

function dueOn(due: string, now: Date): string {
  // A date from `lastChance` takes precedence over the due date, whose first two characters are
  // the day.
  const last = lastChance(due, now);
  return last ? `Pague até dia ${DateUtil.format(last, 'DD')}` : `Vence dia ${due.slice(0, 2)}`;
}

/** For `isCarriedOn`. The bank has no state of its own for that. */
export const CARRIED_ON = 'SALDO LEVADO';
export const CARRIED_ON_TEXT = 'Saldo levado à próxima fatura';

const unknown: Situation = { colour: 'billDefault', text: () => ' ' };
const situations: Record<string, Situation | undefined> = {
  VENCIDA: { colour: 'billVencida', text: overdue },
  'PGTO ABAIXO MIN': { colour: 'billVencida', text: () => 'Fatura paga abaixo do mínimo' },
  FECHADA: { colour: 'billFechada', text: dueOn },
  ABERTA: { colour: 'billAberta', text: dueOn },
  FUTURA: { ...unknown, colour: 'billAberta' },
  'PGTO EM PROC': { colour: 'billEmProc', text: () => 'Pagamento em Processamento' },
  'PGTO PARCIAL': { colour: 'billPaga', text: () => 'Fatura paga parcialmente' },
  PAGA: { colour: 'billPaga', text: () => 'Fatura Paga' },
  [CARRIED_ON]: { colour: 'billDefault', text: () => CARRIED_ON_TEXT },
};

/** The state to show: the bank's own, or `CARRIED_ON`. */
export const situationOf = (bill: InState) => (isCarriedOn(bill) ? CARRIED_ON : bill.codigoEstadoFatura);

/** Returns the name of a colour in the palette. */
export const getBillIconColor = (situation: string) => (situations[situation] ?? unknown).colour;

/** Returns a blank if there is nothing to say. */
export const getStringBillSituation = (bill: Dated, now = KovUser.serverNow()): string =>
  (situations[situationOf(bill)] ?? unknown).text(bill.dataVencimentoFatura, now);
