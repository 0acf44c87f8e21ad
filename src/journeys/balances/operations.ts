import { service } from '@/core/request';
import type { BalanceAnswer, FutureEntry } from './types';

const balance = service('ServicoSaldo');

export const findBalances = balance.post<void, BalanceAnswer>('saldosDisponiveis');
/** "1.234,56" */
export const findCompanyBalance = balance.post<void, { servicoSaldo?: { saldo?: string } }>('saldoContaCorrente');

/** The order in which investments are redeemed: ten places, "0" in the empty ones. */
export const saveWithdrawalOrder = balance.post<{ regua: string[] }>('alterarReguaResgate');

/** The day on which the customer's month begins. */
export const saveFinancialDay = balance.post<{ diaInicioMes: number }>('alterarDiaInicioMes');

const future = service('ServicoLancamentosFuturos');

export const findFutureEntries = future.post<void, { lancamentosfuturosreact?: { lancamentosFuturos?: FutureEntry[] } }>(
  'lancamentosFuturosReact',
);
export const findCompanyFutureBalance = future.post<void, { servicoSaldo?: { saldo?: string } }>('saldoLancamentosFuturos');
