import { inReais, Money } from '@/core/text';

// The investment systems send amounts in reais, and dates with dots. Screens and drafts use cents.

export const WIRE_DAY = 'DD.MM.YYYY';

export const toReais = Money.reais;

export const formatCurrencyBRL = inReais;
