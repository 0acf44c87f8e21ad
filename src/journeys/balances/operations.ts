import { gateway, service } from '@/core/request';
import { compareCodes } from '@/core/text';
import { EMPTY_FUTURE_STATEMENT_DATE } from './future';
import type { BalanceAnswer, FutureEntry } from './types';

export const requestBalance = gateway('sol-saldo-extrato').post<void, BalanceAnswer>('v3/saldo/consulta');

const balance = service('ServicoSaldo');

/** Payments use an older service to find out which accounts can pay: this one for persons, the next one for companies. */
export const findBalances = balance.post<void, BalanceAnswer>('saldosDisponiveis');
export const findCompanyBalance = balance.post<void, BalanceAnswer>('saldoContaCorrente');

/** The day on which the customer's month begins. */
export const saveFinancialDay = balance.post<{ diaInicioMes: number }>('alterarDiaInicioMes', { changes: true });

const future = service('ServicoLancamentosFuturos');

/** Entries without a date come last. */
const sortable = ({ data }: FutureEntry) => (data === EMPTY_FUTURE_STATEMENT_DATE ? '9' : data.split('/').reverse().join(''));

/** What is scheduled, beginning with the next entry. */
export const findFutureEntries = future.post<
  void,
  FutureEntry[],
  { lancamentosfuturosreact: { lancamentosFuturos?: FutureEntry[] } }
>('lancamentosFuturosReact', {
  empty: 'Os lançamentos futuros estão indisponíveis no momento.',
  read: ({ lancamentosfuturosreact: { lancamentosFuturos = [] } }) =>
    [...lancamentosFuturos].sort((one, other) => compareCodes(sortable(one), sortable(other))),
});
export const findCompanyFutureBalance = future.post<void, BalanceAnswer>('saldoLancamentosFuturos');
