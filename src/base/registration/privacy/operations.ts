/*
 * Declares the calls to the bank about personal data: listing and sending requests, reading a
 * result, listing the treatments and objecting to one. The screens, the sandbox and the tests all
 * refer to these same objects. The signed operations take the password as a second argument.
 */
import { gateway } from '@/core/request';
import type { RequestKind } from './texts';

export interface PrivacyRequest {
  numeroProtocolo: string;
  /** One of `TipoAtendimento`. Missing for objections. */
  codigoTipoAtendimento?: number;
  /** "DD/MM/YYYY" */
  dataSolicitacao: string;
  textoEstado: string;
  /** "S" if there is a result to look at. */
  indicadorResultado: 'S' | 'N';
}

/** A way in which the bank uses personal data. */
export interface Treatment {
  numeroProtocolo: string;
  descricaoTratamento: string;
}

const privacy = gateway('lgpd');

/**
 * The bank wraps the list in an object. If the member is missing, `read` turns that into an empty
 * list, so callers can map over it.
 */
export const findRequests = privacy.get<void, PrivacyRequest[], { listaRequisicao?: PrivacyRequest[] }>('v1/requisicao/listar', {
  read: ({ listaRequisicao = [] }) => listaRequisicao,
});
export const requestData = privacy.post<{ codigoTipoAtendimento: RequestKind }, { numeroProtocolo: string }>(
  'v1/requisicao/incluir',
  { signed: true },
);
export const readResult = privacy.get<
  { numeroProtocolo: string },
  { nomeArquivo: string; tipoArquivo: string; conteudoBase64: string }
>('v1/requisicao/{numeroProtocolo}/resultado', { empty: 'O resultado ainda não está pronto.' });

export const findTreatments = privacy.get<{ codigoFiltro: number }, Treatment[], { listaTratamento?: Treatment[] }>(
  'v1/tratamento/listar',
  { read: ({ listaTratamento = [] }) => listaTratamento },
);
/**
 * `codigoPedido` is 0 for an objection and 1 for the review of a decision. The treatment is named
 * by its own `numeroProtocolo`, while the answer's `numeroProtocolo` is that of the new request.
 */
export const oppose = privacy.post<
  { codigoPedido: number; numeroProtocoloTratamento: string; textoMotivo: string },
  { numeroProtocolo: string }
>('v1/oposicao/incluir', { signed: true });
