import { listIn, withText } from '@/core/request';
import { opening } from '../../core/operations';

interface SkippableDocument {
  nomeDocumento: string;
  textoDocumento?: string;
}

/** The bank may also describe all of them in a single text. */
export const listSkippableDocuments = opening.post<
  { indicadorSimplara: boolean },
  SkippableDocument[],
  { items?: SkippableDocument[] }
>('v1/documento/dispensaveis', {
  read(answer) {
    const listed = listIn(answer);
    return (listed.length > 0 ? listed : [answer]).map(withText('nomeDocumento')).filter(({ nomeDocumento }) => nomeDocumento);
  },
});

export interface Refusals {
  listaOcorrencia?: { codigoDocumento: number | string; motivoRecusa: string }[];
}

export const listRefusalReasons = opening.post<{ numeroProtocoloEntrega?: number }, Refusals>('v1/documento/motivos-devolucao');
