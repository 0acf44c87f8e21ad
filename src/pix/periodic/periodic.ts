import { inReais, Money, StringUtil } from '@/core/text';
import { defineRecords } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { isoDay } from '../shared/customer';
import { listPeriodicPix, type PixPeriodicRecord } from './operations';

export const periodicPix = defineRecords({
  idOf: (record: PixPeriodicRecord) => JSON.stringify(record),
  /** The bank sends everything in one page. If the caller has already loaded it, no request is needed. */
  loadPage: async (given: PixPeriodicRecord[] | undefined) => ({
    records: given ?? (await listPeriodicPix())?.listaPixPeriodicos ?? [],
  }),
});

export const amountOf = ({ valor }: PixPeriodicRecord) => inReais(valor);
export const payeeOf = ({ nomeRecebedor = '' }: PixPeriodicRecord) => StringUtil.captilizeWithExceptions(nomeRecebedor);

export const grouping = byMonth(({ dataLiquidacao }: PixPeriodicRecord) => dataLiquidacao && isoDay(dataLiquidacao));

export const search: Search<PixPeriodicRecord> = {
  placeholder: 'Busque por título ou valor',
  textsOf: ({ nomeRecebedor }) => [nomeRecebedor],
  figuresOf: ({ valor, dataLiquidacao }) => [Money.format(Money.cents(valor)), dataLiquidacao],
};
