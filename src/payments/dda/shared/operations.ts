import { gateway } from '@/core/request';
import { NOT_READY } from '@/journeys/receipt/receipt';

// Amounts are numbers in reais, dates are "DD/MM/YYYY".
export const obr = gateway('obr-dda');

/** Creates a PDF of a receipt from another answer, in Base64. */
export const getReceiptPDF = obr.post<{ comprovante: string }, { comprovante: string }>('v1/comprovante/comprovantePDF', {
  empty: NOT_READY,
});
