import { newestFirst, withKinds } from '@/core/request';
import type { ForeignAmount } from '@/core/text';
import { type OperationLetter, PURCHASE, SALE } from '../codes';
import { type Answered, exchange, listIn, responseOf } from '../gateway';

/** A transfer in the list, sent or received. */
export interface Remittance {
  numeroIdentificadorDossie: number;
  codigoTipoOperacaoCambial: OperationLetter;
  nomeEstadoDossie: string;
  /** "DD.MM.YYYY", or empty if the bank doesn't tell it. */
  dataOperacao: string;
  /** The beneficiary, or the sender. Empty if the bank doesn't tell it. */
  nomeParticipante: string;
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
  nomePais?: string;
  numeroContaBeneficiario?: string;
  /** Set if the bank needs an answer from the customer. */
  indicadorPendencia?: string;
}
/** Of the codes, 0 means that the bank doesn't know it. */
const codes = withKinds<Remittance>({
  numeroIdentificadorDossie: Number,
  codigoTipoMoedaOperacao: Number,
  codigoFatoOperacionalCambio: Number,
  codigoGrupoOperacionalCambio: Number,
  codigoTipoPagadorRecebedor: Number,
  codigoPaisDestino: Number,
});
const isLetter = (value: unknown): value is OperationLetter => value === PURCHASE || value === SALE;
/** The list may have another name, so `texts` wouldn't reach its entries. */
const dossiers = listIn(
  'listaDossie',
  ({ codigoTipoOperacaoCambial, dataOperacao = '', nomeParticipante = '', ...told }: Remittance) => ({
    ...codes(told as Remittance),
    dataOperacao,
    nomeParticipante,
    // Whatever the bank calls it, only this member has one of these two letters.
    codigoTipoOperacaoCambial: codigoTipoOperacaoCambial ?? Object.values(told).find(isLetter),
  }),
);
/** All of the customer's transfers, newest first. */
export const fetchDossieAsync = exchange.get<void, Remittance[], Answered<{ listaDossie?: Remittance[] }>>('v1/dossie', {
  read: (answer) => newestFirst(dossiers.read(answer), ({ dataOperacao }) => dataOperacao),
});

/** The reason why a transfer was refused. */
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
