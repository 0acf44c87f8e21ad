import { gateway, listIn, withMembers } from '@/core/request';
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

/** The bank may have other names for what it tells about a request. */
const requestIn = withMembers({
  dataSolicitacao: /^data/i,
  textoEstado: /^(texto|nome|descricao).*(estado|situacao)/i,
  indicadorResultado: /^indicador.*(resultado|resposta)/i,
});

export const findRequests = privacy.get<void, PrivacyRequest[], Record<string, PrivacyRequest[]>>('v1/requisicao/listar', {
  read: (answer) => listIn(answer).map(requestIn),
});
export const requestData = privacy.post<{ codigoTipoAtendimento: RequestKind }, { numeroProtocolo: string }>(
  'v1/requisicao/incluir',
  { signed: true },
);
export const readResult = privacy.get<
  { numeroProtocolo: string },
  { nomeArquivo: string; tipoArquivo: string; conteudoBase64: string },
  object
>('v1/requisicao/{numeroProtocolo}/resultado', {
  empty: 'O resultado ainda não está pronto.',
  read: withMembers({ nomeArquivo: /^nome/i, tipoArquivo: /^(tipo|mime)/i, conteudoBase64: /base64|conteudo/i }),
});

export const findTreatments = privacy.get<{ codigoFiltro: number }, Treatment[], Record<string, Treatment[]>>(
  'v1/tratamento/listar',
  { read: listIn },
);
export const oppose = privacy.post<
  { codigoPedido: number; numeroProtocoloTratamento: string; textoMotivo: string },
  { numeroProtocolo: string }
>('v1/oposicao/incluir', { signed: true });
