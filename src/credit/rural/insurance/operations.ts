import { having } from '@/core/request';
import type { Flag } from '../records';
import { agro } from '../requests';

/** What the bank's insurers need to know to make an offer. */
interface InsuranceInput {
  numeroPropostaCredito: number;
  codigoOrigemVendaCredito: number;
  /** "DD.MM.YYYY" */
  dataReferencia: string;
}
/** A proposal has only one item, and isn't based on an earlier loan. */
const theItem = {
  numeroVersaoProposta: 1,
  numeroSequencialItemFinanciado: 1,
  codigoPrefixoAgenciaAnterior: 0,
  numeroOperacaoCreditoAnterior: 0,
  numeroSequencialItemAnterior: 0,
};
export const itemOf = (input: InsuranceInput) => ({ ...input, ...theItem });
type OfItem = ReturnType<typeof itemOf>;

export interface Coverage {
  /** 0 marks an unused entry in the list. */
  codigoCobertura: number;
  textoDescricaoCoberturaSeguro: string;
  valorImportanciaSegurado: number;
}
/** An insurance offer for a proposal. */
export interface Insurance {
  nomeSeguro: string;
  valorPremio: number;
  listaCoberturaSeguro?: Coverage[];
  codigoProdutoSeguridade: number;
  codigoProdutoProposta: number;
  codigoModalidadeProposta: number;
  codigoTipoContratacao: number;
  /** Already part of the proposal. The bank's offers don't repeat that, so only this phone knows. */
  isUntold?: boolean;
}

/** The bank's answer when insurance is added. These data are needed to remove it again. */
export interface Inclusion {
  numeroPropostaCredito: number;
  numeroContratoSeguro: number;
}
/** Insurance for the goods that secure the loan, or life insurance. */
export interface PledgeOrLifeInsurance extends Insurance {
  /** Set if the insurance is part of the proposal. */
  responseInclude?: Inclusion;
}

export interface Quote {
  codigoProduto: number;
  codigoModalidade: number;
  codigoItemModalidade: number;
  numeroCotacaoSeguro: number;
  numeroVersaoCotacao: number;
}
export interface AgriculturalInsurance extends Insurance {
  /** Set if the insurance is part of the proposal. */
  cotacao?: Quote;
}

interface Insurable {
  indicadorEmpreendimentoSeguravel: Flag;
}
export interface AgriculturalItems {
  listaSeguro?: AgriculturalInsurance[];
}
/** An empty record or a refusal if the bank has no such insurance for what is financed. */
export const requestItemsInsurancePledge = agro.post<OfItem, Partial<PledgeOrLifeInsurance>>('v1/seguros/penhor/itens');
export const requestItemsInsuranceAgricultural = agro.post<OfItem, AgriculturalItems & Insurable>('v1/seguros/agricola/itens');
export const requestItemsInsuranceLife = agro.post<OfItem, PledgeOrLifeInsurance & Insurable>('v1/seguros/vida/itens');

interface PaymentMethod {
  codigoFormaPagamento: number;
  nomeFormaPagamento: string;
}
export const requestPaymentMethodList = agro.post<
  { codigoProdutoSeguro: number; codigoProdutoBanco: number; codigoModalidadeBanco: number; codigoTipoContratacao: number },
  { listaFormaPagamento?: PaymentMethod[] }
>('v1/seguros/formas-pagamento');

export interface Including {
  numeroPropostaCredito: number;
  codigoProdutoSeguro: number;
  codigoFormaPagamento: number;
}
export const requestIncludeInsurancePledgeOrLife = agro.post<Including, Inclusion>('v1/seguros/incluir', {
  changes: true,
  ...having('numeroContratoSeguro'),
});
export const requestIncludeInsuranceAgricultural = agro.post<Including, Quote>('v1/seguros/agricola/incluir', {
  changes: true,
  ...having('numeroCotacaoSeguro'),
});
export const requestDeleteInsurancePledgeOrLife = agro.post<Inclusion & { codigoProdutoSeguro: number }>('v1/seguros/excluir', {
  mayBeEmpty: true,
});
export const requestDeleteInsuranceAgricultural = agro.post<Quote>('v1/seguros/agricola/excluir', { mayBeEmpty: true });
