/*
 * Declares the calls to the insurer's systems that a property quote needs, with the types of what
 * is sent and received. operationsOf binds them to one system, and propertyOperations adds
 * pricePlan, which is composed of such a call. Differences between the systems' answers are evened
 * out here by the read functions, so the steps that use the operations needn't know which system
 * they talk to. The customer's e-mail addresses come from a separate registry and therefore stand
 * apart.
 */
import { type gateway, listOrNothing, mayFindNothing } from '@/core/request';
import { customerRegistry } from '../kit/systems';
import type { WireAccount, WireSavings } from '../quote/payment/payment';
import type {
  CustomizedCovers,
  Locator,
  PlanReferences,
  ProponentAddress,
  ProponentEmail,
  ProponentPhone,
  RecalculatedCovers,
  SaleProposal,
  Situation,
  WireAddress,
  WireCard,
  WireCover,
  WireDocument,
  WireInstalment,
  WireOwner,
  WirePayer,
  WirePaymentPlan,
  WirePhone,
  WirePlan,
  WireQuestion,
  WireQuotation,
} from './records';

/**
 * The id is optional because an answer may come without it. saveOwners then keeps the id it
 * already knew.
 */
interface SavedOwner {
  nomeIdentificadorBeneficiario?: string;
}

type System = ReturnType<typeof gateway>;

/**
 * In each post the first type is what is sent and the second what the caller gets. A third type,
 * where present, is the raw answer that read converts. Several writing calls carry changes:
 * 'draft', but a call without it doesn't merely read: includePaymentPlan and includeBeneficiary
 * also store something in the quote.
 */
const operationsOf = ({ post }: System) => ({
  includeQuotation: post<void, WireQuotation>('v1/incluir-cotacao'),

  consultChassiQuiz: post<Locator & { nomeIdentificadorChassi: string }, WireQuestion[]>(
    'v1/consultar-questionario-chassi',
    listOrNothing,
  ),
  consultInsuredObject: post<Locator, { quantidadeDado?: number; nomeIdentificadorObjetoSegurado?: string }>(
    'v1/consultar-objeto-segurado',
  ),
  includeInsuredObject: post<Locator & { nomeIdentificadorChassi: string; [more: string]: unknown }>(
    'v1/incluir-objeto-segurado',
    { changes: 'draft' },
  ),
  editInsuredObject: post<Locator & { nomeIdentificadorObjetoSegurado: string; [more: string]: unknown }>(
    'v1/editar-objeto-segurado',
    { changes: 'draft' },
  ),
  /** Only the system for homes puts the owner into `dado`. */
  includeBeneficiary: post<WireOwner, SavedOwner, SavedOwner & { dado?: SavedOwner }>('v1/incluir-beneficiario-objeto-segurado', {
    // Without the wrapper the answer itself is the owner, so both systems yield the id in the same
    // place.
    read: (answer) => answer.dado ?? answer,
  }),
  editBeneficiary: post<WireOwner, SavedOwner, { dados: SavedOwner }>('v1/editar-beneficiario-objeto-segurado', {
    // Editing wraps the owner in dados, while adding uses dado, so the two calls can't share one
    // reader.
    read: ({ dados }) => dados,
  }),

  consultUnifiedPlans: post<Locator, WirePlan[]>('v1/consultar-planos-unificados', listOrNothing),
  recalculateAwardValue: post<Locator & { nomeIdentificadorPlano: string }, { valorComercial: number; valorPremioTotal: number }>(
    'v1/recalcular-valor-premio',
  ),
  consultPlanValidity: post<
    Locator,
    { nomeIdentificadorChassi: string } | undefined,
    { listaDado?: { nomeIdentificadorChassi: string }[] }
  >('v1/consultar-vigencia-objeto-segurado', { read: ({ listaDado }) => listaDado?.at(0) }),
  includePlanValidity: post<
    Locator & {
      nomeIdentificadorChassi: string;
      quantidadePeriodicidade: number;
      numeroIdentificadorPeriodicidade: string;
      /** Only for business insurance. */
      dataInicioPeriodicidade?: string;
      /**
       * Optional like the start date, so a caller can leave both out.
       */
      indicadorPlurianual?: number;
    }
  >('v3/gravar-cotacao-vigencia', { changes: 'draft' }),
  choosePremiumBenefit: post<
    Locator & {
      nomeIdentificadorPlano: string;
      nomeIdentificadorChassiPlano: string;
      nomeIdentificadorBeneficio: string;
      codigoEnderecoEntrega: number;
    }
  >('v1/escolher-beneficio-premio', { changes: 'draft' }),
  listCovers: post<PlanReferences, WireCover[]>('v1/listar-coberturas-plano', listOrNothing),
  setCustomizeCovers: post<CustomizedCovers, RecalculatedCovers>('v1/personalizar-coberturas', {
    changes: 'draft',
  }),

  consultPaymentPlan: post<Locator, WirePaymentPlan[]>('v1/consultar-plano-pagamento', listOrNothing),
  includePaymentPlan: post<Locator & { nomeIdentificadorPlanoPagamento: string; diaVencimento?: number }, WireInstalment[]>(
    'v1/incluir-plano-pagamento',
    listOrNothing,
  ),
  consultInstallment: post<{ numeroDiaVencimento: number | ''; textoLocalizadoCotacao: string }, WireInstalment[]>(
    'v1/consultar-parcelamento',
    listOrNothing,
  ),
  setInstallment: post<{
    /**
     * This name differs by a few letters from the textoLocalizarCotacao of a Locator, so spreading
     * locatorOf wouldn't fill it. saveInstalment sets it by hand.
     */
    textoLocalizadoCotacao: string;
    nomeIdentificadorParcela: string;
    /**
     * An empty text means that no day applies, for example when paying by card. The field itself
     * is required.
     */
    numeroDiaVencimento: number | '';
  }>('v1/gravar-parcelamento', { changes: 'draft' }),
  setPayer: post<WirePayer>('v1/gravar-meio-pagamento', { changes: 'draft' }),
  listDebitAccounts: post<void, { listaConta?: WireAccount[] }>('v1/listar-contas-debito'),
  getSavingsAccount: post<void, WireSavings[]>('v1/listar-contas-poupanca', { ...listOrNothing, ...mayFindNothing }),
  getDebitSugestionDay: post<{ numeroContaCorrente: number; numeroPrefixoAgencia: number }, { numeroMelhorDiaDebito?: number }>(
    'v1/sugerir-dia-debito',
  ),
  consultUserCreditCards: post<void, WireCard[]>('v1/listar-cartoes-cliente', { ...listOrNothing, ...mayFindNothing }),

  servicePhones: post<void, { listaTelefone?: WirePhone[] }>('v5/listar-telefones-cliente'),
  consultListUserAddress: post<void, WireAddress[], { listaEndereco?: WireAddress[] }>(
    'v3/listar-enderecos-cliente-suas-ocorrencias',
    {
      // An answer without the list reads as no addresses. AddressStep then offers only the entry
      // for another address, and doesn't show its note about a failed lookup.
      read: ({ listaEndereco = [] }) => listaEndereco,
    },
  ),
  includeProponentPhone: post<ProponentPhone>('v1/incluir-telefone-proponente', { changes: 'draft' }),
  includeProponentEmail: post<ProponentEmail, { dados: { textoNumeroIdentificadorEmail: string } }>(
    'v1/incluir-email-proponente',
  ),
  includeAddress: post<ProponentAddress, { dados?: { nomeIdentificadorEndereco?: string } }>(
    'v2/incluir-endereco-proponente-seguro',
    // The customer's registration also gets the address.
    { changes: 'draft' },
  ),

  /** The proposal as a PDF, and below it the product's terms. */
  getDocumentQuotation: post<{ nomeIdentificadorPlano: string } & Locator, WireDocument>('v1/documento-cotacao'),
  getPdfClause: post<{ nomeIdentificadorPlano: string; nomeIdentificadorArquivoProdutoClausula?: string }, WireDocument>(
    'v1/documento-clausula',
  ),

  includeSaleProposalInsuranceWithTreatmentForm: post<SaleProposal, { numeroProposta?: number }>(
    'v1/incluir-proposta-venda-seguro',
    { signed: true, mayBeEmpty: true },
  ),
  hiringDetails: post<Locator, Situation>('v2/buscar-cotacao-proposta-situacao'),
});

/**
 * The type follows from operationsOf, so a call added there appears here by itself. An operation
 * composed of other calls has to be declared here and implemented in propertyOperations.
 */
export interface PropertyOperations extends ReturnType<typeof operationsOf> {
  /** Returns the price of a plan with its current covers. The insurer then also selects this plan for the quote. */
  pricePlan(plan: PlanReferences): Promise<number>;
}

/**
 * The operations for quotes about property. There is one system for homes and another for businesses. Nothing is binding before
 * the proposal, so if an answer gets lost, the step has simply failed and can be sent again.
 */
export function propertyOperations(system: System): PropertyOperations {
  // Held in a variable so that pricePlan can reach its call without `this`. Callers such as
  // saveOwners take single operations out of the object, and a method that relied on `this` would
  // break there.
  const operations = operationsOf(system);
  return {
    ...operations,
    // The plan's id has a different name in PlanReferences than in the request, hence the
    // renaming. Only these two fields are sent, even if the given object holds more. Of the two
    // amounts in the answer, valorComercial is the price.
    pricePlan: async ({ textoLocalizarCotacao, identificadorPlano: nomeIdentificadorPlano }) =>
      (await operations.recalculateAwardValue({ textoLocalizarCotacao, nomeIdentificadorPlano })).valorComercial,
  };
}

/**
 * Goes to the customer registry, not to the system given to propertyOperations, so homes and
 * businesses share it. An answer without emails reads as an empty list.
 */
export const consultUserEmailList = customerRegistry.get<
  void,
  { textoEmail: string; indicadorEmailPreferencial?: string }[],
  { emails?: { textoEmail: string; indicadorEmailPreferencial?: string }[] }
>('v1/email/listar/', { ...mayFindNothing, read: ({ emails = [] }) => emails });
