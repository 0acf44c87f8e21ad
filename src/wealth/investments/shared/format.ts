export { inReais as formatCurrencyBRL } from '@/core/text';

// The investment systems send amounts in reais, and dates with dots. Screens and drafts use cents.

export const WIRE_DAY = 'DD.MM.YYYY';
