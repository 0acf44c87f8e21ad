import { onlyDigits } from '@/core/text';

/** "61999990000" becomes "(61) *****-0000". Returns "" if the number is too short. */
export function maskPhone(phone: string | number): string {
  const text = onlyDigits(phone);
  if (text.length < 8) return '';
  return `(${text.slice(0, 2)}) ${'*'.repeat(text.length - 6)}-${text.slice(-4)}`;
}
