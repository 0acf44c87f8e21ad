import type { Flag } from '../records';
import { query, tell } from '../requests';

/** What the bank's insurers need to know before they offer anything. */
export interface InsuranceInput {
  numeroPropostaCredito: number;
  codigoOrigemVendaCredito: number;
  /** "DD.MM.YYYY" */
  dataReferencia: string;
}
/** The proposal's only item. It follows no earlier operation. */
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
  /** 0 is an empty place in the list. */
  codigoCobertura: number;
  textoDescricaoCoberturaSeguro: string;
  valorImportanciaSegurado: number;
}
/** An insurance as it is offered to a proposal. */
export interface Insurance {
  nomeSeguro: string;
  valorPremio: number;
  listaCoberturaSeguro?: Coverage[];
  codigoProdutoSeguridade: number;
  codigoProdutoProposta: number;
  codigoModalidadeProposta: number;
  codigoTipoContratacao: number;
}

/** What the bank answers when an insurance is included. It names what is to be removed. */
export interface Inclusion {
  numeroPropostaCredito: number;
  numeroContratoSeguro: number;
}
/** The rural pledge or the life insurance. */
export interface PledgeOrLifeInsurance extends Insurance {
  /** There while the proposal includes the insurance. */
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
  /** There while the proposal includes the insurance. */
  cotacao?: Quote;
}

interface Insurable {
  indicadorEmpreendimentoSeguravel?: Flag;
}
export interface AgriculturalItems extends Insurable {
  listaSeguro?: AgriculturalInsurance[];
}
export const requestItemsInsurancePledge = query<OfItem, PledgeOrLifeInsurance>('seguros/penhor/itens');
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
