/*
 * Defines the request that looks up a survey by protocol number.
 */
import { opening } from '../core/operations';

export const findSurvey = opening.post<{ numeroProtocoloSolicitacaoConta?: number }, { url?: string }>('v1/pesquisa/consultar');
