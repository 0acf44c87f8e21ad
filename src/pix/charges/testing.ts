/*
 * Builds sample drafts for tests: aCharge starts from a real new draft and lets the caller
 * override parts, and the other two helpers supply such parts.
 */
import { Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { type DueDate, NO_PAYER } from './charge';
import { newCharge, type PixRequestParams } from './wizard/draft';

/** R$ 100,00 for a single payment, to one of Marina's keys. */
export const aCharge = (changes: Partial<PixRequestParams> = {}): PixRequestParams => ({
  ...newCharge({}),
  key: 'marina@exemplo.com.br',
  value: Money.cents(100),
  isSinglePayment: true,
  ...changes,
});

export const owedBy = (payerIdentifier: string) => ({ payer: { ...NO_PAYER, payerIdentifier } });

/**
 * Without lastDay the charge can't be paid once it's overdue; dueIn(3, 9) allows six more days.
 */
export const dueIn = (days: number, lastDay?: number): DueDate => ({
  expirationDate: bankDay(days),
  terminationDate: lastDay ? bankDay(lastDay) : null,
  canPayAfterExpiration: lastDay !== undefined,
  taxValue: 0.9,
  fineValue: 2,
});
