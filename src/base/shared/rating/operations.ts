import { gateway } from '@/core/request';

export interface ServiceRating {
  /** What names the attendance, as the screen was given it. */
  [parameter: string]: unknown;
  quantidadeEstrela: number;
  listaMotivo: number[];
}

export const sendRating = gateway('sgw').post<ServiceRating, void>('v1/atendimento/avaliacao', { changes: true });
