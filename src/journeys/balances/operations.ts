import { gateway, service } from '@/core/request';
import type { BalanceAnswer, FutureEntry } from './types';

/** The balances of the account in use, a person's or a company's. */
export const requestBalance = gateway('sol-saldo-extrato').post<void, BalanceAnswer>('v3/saldo/consulta');

const balance = service('ServicoSaldo');

/** Payments ask the older service from where they can be made: this for a person, the next one for a company. */
export const findBalances = balance.post<void, BalanceAnswer>('saldosDisponiveis');
export const findCompanyBalance = balance.post<void, BalanceAnswer>('saldoContaCorrente');

/** The order in which investments are redeemed: ten places, "0" in the empty ones. */
export const saveWithdrawalOrder = balance.post<{ regua: string[] }>('alterarReguaResgate', { changes: true });

/** The day on which the customer's month begins. */
export const saveFinancialDay = balance.post<{ diaInicioMes: number }>('alterarDiaInicioMes', { changes: true });

const future = service('ServicoLancamentosFuturos');

export const findFutureEntries = future.post<void, { lancamentosfuturosreact?: { lancamentosFuturos?: FutureEntry[] } }>(
  'lancamentosFuturosReact',
  // No answer is not the same as no entries.
  { empty: 'Os lançamentos futuros estão indisponíveis no momento.' },
);
export const findCompanyFutureBalance = future.post<void, BalanceAnswer>('saldoLancamentosFuturos');
