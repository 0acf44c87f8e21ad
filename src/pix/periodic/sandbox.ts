import { DateUtil } from '@/core/date';
import { RepetitionFrequency, repetitionOf } from '@/journeys/series/series';
import { ANY, type Answer, answer, type Bank, type Customer, type MenuEntry, reais, refuse } from '@/sandbox';
import { cancelWaiting, endSeries } from '../payment/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { isSentBy, type Transfer, transfers } from '../statement/transfers/sandbox';
import type { PixPeriodicRecord } from './operations';
import { cancelSecuritySchedule, listPeriodicPix } from './operations';

const written = (day: Date) => DateUtil.format(day, 'DD/MM/YYYY');

/** How a series goes on and how it is ended, whether it is of the sample past or was made since. */
function seriesOf(bank: Bank, { endToEndId, series }: Transfer) {
  if (series) {
    const { lastDay } = repetitionOf(series.firstDay, series.frequency, series.count);
    return { frequency: series.frequency, lastDay, end: () => endSeries(bank, series.id) };
  }
  const all = bank.pastPix.find((pix) => pix.endToEndId === endToEndId)?.weekly;
  if (!all) return undefined;
  const end = () => {
    for (const { scheduled } of all) scheduled?.cancel();
  };
  return { frequency: RepetitionFrequency.WEEKLY, lastDay: written(all[all.length - 1].date), end };
}

const sentIn = (state: { code: number }, bank: Bank, customer: Customer) =>
  transfers(bank).filter((transfer) => transfer.state === state.code && isSentBy(customer, transfer));

function recordOf(bank: Bank, transfer: Transfer): PixPeriodicRecord[] {
  const { amount, payee, moment, endToEndId } = transfer;
  const series = seriesOf(bank, transfer);
  if (!series) return [];
  const record = {
    valor: reais(amount),
    nomeRecebedor: payee.name,
    nomeInstituicao: payee.bank,
    dataLiquidacao: written(moment),
    dataDocumento: written(moment),
    codigoIdentificador: endToEndId,
    dadosRecorrentePeriodicidade: series.frequency,
    dadosRecorrenteDataFim: series.lastDay,
  };
  return [record];
}

export const answers: Answer[] = [
  answer(listPeriodicPix, ({ bank, customer }) => ({
    listaPixPeriodicos: sentIn(states.AGENDADO, bank, customer)
      .reverse()
      .flatMap((transfer) => recordOf(bank, transfer)),
  })),
  answer(
    cancelSecuritySchedule,
    ({ body, bank, customer }) => {
      const isMeant = ({ endToEndId, amount, moment }: Transfer) =>
        endToEndId === body.identificadorBacen &&
        reais(amount) === body.valor &&
        DateUtil.format(moment, 'DDMMYYYY') === body.dataPagamento;
      if (sentIn(states.ANALISE_SEGURANCA, bank, customer).some(isMeant)) return cancelWaiting(bank, body.identificadorBacen);
      const transfer = sentIn(states.AGENDADO, bank, customer).find(isMeant);
      const series = transfer && seriesOf(bank, transfer);
      if (!series) throw refuse(422, 'Este Pix não está mais agendado');
      series.end();
    },
    { fields: { valor: ANY, dataPagamento: ANY, identificadorBacen: ANY } },
  ),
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
