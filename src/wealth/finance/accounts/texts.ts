/*
 * Words account numbers and balance times, with "-" for a missing branch or an unreadable time.
 */
import { DateUtil } from '@/core/date';
import { today } from '@/design-system/calendar/months';

interface AccountNumbers {
  branch?: number | string;
  number?: number | string;
  digit?: number | string;
}

/** "0123 • 45678-9", and the same for a screen reader. */
export function accountText({ branch, number, digit = '' }: AccountNumbers): { text: string; spoken: string } {
  // A branch of 0 counts as missing, because the account readers use 0 when there is none.
  const padded = branch ? String(branch).padStart(4, '0') : undefined;
  // Unlike a branch, a digit of 0 is real and is shown.
  const hasDigit = digit !== '';
  return {
    text: `${padded ? `${padded} • ` : '-'}${number || ''}${hasDigit ? `-${digit}` : ''}`,
    spoken:
      `${padded ? `Agência: ${padded}. ` : '-'}${number ? `Conta: ${number} ` : ''}${hasDigit ? `Dígito: ${digit}` : ''}`.trim(),
  };
}

/** Formats "2026-07-03-09:30:00" as "03/07, 09h30", or as "Hoje, 09h30" on the same day. */
export function getFormatedBalanceDate(stamp = '', now = today()): string {
  // Without a match, all parts are undefined. Seconds are ignored.
  const [, day, hour, minute] = /^(\d{4}-\d\d-\d\d)-(\d\d)\D(\d\d)/.exec(stamp) ?? [];
  return day ? `${day === now ? 'Hoje' : DateUtil.format(day, 'DD/MM')}, ${hour}h${minute}` : '-';
}
