import type { Navigation } from '@/core/navigation';
import { receiptDocument } from '@/journeys/documents/showDocument';
import { rotulosNow } from '../../frame/store';
import { downloadComprovanteTransferenciaPDF, type Transfer } from '../operations';
import { receiptTitle } from './scheduled';

/** The receipt of the transfer with this number, as a PDF that can be saved and shared. */
export const receiptOfTransfer = (textoReferencia: string, transfer: Transfer, navigation: Navigation) =>
  receiptDocument(
    () => downloadComprovanteTransferenciaPDF({ textoReferencia }),
    {
      title: receiptTitle(transfer, rotulosNow()),
      fileName: `${textoReferencia}.pdf`,
      rigthButtonLabel: rotulosNow().salvarOuCompartilhar,
    },
    navigation,
  );
