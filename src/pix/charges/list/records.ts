/*
 * Supplies the lists of charges with records, grouping and search. The service answers by calendar
 * month, so the store numbers the months, fetches three at once and uses the next older month as
 * its cursor. Archived charges are included, and each screen filters them by isArchived. idOf must
 * stay the same for the store and for updates, since archiving finds its record by it.
 */
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { isYes, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { defineRecords, refusedPart } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { pixProfile } from '../../shared/profile';
import { DATES } from '../../shared/tables';
import { getTransactionsRequestsByDate, type PixChargeRecord } from '../operations';

/** Most customers have few charges, so a page contains several months. */
const MONTHS_IN_A_PAGE = 3;
/**
 * Counted from the starting month. If that is month M, the last page loads M-57 to M-59, and the
 * next cursor M-60 is no longer below the limit.
 */
const MONTHS_KEPT = 60;

/** Months are counted from the year 0, which makes it easy to go back. */
const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();
/**
 * Gives the first day of the month. 24000 is January 2000, and 23999 gives 1999 with remainder 11,
 * which is December, so going back across a new year needs no special case.
 */
const dateOf = (month: number) => new Date(Math.floor(month / 12), month % 12);

/**
 * Without a server date, a given date is only accepted for customers with older services.
 * Otherwise this throws before anything is requested. A given date takes precedence over the
 * server's time.
 */
function startOf(firstDateToSearch?: string): Date {
  // The older services need a date from the caller.
  const hasDate = KovUser.serverDate || (firstDateToSearch && pixProfile().hasOlderServices);
  if (!hasDate) throw new KovError('Não há cobranças disponíveis para consulta.', { nothingDone: true });
  return firstDateToSearch ? DateUtil.newDate(firstDateToSearch) : KovUser.serverNow();
}

/**
 * The number may arrive as a number or a string, so it is made a string to compare equal either
 * way.
 */
export const idOf = (charge: Pick<PixChargeRecord, 'codigoIdentificacaoSolicitacaoPagamento'>) =>
  String(charge.codigoIdentificacaoSolicitacaoPagamento);

export const createdAt = (charge: PixChargeRecord, pattern: string) =>
  DateUtil.format(charge.timestampCriacaoSolicitacaoPagamento, pattern);

export const isArchived = ({ indicadorSolicitacaoExcluido }: PixChargeRecord) => isYes(indicadorSolicitacaoExcluido);

/**
 * JavaScript counts months from 0 but the service from 1, hence the added 1.
 */
const loadMonth = async (day: Date): Promise<{ records: PixChargeRecord[]; refusal?: Error }> => ({
  records: await getTransactionsRequestsByDate({ mes: day.getMonth() + 1, ano: day.getFullYear() }),
});

/** The customer's charges including archived ones, newest first. With a timestamp, it starts there instead of today. */
export const PixChargeStore = defineRecords<PixChargeRecord, string | undefined, number>({
  idOf,
  async loadPage(firstDateToSearch, cursor) {
    const start = startOf(firstDateToSearch);
    const first = cursor ?? monthOf(start);
    const months = Array.from({ length: MONTHS_IN_A_PAGE }, (_, back) => dateOf(first - back));
    // Each month catches its own failure, so one refused month doesn't discard the other two. The
    // results keep the order of the months, newest first, whichever answer arrives first.
    const lists = await Promise.all(months.map((day) => loadMonth(day).catch(refusedPart)));
    // Only set for a given date. The months are fetched whole, so charges created after that day
    // are filtered out below. The days are compared as text, which needs a pattern that sorts by
    // year, month and day.
    const lastDay = firstDateToSearch && DateUtil.format(start, DATES.BASE_DATE);
    const next = first - MONTHS_IN_A_PAGE;
    return {
      records: lists
        .flatMap(({ records }) => records)
        .filter((charge) => !lastDay || createdAt(charge, DATES.BASE_DATE) <= lastDay),
      refusal: lists.find(({ refusal }) => refusal)?.refusal,
      next: monthOf(start) - next < MONTHS_KEPT ? next : undefined,
    };
  },
});

const search: Search<PixChargeRecord> = {
  placeholder: 'Busque por nome, data ou valor',
  // The month is written out so that its name can be found too. An amount of 12.5 can be found as
  // "12.5", "12,5" or in its formatted form, while a charge without an amount has no figures to
  // match.
  textsOf: (charge) => [charge.textoDescricaoSolicitacao, createdAt(charge, 'DD MMMM YYYY')],
  figuresOf: ({ valorSolicitacaoPagamento: value }) =>
    value ? [String(value), String(value).replace('.', ','), Money.format(Money.cents(value))] : [],
};

/** Shared by the lists of active and archived charges. */
export const chargeListProps = {
  grouping: byMonth((charge: PixChargeRecord) => charge.timestampCriacaoSolicitacaoPagamento),
  search,
  more: {
    label: 'Buscar cobranças mais antigas',
    hintOf: (month: number) => `De ${DateUtil.format(dateOf(month), 'MM/YYYY')} para trás`,
  },
};
