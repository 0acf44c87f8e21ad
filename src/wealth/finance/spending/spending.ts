/*
 * Loads the customer's spending and prepares it for the charts and lists. Category and subcategory
 * amounts are turned into cents on arrival and pass through `spentOn`, so the screens can rely on
 * positive amounts in descending order. The daily sums are handed on as they came, and
 * `runningTotals` later adds them up for the chart.
 */
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { type Bank, participants } from '../banks/institutions';
import { categoryLook } from '../categories/look';
import { datesOf, type Period } from '../period/period';
import { type CategorySpending, type DailySpending, fetchGroupConsumption, fetchSubcategoryConsumption } from './operations';

export const NO_SPENDING = 'Você ainda não possui lançamentos para definirmos seu perfil.';

const queryOf = (period: Period, banks: Bank[]) => ({ ...datesOf(period), listaInstituicaoFinanceira: participants(banks) });

export type Spending = CategorySpending & { cents: Cents; look: ReturnType<typeof categoryLook> };

/** The largest first. The bank may also list those on which nothing was spent. */
const spentOn = <T extends { cents: Cents }>(list: T[]) =>
  list.filter(({ cents }) => !(cents <= 0)).sort((one, other) => other.cents - one.cents);

interface Asked {
  period: Period;
  banks: Bank[];
}

export async function loadSpending({ period, banks }: Asked): Promise<{ categories: Spending[]; days: DailySpending[] }> {
  const { listaGrupo = [], listaGastoDiario: days = [] } = await fetchGroupConsumption(queryOf(period, banks));
  const categories = listaGrupo.map((category) => ({
    ...category,
    cents: Money.cents(category.valorTotalTransacaoGrupo),
    look: categoryLook(category.codigoGrupo, category.codigoCorGrupo),
  }));
  // Only the categories are filtered. The days stay complete, so the two don't have to add up to
  // the same amount.
  return { categories: spentOn(categories), days };
}

export const useSpending = (period: Period, banks: Bank[]) => useAnswer(loadSpending, { period, banks });

export const useCategorySpending = (period: Period, banks: Bank[], codigoGrupo: number) =>
  useAnswer(
    fetchSubcategoryConsumption,
    { ...queryOf(period, banks), codigoGrupo },
    {
      // Either list can be missing from the answer. The defaults make it an empty one, which the
      // screens show as no spending.
      select({ listaCategoria = [], listaGastoDiario: days = [] }) {
        const subcategories = listaCategoria.map((each) => ({ ...each, cents: Money.cents(each.valorTotalTransacaoCategoria) }));
        return { subcategories: spentOn(subcategories), days };
      },
    },
  );

export const sumOf = (list: { cents: Cents }[]) => Money.sum(list.map(({ cents }) => cents));

/** The total spent up to the end of each day of the period, in cents. Future days are left out. */
export function runningTotals(days: DailySpending[], { firstDay, lastDay }: Period, now = today()) {
  // Looking amounts up by day lets days without spending count as 0. Each day is expected once: of
  // two items for the same day, the later would replace the earlier instead of being added.
  const spent = new Map(days.map(({ dataTransacao, valorTransacao }) => [dataTransacao, Money.cents(valorTransacao)]));
  // Entries that were added manually can be in the future.
  const end = [now, ...spent.keys()].sort().at(-1) ?? now;
  const totals: { day: string; cents: Cents }[] = [];
  // Days are compared as text, which matches their order in time because they are written as
  // "YYYY-MM-DD". For a period of 1 to 31 May, with today on 10 May and a manual entry on 15 May,
  // the points run from 1 to 15 May.
  for (let day = firstDay; day <= lastDay && day <= end; day = DateUtil.add(day, 1, 'd')) {
    // Each total builds on the one before, and a day without spending repeats it: 100, nothing and
    // 50 give 100, 100 and 150.
    totals.push({ day, cents: Money.sum([totals.at(-1)?.cents ?? 0, spent.get(day) ?? 0]) });
  }
  return totals;
}
