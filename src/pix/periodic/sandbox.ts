import { DateUtil } from '@/core/date';
import { repetitionOf } from '@/journeys/series/series';
import { ANY, type Answer, answer, type Bank, type Customer, type MenuEntry, reais, refuse } from '@/sandbox';
import { endSeries, payments } from '../payment/sandbox';
import { cancelPixSeries, listPeriodicPix } from './operations';

const waitingTransfers = (bank: Bank, customer: Customer) =>
  [...payments(bank).values()]
    .flatMap(({ series, ...transfer }) =>
      series && transfer.scheduled && transfer.from.owner === customer ? { ...transfer, series } : [],
    )
    .sort((one, other) => one.day.getTime() - other.day.getTime());

export const answers: Answer[] = [
  answer(listPeriodicPix, ({ bank, customer }) => ({
    listaPixPeriodicos: waitingTransfers(bank, customer).map(({ amount, payee, day, endToEndId, series }) => ({
      valor: reais(amount),
      nomeRecebedor: payee.name,
      nomeInstituicao: payee.bank,
      dataLiquidacao: DateUtil.format(day, 'DD/MM/YYYY'),
      dataDocumento: DateUtil.format(day, 'DD/MM/YYYY'),
      codigoIdentificador: endToEndId,
      dadosRecorrentePeriodicidade: series.frequency,
      dadosRecorrenteDataFim: repetitionOf(series.firstDay, series.frequency, series.count).lastDay,
    })),
  })),
  answer(
    cancelPixSeries,
    ({ body, bank, customer }) => {
      const transfer = waitingTransfers(bank, customer).find(({ endToEndId }) => endToEndId === body.identificadorBacen);
      const isMeant =
        transfer && reais(transfer.amount) === body.valor && DateUtil.format(transfer.day, 'DDMMYYYY') === body.dataPagamento;
      if (!isMeant) throw refuse(422, 'Este Pix não está mais agendado');
      endSeries(bank, transfer.series.id);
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
