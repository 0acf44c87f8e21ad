/*
 * Loads what the finance cards show. Spending by category and planning both take their period from
 * `currentMonth`, so the two cards speak of the same month. The latest entries use their own
 * window that ends today, and are turned from the bank's fields into the rows that the views draw.
 */
import { DateUtil } from '@/core/date';
import { today } from '@/design-system/calendar/months';
import { getFinancialDay } from '@/journeys/balances';
import type { Bank } from '../banks/institutions';
import { categoryLook } from '../categories/look';
import { centsOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { elsewhereText } from '../entries/texts';
import { periodAround } from '../period/period';
import { fetchPlanning } from '../planning/operations';
import { planningQuery } from '../planning/queries';
import { loadSpending } from '../spending/spending';
import type { MoneyEvent } from './EventRows';

const currentMonth = async () => periodAround(await getFinancialDay(1));

export const fetchConsumptionProfileData = async (banks: Bank[]) =>
  (await loadSpending({ period: await currentMonth(), banks })).categories;

export const fetchPlanningData = async (banks: Bank[]) => fetchPlanning(planningQuery(await currentMonth(), banks));

/**
 * On 31 March the window opens on 1 March, so early in a month the card still reaches back into
 * the month before.
 */
const DAYS_BACK = 30;
/**
 * Passed on with the query. The answer isn't cut to this number here.
 */
const SHOWN = 3;

export async function fetchRecentEventsData(banks: Bank[]): Promise<MoneyEvent[]> {
  const period = { firstDay: DateUtil.add(today(), -DAYS_BACK, 'd'), lastDay: today() };
  // An answer without a list becomes an empty one, which the card treats as nothing to show.
  const { listaLancamento = [] } = await fetchEvents(entriesQuery(period, banks, SHOWN));
  // The Pix icon is spread after the category's look, so it wins over an icon from there; the
  // other way round it could be overwritten. The word boundary lets "Pix enviado" match but not
  // "Pixel". Without a match, spreading `false` adds nothing.
  return listaLancamento.map((entry) => ({
    title: entry.textoDescricaoTransacao,
    ...categoryLook(entry.codigoGrupoCategoriaTransacao, entry.codigoCorGrupoCategoria),
    ...(/^Pix\b/i.test(entry.textoDescricaoTransacao) && { iconName: 'fin-pix' }),
    source: elsewhereText(entry),
    day: entry.dataTransacao,
    cents: centsOf(entry),
  }));
}
