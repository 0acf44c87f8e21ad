import { KovUser } from '@/core/user';

/** The age in years for a date of birth "DD/MM/YYYY". */
export function getYear(birthDay: string, today = KovUser.serverNow()): number {
  const [day, month, year] = birthDay.split('/').map(Number);
  const isAhead = new Date(today.getFullYear(), month - 1, day) > today;
  return Math.max(0, today.getFullYear() - year - Number(isAhead));
}

export function isFullName(name: string): boolean {
  const parts = name.trim().split(' ');
  return parts.length >= 2 && parts.every((part) => part.length > 1);
}
