/*
 * Fetches a receipt as a Base64 PDF and opens sharing under a name that starts with the server's
 * time. If fetching fails, nothing is shared and the caller gets the error.
 */
import { DateUtil } from '@/core/date';
import { KovShare } from '@/core/files';
import { KovUser } from '@/core/user';
import { getReceiptPDF } from './operations';

export async function sharePDF(name: string, reference: string): Promise<void> {
  const { comprovante } = await getReceiptPDF({ comprovante: reference });
  const fileName = `${DateUtil.format(KovUser.serverNow(), 'YYYYMMDDhhmmss')}_${name}`;
  await KovShare.shareBase64({ base64Content: comprovante, fileName, mimetype: 'application/pdf' });
}
