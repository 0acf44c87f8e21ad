import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { answerAtHand } from '@/core/query';
import { isYes } from '@/core/text';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { sharePdf, showDocument } from '@/journeys/documents/showDocument';
import { run } from '@/journeys/task/run';
import { trackingOf } from '../shared/events';
import { type Adhesion, adhesionContractGetGeneralClauses } from './operations';

const fileName = 'Cláusulas Gerais do Contrato.pdf';

export const clausesFile = () => answerAtHand(adhesionContractGetGeneralClauses);

const tellFailure = (error: Error) =>
  tellInSheet({
    id: 'GENERAL_CLAUSES_PDF_ERROR',
    icon: 'ui-warning',
    title: 'Não foi possível obter as cláusulas',
    text: customerText(error),
  });

export async function shareClauses(): Promise<void> {
  const file = await run(clausesFile, tellFailure);
  if (file !== undefined) await sharePdf(file, fileName);
}

export const showClauses = (navigation: Navigation, line?: number) =>
  showDocument(clausesFile, { fileName, trackingOptions: trackingOf(line).trackingOptions }, navigation);

/** Customers who haven't agreed to the general terms must do so before signing any contract. */
export const needsClauses = ({ indicadorAssinaturaContrato }: Adhesion) => !isYes(indicadorAssinaturaContrato);
