/*
 * Turns a calendar period into the text bounds of a batch query; the default range counts both its
 * ends from KovUser.serverNow(), 30 days back and 30 ahead.
 */
import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import type { Period } from '@/design-system/calendar';
import type { DebitPeriod } from './types';

export const dayFromToday = (days: number) => DateUtil.add(KovUser.serverNow(), days, 'd');

/** From 30 days ago to 30 days ahead. */
export const aroundToday = (): Period => ({ initialDate: dayFromToday(-30), finalDate: dayFromToday(30) });

export const debitPeriod = ({ initialDate, finalDate }: Period): DebitPeriod => ({
  dataInicio: DateUtil.format(initialDate),
  dataFim: DateUtil.format(finalDate),
});
