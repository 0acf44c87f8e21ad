import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { getHelpText } from './operations';

/** Opens a manual or the terms by their code. */
export const openHelpDocument = (codigoIdentificadorAjuda: string, fileName: string, navigation: Navigation) =>
  showDocument(async () => (await getHelpText({ codigoIdentificadorAjuda })).textoAjuda, { fileName }, navigation);
