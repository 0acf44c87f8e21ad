import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { firstDay } from '@/design-system/calendar/months';
import { foldText } from '@/design-system/search/matchesText';
import { currentMonth, type MonthPeriod } from '@/journeys/periods/periods';
import { type AccountEntry, dayOfMonth } from '../record/entry';
import { ORDER, type SortOrder } from '../record/order';

export const MOVEMENTS = { ALL: 'todas', IN_FLOW: 'entradas', OUT_FLOW: 'saídas' } as const;
export const CATEGORY = { ALL: 'Todas' };
/** An entry belongs to a category if its title contains the category's name. */
export const CATEGORIES = [
  CATEGORY.ALL,
  'Pix',
  'Compra',
  'Transferência',
  'TED',
  'Pagamento',
  'Boleto',
  'Salário',
  'Saque',
  'Depósito',
];

export interface Filters {
  movement: (typeof MOVEMENTS)[keyof typeof MOVEMENTS];
  /** The first day of the month that is shown. */
  day: string;
  category: string[];
}
export const DEFAULT_FILTER_PARAMS: Filters = { movement: MOVEMENTS.ALL, day: '1', category: [CATEGORY.ALL] };
export const EMPTY_FILTER_RESULT_MESSAGE = 'Nenhum lançamento encontrado';

/** Booked or scheduled entries. */
export type BalanceType = 'Defined' | 'Scheduled';

export function keptBy({ movement, day, category }: Filters): (entry: AccountEntry) => boolean {
  const texts = category.includes(CATEGORY.ALL) ? undefined : category.map(foldText);
  // Results are cached by title, because thousands of entries share a few titles.
  const known = new Map<string, boolean>();
  function belongs(title: string) {
    if (!known.has(title)) known.set(title, texts?.some((text) => foldText(title).includes(text)) ?? true);
    return known.get(title) === true;
  }
  const firstDay = Number(day);
  return (entry) =>
    (movement === MOVEMENTS.ALL || (movement === MOVEMENTS.OUT_FLOW) === entry.cents < 0) &&
    (firstDay <= 1 || dayOfMonth(entry.day) >= firstDay) &&
    belongs(entry.title);
}

/** `entries` must start with the newest. Only the days are sorted, and the entries within a day keep their order. */
export function sortDays(entries: AccountEntry[], order: SortOrder): AccountEntry[] {
  const days = new Map<string, AccountEntry[]>();
  for (const entry of entries) {
    const day = days.get(entry.day);
    if (day) day.push(entry);
    else days.set(entry.day, [entry]);
  }
  const groups = [...days.values()];
  return ([] as AccountEntry[]).concat(...(order === ORDER.OLDEST ? groups.reverse() : groups));
}

/** "Todas" can't be combined with other categories, and is selected again if there are none. */
export function toggleCategory(chosen: string[], pressed: string): string[] {
  const others = chosen.filter((each) => each !== pressed && each !== CATEGORY.ALL);
  const next = chosen.includes(pressed) ? others : [...others, pressed];
  return pressed === CATEGORY.ALL || next.length === 0 ? [CATEGORY.ALL] : next;
}

/** Names of the active filters. Empty if there are none. */
export const namesOf = ({ movement, day, category }: Filters): string[] => [
  ...(movement === MOVEMENTS.ALL ? [] : [movement]),
  ...(day === '1' ? [] : [`a partir do dia ${day}`]),
  ...category.filter((each) => each !== CATEGORY.ALL),
];

export const addRecentsBankPostingNumber = (entries: AccountEntry[]) =>
  entries.reduce((count, { wire }) => count + (wire.indicadorLancamentoRecente ?? 0), 0);
export const recentsBankPosting = (count: number) => ({ label: count > 9 ? '9+' : String(count) });

/** The number of days of the month up to today. */
export function daysUntilToday({ id }: MonthPeriod): number {
  if (id === currentMonth()) return KovUser.serverNow().getDate();
  return Number(DateUtil.lastDayOfMonth(firstDay(id)).slice(-2));
}
