import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { sharePdf, showDocument } from '@/journeys/documents/showDocument';
import { trackingOf } from '../shared/events';
import { type Adhesion, adhesionContractGetGeneralClauses } from './operations';

const fileName = 'Cláusulas Gerais do Contrato.pdf';

/** Fetched once; a failure isn't kept, so the next press tries again. */
const clausesFile = () =>
  queryClient.fetchQuery({
    queryKey: ['general clauses', 'file'],
    queryFn: () => adhesionContractGetGeneralClauses(),
    staleTime: Infinity,
  });

export const shareClauses = () => sharePdf(clausesFile, fileName);

export const showClauses = (navigation: Navigation, line?: number) =>
  showDocument(clausesFile, { fileName, trackingOptions: trackingOf(line).trackingOptions }, navigation);

/** The gate: whoever hasn't agreed to the general clauses goes through them before any contract. */
export const needsClauses = ({ indicadorAssinaturaContrato }: Adhesion) => indicadorAssinaturaContrato !== 'S';
