/*
 * Binds the requests of the business insurance system to typed functions, all made from one
 * client's `get` and `post`. The operations shared with the property quote are built over the same
 * client, and only the pricing of a plan is replaced. The remaining functions serve the steps for
 * plans, contacts, payment and hiring. Where an answer wraps its content, `read` unwraps it, so
 * callers get the list or text itself.
 */
import { listOrNothing } from '@/core/request';
import { businessSystem } from '../kit/systems';
import { type PropertyOperations, propertyOperations } from '../property/operations';
import type { CustomizedCovers, Locator, RecalculatedCovers, WirePlan } from '../property/records';

const { get, post } = businessSystem;

/**
 * `pricePlan` needs nothing but `valorComercial` from this answer, so the recalculated covers that
 * come with it are dropped there.
 */
const priceCovers = post<CustomizedCovers, RecalculatedCovers & { valorComercial: number }>('v1/personalizar-coberturas');

export const businessOperations: PropertyOperations = {
  ...propertyOperations(businessSystem),
  /** This system only calculates a price together with the covers, so it gets a list without any changes. */
  pricePlan: async (plan) =>
    (await priceCovers({ ...plan, listaCoberturasSelecionadas: [], listaCoberturasAlteradas: [] })).valorComercial,
};

/** `localizadorDaCotacao` is what all other operations call `textoLocalizarCotacao`. */
export const getPlans = post<{ localizadorDaCotacao: string }, WirePlan[]>('v1/consultar-planos', listOrNothing);

/**
 * A purchase by card sends these fields on under the same names, except `numeroPlastico`, which
 * becomes `numeroCartao`.
 */
export interface CompanyCard {
  numeroPlastico: string;
  dataExpiracao: string;
  nomeGravado: string;
  numeroBandeiraCartao: number;
}

/** The holders of company cards, with their cards. */
export const getCreditCardOptions = get<
  void,
  { numeroContaCartao: number; listaPlastico?: CompanyCard[] }[],
  { listaPortadoresEmpresariais?: { numeroContaCartao: number; listaPlastico?: CompanyCard[] }[] }
>('v1/listar-cartoes-empresariais', {
  // A missing list is read as an empty one, so taking the first holder gives undefined instead of
  // failing.
  read: ({ listaPortadoresEmpresariais = [] }) => listaPortadoresEmpresariais,
});

export interface InspectionAlert {
  codigoRegra?: string;
  /** 1, as number or text, if the insurer won't accept a proposal. */
  numeroIdentificadorImpedimento?: number | string;
  nomeMotivoRecusa?: string;
}

/**
 * An answer without `listaDado` means that there are no alerts, and callers get an empty array.
 */
export const getAlertInspection = get<{ locator: string }, InspectionAlert[], { listaDado?: InspectionAlert[] }>(
  'v1/consultar-alertas-vistoria/{locator}',
  { read: ({ listaDado = [] }) => listaDado },
);

/** Saves a phone number, or replaces the given one. */
export const handleAddPhone = post<
  {
    textoLocalizadoCotacao: string;
    textoIdentificadorTelefone: string;
    /** 0 for the second phone. */
    numeroIdentificadorPrincipal: 0 | 1;
    textoDiscagemDiretaDistanciaTelefone: string;
    /**
     * The number is numeric while its area code is text, so joining the two with `+` appends the
     * digits and doesn't add.
     */
    numeroTelefone: number;
    textoTipoTelefone: string;
  },
  { dados?: { textoIdentificadorTelefone?: string } }
>('v1/gravar-telefone-proponente', { mayBeEmpty: true });
export const updateEmail = post<
  Locator & { nomeIdentificadorEmail: string; numeroIdentificadorPrincipal: number; nomeEmail: string }
>('v1/alterar-email-proponente', { mayBeEmpty: true });

interface Purchase {
  /** The quote's number, under a third name. */
  numeroCotacaoParceiro: string;
  /**
   * The id of the insured address, taken from the draft. The sandbox refuses an order whose
   * address has another postal code than the quote.
   */
  sequencialEnderecoCliente: number;
}

/**
 * The answer is a list, and the sale uses its first entry. It may not be empty, unlike those of
 * the other two purchases, because it carries the slip.
 */
export const buyInsuranceBoleto = post<
  Purchase & { codigoTipoReversao: number },
  { bloqueto: string; numeroProposta?: number }[]
>('v1/contratar-boleto', { signed: true });
/**
 * An empty answer is accepted, so the proposal number can be absent after a purchase.
 */
export const buyInsuranceDebit = post<Purchase & { numeroDiaVencimento: number }, { numeroProposta?: number }>(
  'v1/contratar-debito',
  { signed: true, mayBeEmpty: true },
);
export const buyInsuranceCredit = post<
  Purchase & {
    codigoTipoReversao: number;
    numeroContaCartao: number;
    /**
     * Filled from the card's `numeroPlastico`.
     */
    numeroCartao: string;
    dataExpiracao: string;
    nomeGravado: string;
    numeroBandeiraCartao: number;
  },
  { numeroProposta?: number }
>('v1/contratar-cartao', { signed: true, mayBeEmpty: true });

export const getPdfGeneralConditions = get<{ idPDFClausula: string }, string, { dados: { textoConteudo: string } }>(
  'v1/condicoes-gerais/{idPDFClausula}',
  { read: ({ dados }) => dados.textoConteudo },
);
