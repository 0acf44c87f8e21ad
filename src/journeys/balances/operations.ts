import { gateway, service } from '@/core/request';
import type { BalanceAnswer, FutureEntry } from './types';

/** Accounts are found by the codes of their types, and investments by their own. */
const entry = { tipo: Number, codigo: String, identifierResgate: String };
const codes = { kinds: { servicoSaldo: { gruposSaldos: [{ codigoTipo: Number, saldos: [entry] }] } } } as const;

export const requestBalance = gateway('sol-saldo-extrato').post<void, BalanceAnswer>('v3/saldo/consulta', codes);

const balance = service('ServicoSaldo');

/** Payments use an older service to find out which accounts can pay: this one for persons, the next one for companies. */
export const findBalances = balance.post<void, BalanceAnswer>('saldosDisponiveis', codes);
export const findCompanyBalance = balance.post<void, BalanceAnswer>('saldoContaCorrente', codes);

/** The order in which investments are redeemed. It always has ten entries, and "0" means empty. */
export const saveWithdrawalOrder = balance.post<{ regua: string[] }>('alterarReguaResgate', { changes: true });

/** The day on which the customer's month begins. */
export const saveFinancialDay = balance.post<{ diaInicioMes: number }>('alterarDiaInicioMes', { changes: true });

const future = service('ServicoLancamentosFuturos');

export const findFutureEntries = future.post<void, { lancamentosfuturosreact?: { lancamentosFuturos?: FutureEntry[] } }>(
  'lancamentosFuturosReact',
  // An empty answer doesn't mean that there are no entries.
  { empty: 'Os lançamentos futuros estão indisponíveis no momento.' },
);
export const findCompanyFutureBalance = future.post<void, BalanceAnswer>('saldoLancamentosFuturos');
