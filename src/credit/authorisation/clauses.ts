/*
 * Offers the general terms of credit contracts as a PDF, to be shared or shown on screen, and
 * decides from the adhesion answer whether a customer still has to agree to them. Sharing and
 * showing use the same loader and file name.
 */
import type { Navigation } from '@/core/navigation';
import { answerAtHand } from '@/core/query';
import { isYes } from '@/core/text';
import { sharePdf, showDocument } from '@/journeys/documents/showDocument';
import { trackingOf } from '../shared/events';
import { type Adhesion, adhesionContractGetGeneralClauses } from './operations';

const fileName = 'Cláusulas Gerais do Contrato.pdf';

export const clausesFile = () => answerAtHand(adhesionContractGetGeneralClauses);

export const shareClauses = () => sharePdf(clausesFile, fileName);

export const showClauses = (navigation: Navigation, line?: number) =>
  showDocument(clausesFile, { fileName, trackingOptions: trackingOf(line).trackingOptions }, navigation);

/** Customers who haven't agreed to the general terms must do so before signing any contract. */
export const needsClauses = ({ indicadorAssinaturaContrato }: Adhesion) => !isYes(indicadorAssinaturaContrato);
