import type { Navigation } from '@/core/navigation';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { showDocument } from '@/journeys/documents/showDocument';
import { run } from '@/journeys/task/run';
import type { DocumentToRead } from '@/journeys/terms/ReadAndAccept';
import { trackingFor } from './figures';
import { getGeneralClauses, getSpecificClauses } from './operations';
import type { Pdf, ProposalDetails } from './records';
import { ErrorSheets, newsOf } from './sheets';

type Financed = Pick<ProposalDetails, 'isNewVehicle'>;

function clauses(name: string, load: () => Promise<Pdf>, financed: Financed, navigation: Navigation): DocumentToRead {
  const file = { fileName: `${name}.pdf`, trackingOptions: trackingFor(financed).trackingOptions };
  // If loading fails, the result waits for the retry, so that a document read after the retry counts as read.
  const open = () =>
    new Promise<boolean>((resolve) => {
      const fail = (failure: Error) =>
        tellInSheet(newsOf({ id: ErrorSheets.CLAUSES, navigation }, failure, () => resolve(open())));
      void run(load, fail).then((pdf) => pdf && resolve(showDocument(pdf.content, file, navigation)));
    });
  return { id: name, name, open };
}

export const generalClauses = (financed: Financed, navigation: Navigation) =>
  clauses('Cláusulas gerais', () => getGeneralClauses(), financed, navigation);

export const specificClauses = (details: ProposalDetails, navigation: Navigation) =>
  clauses('Cláusulas específicas', () => getSpecificClauses({ proposalNumber: details.proposalNumber }), details, navigation);
