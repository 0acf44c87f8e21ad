import { KovError } from '@/core/errors';
import { service } from '@/core/request';
import type { StatementRecord } from './types';

const statements = service('ServicoExtratoCC');

const UNREADABLE = 'O extrato não está disponível agora. Tente de novo em instantes.';

function read({ servicoExtratoCC }: { servicoExtratoCC?: StatementRecord }): StatementRecord {
  // Without this check, such an answer would look like a month without entries.
  if (!servicoExtratoCC) throw new KovError(UNREADABLE);
  return servicoExtratoCC;
}
const statementOf = <Q>(path: string) => statements.post<Q, StatementRecord, Parameters<typeof read>[0]>(path, { read });

/** "MMYYYY", by default the current month. */
type OfMonth = { mesAno?: string };

export const consultPeriodChecking = statementOf<OfMonth>('extratoPeriodo');
export const consultPeriodSavings = statementOf<OfMonth>('extratoPoupancaPeriodo');
export const ConsultPeriodSalary = statementOf<OfMonth>('extratoContaSalarioPeriodo');
export const consultAccountStatementV5 = statementOf<{ abrangencia: number }>('extratoV5');
export const LAST_30_DAYS = { abrangencia: 30 };

/** Makes the bank update the month's scheduled entries. They are then part of the statement. */
export const consultPeriodFutureRelease = statements.post<{ mesAno: string }>('lancamentosFuturosPeriodo');
