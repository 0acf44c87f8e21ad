import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { rotulosNow } from '../../frame/store';
import { downloadComprovanteTransferenciaPDF, type Transfer } from '../operations';
import { receiptTitle } from './scheduled';

/** Opens the receipt of the transfer with this number as a PDF, which can be saved and shared. */
export const showReceiptFile = (textoReferencia: string, transfer: Transfer, navigation: Navigation) =>
  showDocument(
    () => downloadComprovanteTransferenciaPDF({ textoReferencia }),
    {
      title: receiptTitle(transfer, rotulosNow()),
      fileName: `${textoReferencia}.pdf`,
      rigthButtonLabel: rotulosNow().salvarOuCompartilhar,
    },
    navigation,
  );
