import { KovUser } from '@/core/user';
import type { FundDetail } from '../operations';

/** A payment from another institution needs so many minutes to arrive. */
const TIME_LIMIT = 5;
const DAY = 24 * 60;
const BEHIND_UTC = 3 * 60;

/** The minute of the day in Brasília: by the bank's clock where the login has told it, never by the phone's time zone. */
export function bankMinute(): number {
  const now = KovUser.serverNow();
  if (KovUser.serverDate) return now.getHours() * 60 + now.getMinutes();
  return (now.getUTCHours() * 60 + now.getUTCMinutes() - BEHIND_UTC + DAY) % DAY;
}

/** Whether it is too late today. Nothing when the closing time, "17:00:00", can't be read. */
export function isTimeLimitExpired(closing: string | undefined, minute: number): boolean | undefined {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})/.exec(closing ?? '') ?? [];
  return hours === undefined ? undefined : Number(hours) * 60 + Number(minutes) - minute <= TIME_LIMIT;
}

/** Why another institution's money can't pay now. */
export function obstacleOf({ horarioMaximoAplicacao: closing }: FundDetail): string | undefined {
  const isExpired = isTimeLimitExpired(closing, bankMinute());
  if (isExpired === undefined) return 'Erro ao calcular tempo limite para investimento.';
  return isExpired ? 'O horário de hoje terminou. Volte amanhã ou use sua conta.' : undefined;
}
