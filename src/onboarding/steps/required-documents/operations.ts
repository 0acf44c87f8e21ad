/*
 * Two requests about documents: which ones may be left out, and why some were returned. The first
 * unwraps `items`, so its callers get an array even if the field is absent.
 */
import { mayFindNothing } from '@/core/request';
import { opening } from '../../core/operations';

interface SkippableDocument {
  nomeDocumento: string;
  textoDocumento: string;
}

export const listSkippableDocuments = opening.post<
  { indicadorSimplara: boolean },
  SkippableDocument[],
  { items?: SkippableDocument[] }
>('v1/documento/dispensaveis', { read: ({ items = [] }) => items });

export interface Refusals {
  listaOcorrencia?: { codigoDocumento: number; motivoRecusa: string }[];
}

/**
 * Finding nothing is an accepted outcome here, so callers must cope without a list of reasons.
 */
export const listRefusalReasons = opening.post<{ numeroProtocoloEntrega?: number }, Refusals>(
  'v1/documento/motivos-devolucao',
  mayFindNothing,
);
