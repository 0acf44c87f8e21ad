import type { Flag } from '../records';
import { find, query, tell } from '../requests';

/** What the bank's insurers need to know to make an offer. */
export interface InsuranceInput {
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
  /** Sometimes the bank doesn't tell the price. */
  valorPremio?: number;
  listaCoberturaSeguro?: Coverage[];
  codigoProdutoSeguridade: number;
  codigoProdutoProposta: number;
  codigoModalidadeProposta: number;
  codigoTipoContratacao: number;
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
  indicadorEmpreendimentoSeguravel?: Flag;
}
export interface AgriculturalItems extends Insurable {
  listaSeguro?: AgriculturalInsurance[];
}
/** Empty if the bank has no such insurance for what is financed. */
export const requestItemsInsurancePledge = find<OfItem, Partial<PledgeOrLifeInsurance>>('seguros/penhor/itens', (found) => found);
export const requestItemsInsuranceAgricultural = query<OfItem, AgriculturalItems>('seguros/agricola/itens');
export const requestItemsInsuranceLife = query<OfItem, PledgeOrLifeInsurance & Insurable>('seguros/vida/itens');

interface PaymentMethod {
  codigoFormaPagamento: number;
  nomeFormaPagamento: string;
}
export const requestPaymentMethodList = query<
  { codigoProdutoSeguro: number; codigoProdutoBanco: number; codigoModalidadeBanco: number; codigoTipoContratacao: number },
  { listaFormaPagamento?: PaymentMethod[] }
>('seguros/formas-pagamento');

export interface Including {
  numeroPropostaCredito: number;
  codigoProdutoSeguro: number;
  codigoFormaPagamento: number;
}
const changes = { changes: true };
export const requestIncludeInsurancePledgeOrLife = query<Including, Inclusion>('seguros/incluir', changes);
export const requestIncludeInsuranceAgricultural = query<Including, Quote>('seguros/agricola/incluir', changes);
export const requestDeleteInsurancePledgeOrLife = tell<Inclusion & { codigoProdutoSeguro: number }>('seguros/excluir');
export const requestDeleteInsuranceAgricultural = tell<Quote>('seguros/agricola/excluir');
