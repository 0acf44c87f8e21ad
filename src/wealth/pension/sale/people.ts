import { optional } from '@/core/query';
import { formatCpf } from '@/core/text';
import { KovUser } from '@/core/user';
import { getSummaryData } from './operations';

/** The age in years for a date of birth "DD/MM/YYYY". */
export function getYear(birthDay: string, today = KovUser.serverNow()): number {
  const [day, month, year] = birthDay.split('/').map(Number);
  const isAhead = new Date(today.getFullYear(), month - 1, day) > today;
  return Math.max(0, today.getFullYear() - year - Number(isAhead));
}

/** Without initials. "Costa e Silva" is a surname. */
export function isFullName(name: string): boolean {
  const parts = name
    .trim()
    .replace(/ e (?=\S)/gi, ' ')
    .split(' ');
  return parts.length >= 2 && parts.every((part) => part.length > 1);
}

/** The customer's lines on a receipt, which can also be opened without them. */
export async function customerOnReceipt() {
  const { nome, cpf } = (await optional(getSummaryData())) ?? { nome: '', cpf: '' };
  return { name: nome, cpf: formatCpf(cpf) };
}
