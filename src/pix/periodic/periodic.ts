import { DateUtil } from '@/core/date';
import { Money, StringUtil } from '@/core/text';
import { writeReais } from '@/journeys/amounts/amounts';
import { defineRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { today } from '../shared/customer';
import { DATES } from '../shared/tables';
import { listPeriodicPix, type PixPeriodicRecord } from './operations';

export const periodicPix = defineRecords({
  name: 'pix/periodic',
  idOf: (record: PixPeriodicRecord) => `${record.codigoIdentificador} ${record.dataLiquidacao}`,
  /** The bank gives all in one page. Whoever has them already needn't ask. */
  loadPage: async (given: PixPeriodicRecord[] | undefined) => ({
    records: given ?? (await listPeriodicPix())?.listaPixPeriodicos ?? [],
  }),
});

export const amountOf = ({ valor }: PixPeriodicRecord) => writeReais(Money.cents(valor));
export const payeeOf = ({ nomeRecebedor = '' }: PixPeriodicRecord) => StringUtil.captilizeWithExceptions(nomeRecebedor);

export const byMonth: Grouping<PixPeriodicRecord> = {
  keyOf: ({ dataLiquidacao = '' }) => dataLiquidacao.slice(3),
  titleOf({ dataLiquidacao }) {
    if (!dataLiquidacao) return '';
    const month = DateUtil.formatDate(dataLiquidacao, DATES.DATE, DATES.MONTH_TEXT);
    const year = dataLiquidacao.slice(-4);
    return month.charAt(0).toUpperCase() + month.slice(1) + (year === DateUtil.format(today(), 'YYYY') ? '' : ` de ${year}`);
  },
};

export const search: Search<PixPeriodicRecord> = {
  placeholder: 'Busque por título ou valor',
  textsOf: ({ nomeRecebedor }) => [nomeRecebedor],
  figuresOf: ({ valor, dataLiquidacao }) => [Money.format(Money.cents(valor)), dataLiquidacao],
};
