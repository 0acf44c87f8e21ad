import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { capitalizeWithExceptions, Money } from '@/core/text';
import { defineRecords } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { UNIDENTIFIED } from '../cancellation/cancelPayment';
import type { PixIdentity } from '../cancellation/cancelSeries';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES } from '../shared/tables';
import { PixStatementStore } from '../statement/entries';
import { listPeriodicPix, type PixPeriodicRecord } from './operations';

export const periodicPix = defineRecords({
  idOf: (record: PixPeriodicRecord) => JSON.stringify(record),
  /** The bank sends everything in one page. If the caller has already loaded it, no request is needed. */
  loadPage: async (given: PixPeriodicRecord[] | undefined) => ({
    records: given ?? (await listPeriodicPix()).listaPixPeriodicos ?? [],
  }),
});

export const payeeOf = ({ nomeRecebedor }: PixPeriodicRecord) => capitalizeWithExceptions(nomeRecebedor);

export const grouping = byMonth(({ dataLiquidacao }: PixPeriodicRecord) => DateUtil.format(dataLiquidacao, 'YYYY-MM-DD'));

export const search: Search<PixPeriodicRecord> = {
  placeholder: 'Busque por título ou valor',
  textsOf: ({ nomeRecebedor }) => [nomeRecebedor],
  figuresOf: ({ valor, dataLiquidacao }) => [Money.format(Money.cents(valor)), dataLiquidacao],
};

/** The bank may list a payment without its identifier. The Pix statement always has it. */
export async function identify(record: PixPeriodicRecord): Promise<PixIdentity> {
  const { valor, dataLiquidacao, dataDocumento: date = dataLiquidacao, codigoIdentificador } = record;
  const amount = Money.cents(valor);
  if (codigoIdentificador) return { amount, date, endToEndId: codigoIdentificador };
  const sameIn = async (month?: string) =>
    (await PixStatementStore.loadPage({}, month)).records.filter(
      ({ codigoEstadoPagamento, valor: sum, timestamp, complemento }) =>
        codigoEstadoPagamento === states.AGENDADO.code &&
        Money.cents(sum) === amount &&
        DateUtil.format(timestamp, DATES.DATE) === dataLiquidacao &&
        capitalizeWithExceptions(complemento) === payeeOf(record),
    );
  // The current month may include all scheduled payments. If it doesn't, they are in their own months.
  const current = await sameIn();
  const [found, another] = current.length > 0 ? current : await sameIn(DateUtil.format(dataLiquidacao, 'YYYY-MM'));
  const endToEndId = found?.codigo || found?.codigoIdentificadorPagamento;
  if (!endToEndId || another) throw new KovError(UNIDENTIFIED);
  return { amount, date, endToEndId };
}
