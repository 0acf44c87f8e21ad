import { KovUser } from '@/core/user';
import type { FundDetail } from '../operations';

/** The minutes that a payment from another institution needs to arrive. */
const TIME_LIMIT = 5;

export function bankMinute(): number {
  const now = KovUser.serverNow();
  return now.getHours() * 60 + now.getMinutes();
}

/** Returns true if it is too late for today, and undefined if the closing time ("17:00:00") can't be read. */
export function isTimeLimitExpired(closing: string | undefined, minute: number): boolean | undefined {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})/.exec(closing ?? '') ?? [];
  return hours === undefined ? undefined : Number(hours) * 60 + Number(minutes) - minute <= TIME_LIMIT;
}

/** Returns the reason why the customer can't pay from another institution right now. */
export function obstacleOf({ horarioMaximoAplicacao: closing }: FundDetail): string | undefined {
  const isExpired = isTimeLimitExpired(closing, bankMinute());
  if (isExpired === undefined) return 'Erro ao calcular tempo limite para investimento.';
  return isExpired ? 'O horário de hoje terminou. Volte amanhã ou use sua conta.' : undefined;
}
