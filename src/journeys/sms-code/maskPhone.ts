/** "61999990000" becomes "(61) *****-0000", and so does "61*****0000" from the bank. Returns "" if the number is too short. */
export function maskPhone(phone: string | number): string {
  const text = String(phone).replace(/[^\d*]/g, '');
  if (text.length < 8) return '';
  return `(${text.slice(0, 2)}) ${'*'.repeat(text.length - 6)}-${text.slice(-4)}`;
}
