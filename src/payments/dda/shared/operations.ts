import { gateway } from '@/core/request';

// Amounts are numbers in reais, and days "DD/MM/YYYY".
export const obr = gateway('obr-dda');

/** Draws the receipt that another answer has named. The PDF comes in Base64. */
export const getReceiptPDF = obr.post<{ comprovante: string }, { comprovante: string }>('v1/comprovante/comprovantePDF', {
  empty: 'O comprovante ainda não está pronto. Tente de novo em instantes.',
});
