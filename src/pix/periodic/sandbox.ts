/*
 * Answers the list of recurring Pix from the sandbox's transfers. The customer's scheduled
 * transfers are selected first, then each is matched with its series, and those without one drop
 * out. `seriesOf` hides whether a series comes from the sample data or from a later payment, and
 * also returns the function that ends it.
 */
import { DateUtil } from '@/core/date';
import { RepetitionFrequency, repetitionOf } from '@/journeys/series/series';
import { type Answer, answer, type Bank, type Customer, endWeekly, type MenuEntry, reais } from '@/sandbox';
import { endSeries } from '../payment/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { isInUse, type Transfer, transfers } from '../statement/transfers/sandbox';
import type { PixPeriodicRecord } from './operations';
import { listPeriodicPix } from './operations';

/** Series exist in the sample data and in payments made since. This finds the repetition and the way to cancel it for both. */
export function seriesOf(bank: Bank, { endToEndId, series }: Transfer) {
  // A payment made since carries its series, and the last day is worked out from the first day,
  // the frequency and the count.
  if (series) {
    const { lastDay } = repetitionOf(series.firstDay, series.frequency, series.count);
    return { frequency: series.frequency, lastDay, end: () => endSeries(bank, series.id) };
  }
  // Sample transfers are matched by identifier. One that doesn't repeat gives undefined, which
  // callers must expect.
  const past = bank.pastPix.find((pix) => pix.endToEndId === endToEndId);
  if (!past?.weekly) return undefined;
  // The last entry gives the end of the series, so the entries have to be in order of date.
  const { date } = past.weekly[past.weekly.length - 1];
  return { frequency: RepetitionFrequency.WEEKLY, lastDay: DateUtil.format(date), end: () => endWeekly(past) };
}

const sentIn = (state: { code: number }, bank: Bank, customer: Customer) =>
  transfers(bank).filter((transfer) => transfer.state === state.code && isInUse(customer, transfer.payer.account));

/**
 * Returns a list of one record or none, so that `flatMap` can leave out transfers that don't
 * repeat.
 */
function recordOf(bank: Bank, transfer: Transfer): PixPeriodicRecord[] {
  const { amount, payee, moment, endToEndId } = transfer;
  const series = seriesOf(bank, transfer);
  if (!series) return [];
  const record = {
    valor: reais(amount),
    nomeRecebedor: payee.name,
    nomeInstituicao: payee.bank,
    dataLiquidacao: DateUtil.format(moment),
    dataDocumento: DateUtil.format(moment),
    codigoIdentificador: endToEndId,
    dadosRecorrentePeriodicidade: series.frequency,
    dadosRecorrenteDataFim: series.lastDay,
  };
  return [record];
}

/**
 * Reversing is harmless to the bank's data, since `filter` in `sentIn` has made a new array.
 */
export const answers: Answer[] = [
  answer(listPeriodicPix, ({ bank, customer }) => ({
    listaPixPeriodicos: sentIn(states.AGENDADO, bank, customer)
      .reverse()
      .flatMap((transfer) => recordOf(bank, transfer)),
  })),
];

export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 60,
    text: 'Pix periódicos',
    screen: 'PixPeriodicTransactions',
    description: 'Pix agendados que se repetem',
    kinds: ['PF', 'YOUTH'],
  },
];
