import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { getHelpText } from './operations';

/** A manual or the terms, by its code. */
export const openHelpDocument = (codigoIdentificadorAjuda: string, fileName: string, navigation: Navigation) =>
  showDocument(async () => (await getHelpText({ codigoIdentificadorAjuda })).textoAjuda, { fileName }, navigation);
