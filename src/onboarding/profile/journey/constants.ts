export const CODIGO_PRODUTO = 30;
export const CODIGO_TIPO_CADASTRAMENTO = 5;
export const CODIGO_TIPO_DOCUMENTO = 10;
export const CODIGO_IDENTIFICACAO_ENTREGA = '135001344';
export const CODIGO_SOLTEIRO = 1;
export const DEFAULT_VERIFICATION_COUNTER_TIME_IN_SECONDS = 30;

export const FEATURES = {
  EKOV_SELFIE_FACETEC: 'eperPercFacetec',
  /** In seconds or milliseconds. */
  EKOV_PROCESSING_TIME_BETWEEN_ATTEMPTS: 'eperAttemptTime',
  EKOV_PROCESSING_MAX_ATTEMPTS: 'eperMaxAttempts',
  /** The postal service's search page for postcodes. */
  URL_BUSCA_CEP_CORREIOS: 'eperUrlBuscaCep',
};

/** The result of the analysis: refused by the first or second check, or added to the bank's customers. */
export const JourneyStatus = { OXU_RECUSA: 'RN', ANALISE_2_RECUSA: 'RH', TOMBAMENTO_MCI: 'TM' };

export const indicadorOcorrenciaType = { CORRENTISTA_SEM_CREDENCIAIS: 2, CORRENTISTA_COM_CREDENCIAIS: 3 };

/** The check that has refused a CPF. */
export const moduloDeValidacaoType = { VALIDACAO_CLIENTE: 1, VALIDACAO_CORRENTISTA: 2, VALIDACAO_PRODUTO: 3 };

export type FacetecErrorResultType = 'RETRY' | 'RETRY_LATER' | 'CAMERA_CHECK' | 'QUIT' | 'REJECT';
