import { opening } from '../../core/operations';

export const listSkippableDocuments = opening.post<
  { indicadorSimplara: boolean },
  { items?: { nomeDocumento: string; textoDocumento?: string }[] }
>('v1/documento/dispensaveis');

export interface Refusals {
  listaOcorrencia?: { codigoDocumento: number | string; motivoRecusa: string }[];
}

export const listRefusalReasons = opening.post<{ numeroProtocoloEntrega?: number }, Refusals>('v1/documento/motivos-devolucao');
