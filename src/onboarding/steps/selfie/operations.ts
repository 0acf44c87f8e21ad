/*
 * Declares the selfie step's two requests: the tips to show, and the count of active registrations
 * for a protocol number.
 */
import { opening } from '../../core/operations';
import type { GuidanceItem } from '../personal/operations';

export const listSelfieGuidelines = opening.post<void, { items?: GuidanceItem[] }>('v1/selfie/orientacoes');

export const checkDataPrev = opening.post<{ numeroProtocoloProduto?: number }, { quantidadeRegistroAtivo: number }>(
  'v1/cadastro/registros-ativos',
);
