import { gateway } from '@/core/request';

// Amounts are numbers in reais, dates are "DD/MM/YYYY".
export const obr = gateway('obr-dda');

/** Creates a PDF of a receipt from another answer, in Base64. */
export const getReceiptPDF = obr.post<{ comprovante: string }, { comprovante: string }>('v1/comprovante/comprovantePDF', {
  empty: 'O comprovante ainda não está pronto. Tente de novo em instantes.',
});
