import { gateway } from '@/core/request';

export interface ServiceRating {
  /** The parameters that were passed to the screen. */
  [parameter: string]: unknown;
  quantidadeEstrela: number;
  listaMotivo: number[];
}

export const sendRating = gateway('sgw').post<ServiceRating, void>('v1/atendimento/avaliacao', { changes: true });
