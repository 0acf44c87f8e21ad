import { KovError } from '@/core/errors';
import { type ForeignAmount, isNo } from '@/core/text';
import type { OperationLetter } from '../codes';
import { type ByDossier, exchange } from '../gateway';
import type { OperationKind } from '../operations';
import { RECEIPT_REFUSED, unlessRefused } from '../remittances/states';

/** Money from abroad that the customer hasn't received yet. */
export interface PaymentOrder {
  numeroOrdemPagamento: number;
  nomeRemetente: string;
  codigoOrigemOrdemPagamento: number;
  codigoMoeda: number;
  siglaMoeda: string;
  codigoPais: number;
  nomePais: string;
  valorOrdemPagamento: ForeignAmount;
  /** In reais. */
  valorConvertido: number;
  valorSaldoDisponivelMoedaEstrangeira: ForeignAmount;
  nomeEstadoOrdem: string;
  /** "DD.MM.YYYY" */
  dataOrdemPagamento: string;
}
/** "Nordwind Studio GmbH, Alemanha" */
export const writeOrigin = ({ nomeRemetente, nomePais }: PaymentOrder) => [nomeRemetente, nomePais].filter(Boolean).join(', ');
export const listarOrdensPagamento = exchange.post<void, PaymentOrder[], { listaOrdem?: PaymentOrder[] }>(
  'v1/4777350/listar-ordens-pagamento',
  { read: ({ listaOrdem = [] }) => listaOrdem },
);

/** The purpose of a payment from abroad. */
export interface ReceivedNature {
  id: string;
  codigoFatoOperacionalCambio?: number;
  textoFatoOperacionalCambioReduzido: string;
  /** "S" if the central bank needs an explanation. */
  indicadorObrigatoriedadeInformacaoComplementar: string;
}
export interface RemitterKind {
  value: string;
  label: string;
  listaNatureza: ReceivedNature[];
}
export const listarRemetenteENatureza = exchange.post<
  { nomeRemetente: string; numeroOrdemPagamento: number; codigoOrigem: number },
  RemitterKind[],
  { listaTipoRemetente?: (Omit<RemitterKind, 'listaNatureza'> & Partial<RemitterKind>)[] }
>('v1/4777368/listar-remetente-natureza', {
  read({ listaTipoRemetente = [] }) {
    const kinds = listaTipoRemetente.map((kind) => ({ listaNatureza: [], ...kind }));
    // Nobody can receive the money without choosing a purpose.
    if (kinds.every(({ listaNatureza }) => listaNatureza.length === 0))
      throw new KovError('O banco não informou os motivos para receber esta remessa.');
    return kinds;
  },
});

export const validarLimites = exchange.post<
  OperationKind & { codigoMoeda: number; valorOrdemPagamento: ForeignAmount },
  boolean,
  { indicadorValorPermitido: boolean }
>('v1/3307922/validar-valor-minimo-maximo', { read: ({ indicadorValorPermitido }) => indicadorValorPermitido });

interface EffectiveValue {
  /** Reais for one unit of the currency, including tax. Missing or 0 if it can't be calculated. */
  valorEfetivoTotal?: number;
}
export const buscaVetRequest = exchange.post<
  {
    codigoTipoOperacaoCambial: OperationLetter;
    percentualIof: number;
    valorTaxaCompra: number;
    valorOrdemPagamento: ForeignAmount;
    valorOperacao: number;
    valorTarifa: number;
    valorIof: number;
  },
  EffectiveValue
>('v1/2914419/calcular-valor-efetivo-total');

interface CreatedDossier extends ByDossier {
  codigoProximaEtapa: number;
}
export const gerarDossie = exchange.post<
  OperationKind & {
    numeroOrdemPagamento: number;
    codigoFatoOperacionalCambio: number;
    codigoGrupoOperacionalCambio: number;
    codigoTipoPagadorRecebedor: string;
    textoComplemento: string;
    /** In reais, for example "7409.04", or "0.00" for an order in reais. */
    valorOperacao: string;
    valorEfetivoTotal?: number;
  },
  CreatedDossier
>('v1/5366235/gerar-dossie-cambio-compra', {
  changes: 'draft',
});

/** What the customer will receive. All amounts are in reais, except the foreign one. */
export interface PurchaseTerms {
  siglaMoeda: string;
  valorMoedaEstrangeira: ForeignAmount;
  /** Missing for orders in reais. */
  valorTaxaCambio?: number;
  valorMoedaNacional: number;
  percentualIof: number;
  valorIof: number;
  valorTotalCredito: number;
}
interface HandledAnswer {
  /** "false" if the exchange system couldn't load the data. */
  textoMensagemSucesso?: string;
  textoMensagemTratado?: string;
}
export const recuperarDossie = exchange.post<ByDossier, PurchaseTerms, HandledAnswer & Partial<PurchaseTerms>>(
  'v1/5388661/recuperar-dossie-cambio-compra',
  {
    read(answer) {
      if (isNo(answer.textoMensagemSucesso)) throw new KovError(answer.textoMensagemTratado ?? '');
      return answer as PurchaseTerms;
    },
  },
);

/** Unless the answer says otherwise, the money is in the account. */
export const confirmarRecebimento = exchange.post<
  ByDossier & { codigoEtapaDossieCambio?: number },
  { nomeEstadoDossie?: string }
>('v1/5366293/confirmar-dossie-compra', { signed: true, mayBeEmpty: true, ...unlessRefused(RECEIPT_REFUSED) });

/** The exchange system's summary of a completed order. */
export interface Summary {
  dataOperacao: string;
  valorCreditado: number;
  numeroContrato: number;
}
export const listarOcorrencias = exchange.post<
  { codigoTipoOcorrencia: number } & ByDossier,
  Summary[],
  { listaOcorrencia?: Summary[] }
>('v1/5366299/listar-ocorrencias-dossie', { read: ({ listaOcorrencia = [] }) => listaOcorrencia });
