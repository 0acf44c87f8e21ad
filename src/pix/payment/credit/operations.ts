import { gateway } from '@/core/request';
import type { AboutInfo } from '@/credit';

const cdc = gateway('cdc');

/** Origin of the contract, for the credit system. */
export const PIX_ORIGIN = 'PIX';

interface PlansQuery {
  valorSolicitado: number;
  /** One of the values in `PAYMENT_METHOD`. */
  codigoTipoChavePagamentoInstantaneo: number;
  /** Only set if a company receives the money. */
  numeroCpfCadastroNacPessoasJuridicasEnvio?: string;
  hasTaxas: true;
}
export interface PlanEntry {
  quantidadeParcela: number;
  valorParcelaCalculado: number;
  percentualJuroMensal: number;
  /** "DD.MM.YYYY" */
  dataPrimeiroParcela: string;
  /** "S" if it is one of the common options that are shown first. */
  indicadorExibirParcela: 'S' | 'N';
  /** If the credit line depends on the plan. */
  codigoLinhaCredito?: number;
}
interface PlansAnswer {
  codigoLinhaCredito?: number;
  listaPrazo?: PlanEntry[];
}
/** Returns the possible instalments for a payment. */
export const consultInstallment = cdc.post<PlansQuery, PlansAnswer>('v2/pixParcelado/consultaComTaxas');

/** A line of credit, for loading its texts. */
interface Line {
  codigoLinhaCredito?: number;
}
export const NO_FORMS = 'Erro ao recuperar texto de formas de pagamento.';
const forms = { empty: NO_FORMS };
type FormsQuery = Line & { siglaSistemaOrigem: string };
/** How the instalments can be paid. */
export const getFormsPayment = cdc.post<FormsQuery, AboutInfo>('v1/pixParcelado/formasPagamento', forms);
export const getFormsPaymentV2 = cdc.post<FormsQuery, AboutInfo>('v2/pixParcelado/formasPagamento', forms);

interface OfferQuery {
  indicadorAtualizacao: 'S';
  indicadorLinhaCreditoCorrentista: 'S' | 'N';
  valorSolicitado: number;
}
/** Whether a person with too little money may pay in instalments. */
export const getCDCIndicator = cdc.post<OfferQuery, { indicadorAutorizarLista?: 'S' | 'N' }>(
  'v1/indicarSugestaoDeOfertaPix/indicar',
);
/** Whether a company with too little money may pay in instalments. */
export const getClientApprovedForCreditOfferPix = gateway('cop-simulacao').post<
  void,
  { indicadorClienteHabilitadoOfertaVoltraPix: boolean }
>('v1/clienteHabilitadoOfertaVoltraPix/consultar');
