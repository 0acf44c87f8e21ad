import { gateway, service } from '@/core/request';
import type { BalanceAnswer, FutureEntry } from './types';

const codeOf = (code?: number) => (code === undefined ? code : Number(code)) as number;

/** Accounts are found by the codes of their types. If these arrive as texts, the customer would have no balance. */
function read(answer: BalanceAnswer): BalanceAnswer {
  const groups = answer.servicoSaldo?.gruposSaldos;
  for (const group of Array.isArray(groups) ? groups : []) {
    group.codigoTipo = codeOf(group.codigoTipo);
    for (const entry of Array.isArray(group.saldos) ? group.saldos : []) entry.tipo = codeOf(entry.tipo);
  }
  return answer;
}

export const requestBalance = gateway('sol-saldo-extrato').post<void, BalanceAnswer, BalanceAnswer>('v3/saldo/consulta', {
  read,
});

const balance = service('ServicoSaldo');

/** Payments use an older service to find out which accounts can pay: this one for persons, the next one for companies. */
export const findBalances = balance.post<void, BalanceAnswer, BalanceAnswer>('saldosDisponiveis', { read });
export const findCompanyBalance = balance.post<void, BalanceAnswer, BalanceAnswer>('saldoContaCorrente', { read });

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
