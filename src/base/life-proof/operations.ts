import { gateway } from '@/core/request';

export const INDICADOR_SIM = 'S';
export const INDICADOR_NAO = 'N';

/** Codes of the bank's document system. */
export const FILE_TYPES = { document: 10, selfie: 12, microVideo: 14 } as const;

export interface ProtocolRequest {
  codigoIdentificacaoEntrega: number;
  codigoCliente: string;
  codigoClienteExecutante: string;
  /** The protocol that groups all files. It is missing in the request that creates it. */
  numeroProtocoloVinculador?: number;
  codigoTipoDocumento?: (typeof FILE_TYPES)[keyof typeof FILE_TYPES];
  nomeExtensao?: string;
  indicadorEnvioDossie?: 'S' | 'N';
}

interface ProtocolAnswer {
  beanProvaDeVida: {
    /** The protocol that groups all files. */
    numeroProtocoloVinculador?: number;
    /** The protocol of this file. */
    numeroProtocoloVinculado?: number;
  };
}

export interface FileRecord {
  /** Base64. */
  numeroBinarioFrenteArquivo: string;
  numeroTamanhoArquivoFrente?: number;
  numeroBinarioFundoArquivo?: string;
  numeroProtocoloIdentificadorDocumentoDigital: number;
}

interface DocumentKind {
  codigoTipo: number;
  textoTipo: string;
}

const lifeProof = gateway('ged-prova-vida');
export const NOT_SENT = 'Não foi possível enviar agora. Tente novamente em alguns minutos.';

export const requestProtocol = lifeProof.post<ProtocolRequest, ProtocolAnswer>('v1/protocolo', { empty: NOT_SENT });
export const requestPublishFile = lifeProof.post<FileRecord, { numeroTamanhoRecebido: number }>('v1/arquivo', {
  empty: NOT_SENT,
});
export const listDocumentsLifeProof = lifeProof.get<
  void,
  DocumentKind[],
  { beanProvaDeVida?: { listaTipoDocumento?: DocumentKind[] } }
>('v1/documentos', { read: ({ beanProvaDeVida }) => beanProvaDeVida?.listaTipoDocumento ?? [] });
export const includeRegisterLifeProof = lifeProof.post<
  {
    codigoTipo: number;
    numeroProtocoloFoto: number;
    numeroProtocoloMicrofilmagem: number;
    numeroProtocoloImagemDocumento: number;
    numeroProtocoloPai: number;
  },
  { numeroRegistro: number }
>('v1/registro', { changes: true, empty: NOT_SENT });
