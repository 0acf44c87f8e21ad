import { newestFirst } from '@/core/request';
import type { ForeignAmount } from '@/core/text';
import type { OperationLetter } from '../codes';
import { type ByDossier, exchange } from '../gateway';

/** A transfer in the list, sent or received. */
export interface Remittance {
  numeroIdentificadorDossie: number;
  codigoTipoOperacaoCambial: OperationLetter;
  nomeEstadoDossie: string;
  /** "DD.MM.YYYY" */
  dataOperacao?: string;
  /** The beneficiary, or the sender. */
  nomeParticipante?: string;
  /** The amount debited or credited, in reais. */
  valorOperacao: number;
  valorOperacaoMoedaEstrangeira: ForeignAmount;
  codigoTipoMoedaOperacao: number;
  siglaMoeda: string;
  codigoFatoOperacionalCambio: number;
  textoFatoOperacionalCambioReduzido: string;
  codigoGrupoOperacionalCambio: number;
  codigoTipoPagadorRecebedor: number;
  codigoPaisDestino?: number;
  nomePais: string;
  numeroContaBeneficiario?: string;
  /** Set if the bank needs an answer from the customer. */
  indicadorPendencia: string;
}
/** All of the customer's transfers, newest first. */
export const fetchDossieAsync = exchange.get<void, Remittance[], { listaDossie?: Remittance[] }>('v1/dossie', {
  read: ({ listaDossie = [] }) => newestFirst(listaDossie, ({ dataOperacao = '' }) => dataOperacao),
});

/** The reason why a transfer was refused. */
export const recuperarDadosDossieCambioCompra = exchange.post<ByDossier, { txMtvRsa?: string }>(
  'v1/5366274/recuperar-dados-dossie-cambio-compra',
);

export interface PastDossier {
  textoComplementoDossie?: string;
  textoCodigoSwift?: string;
  textoCodigoCompensacao?: string;
}
export const recuperarDossieRemessa = exchange.post<ByDossier, PastDossier>('v1/5366279/recuperar-dossie-remessa-anterior');
