import { KovError } from '@/core/errors';
import { service } from '@/core/request';
import type { StatementRecord } from './types';

const statements = service('ServicoExtratoCC');

const UNREADABLE = 'O extrato não está disponível agora. Tente de novo em instantes.';

function read({ servicoExtratoCC }: { servicoExtratoCC?: StatementRecord }): StatementRecord {
  // Taken for a statement, such an answer would say that nothing has happened on the account.
  if (!servicoExtratoCC) throw new KovError(UNREADABLE);
  return servicoExtratoCC;
}
const statementOf = <Q>(path: string) => statements.post<Q, StatementRecord, Parameters<typeof read>[0]>(path, { read });

/** "MMYYYY". Without it, the current month. */
type OfMonth = { mesAno?: string };

export const consultPeriodChecking = statementOf<OfMonth>('extratoPeriodo');
export const consultPeriodSavings = statementOf<OfMonth>('extratoPoupancaPeriodo');
export const ConsultPeriodSalary = statementOf<OfMonth>('extratoContaSalarioPeriodo');
export const consultAccountStatementV5 = statementOf<{ abrangencia: number }>('extratoV5');
export const LAST_30_DAYS = { abrangencia: 30 };

/** Lets the bank bring the month's future entries up to date. They come with the statement. */
export const consultPeriodFutureRelease = statements.post<{ mesAno: string }>('lancamentosFuturosPeriodo');
