/*
 * Requests a receipt once and hands out its text at once, its files on demand. A missing text
 * becomes an empty string, but a missing file throws when it is asked for.
 */
import { KovError } from '@/core/errors';
import type { Receipt } from '@/journeys/receipt/receipt';
import { loadDocument } from '@/ui-kit/document/load-document';
import type { PaymentQuery } from '../remittances/record/types';
import { getReceipt } from './operations';

export async function receiptOf(payment: PaymentQuery): Promise<Receipt> {
  const { texto = '', imagem, pdf } = await getReceipt(payment);
  return {
    text: texto,
    async file(type) {
      const file = type === 'pdf' ? pdf : imagem;
      if (!file) throw new KovError('O banco não enviou o comprovante neste formato.');
      // Base64 has no colon, so '://' can only mean an address.
      return file.includes('://') ? loadDocument(file) : file;
    },
  };
}
