import type { OperationLetter } from '../codes';
import { type Answered, exchange, listIn, responseOf } from '../gateway';

/** A remittance as the centres list it, sent or received. */
export interface Remittance {
  numeroIdentificadorDossie: number;
  codigoTipoOperacaoCambial: OperationLetter;
  nomeEstadoDossie: string;
  /** "DD.MM.YYYY" */
  dataOperacao: string;
  /** Who gets the money, or who sent it. */
  nomeParticipante: string;
  /** In reais: what the account was debited or credited. */
  valorOperacao: number;
  valorOperacaoMoedaEstrangeira: number;
  codigoTipoMoedaOperacao: number;
  siglaMoeda: string;
  codigoFatoOperacionalCambio: number;
  textoFatoOperacionalCambioReduzido: string;
  codigoGrupoOperacionalCambio: number;
  codigoTipoPagadorRecebedor: number;
  codigoPaisDestino?: number;
  nomePais?: string;
  numeroContaBeneficiario?: string;
  /** The bank waits for an answer on a screen that it describes. */
  indicadorPendencia?: string;
}
/** All of the customer's remittances, the newest first. */
export const fetchDossieAsync = exchange.get<void, Remittance[], Answered<{ listaDossie?: Remittance[] }>>(
  'v1/dossie',
  listIn('listaDossie'),
);

/** Why the exchange desk refused a remittance. */
export const recuperarDadosDossieCambioCompra = exchange.post<
  { numeroIdentificadorDossieCambio: number },
  { txMtvRsa?: string },
  Answered<{ txMtvRsa?: string }>
>('v1/5366274/recuperar-dados-dossie-cambio-compra', responseOf());

export interface PastDossier {
  textoComplementoDossie?: string;
  textoCodigoSwift?: string;
  textoCodigoCompensacao?: string;
}
export const recuperarDossieRemessa = exchange.post<
  { numeroIdentificadorDossieCambio: number },
  PastDossier,
  Answered<PastDossier>
>('v1/5366279/recuperar-dossie-remessa-anterior', responseOf());
