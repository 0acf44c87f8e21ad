import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { rotulosNow } from '../../frame/store';
import { downloadComprovanteTransferenciaPDF } from '../operations';

/** Opens the receipt as a PDF, which can be saved and shared. */
export const showReceiptFile = (textoReferencia: string, navigation: Navigation) =>
  showDocument(
    () => downloadComprovanteTransferenciaPDF({ textoReferencia }),
    {
      title: rotulosNow().comprovante,
      fileName: `${textoReferencia}.pdf`,
      rigthButtonLabel: rotulosNow().salvarOuCompartilhar,
    },
    navigation,
  );
