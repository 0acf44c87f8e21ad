import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { run } from '@/journeys/task/run';
import type { DocumentToRead } from '@/journeys/terms/ReadAndAccept';
import { getGeneralClauses, getSpecificClauses } from './operations';
import type { Pdf } from './records';
import { ErrorSheets, showErrorSheet } from './sheets';

function clauses(name: string, load: () => Promise<Pdf>, navigation: Navigation): DocumentToRead {
  // If loading fails, the result waits for the retry, so that a document read after the retry counts as read.
  const open = () =>
    new Promise<boolean>((resolve) => {
      const fail = (failure: Error) => showErrorSheet({ id: ErrorSheets.CLAUSES, navigation }, failure, () => resolve(open()));
      void run(load, fail).then((pdf) => pdf && resolve(showDocument(pdf.content, { fileName: `${name}.pdf` }, navigation)));
    });
  return { id: name, name, open };
}

export const generalClauses = (navigation: Navigation) => clauses('Cláusulas gerais', () => getGeneralClauses(), navigation);

export const specificClauses = (proposalNumber: number, navigation: Navigation) =>
  clauses('Cláusulas específicas', () => getSpecificClauses({ proposalNumber }), navigation);
