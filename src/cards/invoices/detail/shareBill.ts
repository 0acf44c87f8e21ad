import { KovShare } from '@/core/files';
import { run } from '@/journeys/task/run';
import { type BillKey, keyOfBill } from '../model';
import { requestDownloadFatura } from '../model/operations';

/** Opens the phone's share sheet with the invoice as a PDF. */
export const shareBill = (bill: BillKey) =>
  run(async () => {
    const { base64Pdf: base64Content } = await requestDownloadFatura(keyOfBill(bill));
    await KovShare.shareFileBase64({
      base64Content,
      fileName: 'Extrato Fatura Kov.pdf',
      mimetype: 'application/pdf',
      isLocal: true,
    });
  });
