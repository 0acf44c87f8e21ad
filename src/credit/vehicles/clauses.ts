/*
 * Turns the general and the specific clauses of a financing into documents that can be listed by
 * name and opened on demand. Both go through `clauses`, which differs only in the name and the
 * request it is given.
 */
import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import type { DocumentToRead } from '@/journeys/terms/ReadAndAccept';
import { trackingFor } from './figures';
import { getGeneralClauses, getSpecificClauses } from './operations';
import type { Pdf, ProposalDetails } from './records';

type Financed = Pick<ProposalDetails, 'isNewVehicle'>;

/**
 * `load` runs when the document is opened, not when the list is built, so drawing a screen
 * requests no PDF. The name serves as the id and the file name, too.
 */
function clauses(name: string, load: () => Promise<Pdf>, financed: Financed, navigation: Navigation): DocumentToRead {
  const file = { fileName: `${name}.pdf`, trackingOptions: trackingFor(financed).trackingOptions };
  return { id: name, name, open: () => showDocument(async () => (await load()).content, file, navigation) };
}

export const generalClauses = (financed: Financed, navigation: Navigation) =>
  clauses('Cláusulas gerais', () => getGeneralClauses(), financed, navigation);

export const specificClauses = (details: ProposalDetails, navigation: Navigation) =>
  clauses('Cláusulas específicas', () => getSpecificClauses({ proposalNumber: details.proposalNumber }), details, navigation);
