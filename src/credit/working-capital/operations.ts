/*
 * Declares the requests of the working capital journey and the shapes of their answers, grouped by
 * three gateways: simulation, permission, and the decision with its formalisation. Data flows
 * through numbers that the bank hands out. The offer gives the proposal, the guarantee analysis
 * gives a number for the simulation, and the simulation gives a code for the contracting request.
 * From then on, the proposal number leads to documents, guarantees, signature and cancellation.
 * The options of each call tell how an empty answer is treated and, for some, how the answer is
 * checked or unwrapped.
 */
import { KovError } from '@/core/errors';
import { gateway, having, listOrNothing, mayFindNothing } from '@/core/request';
import type { Figures } from '../shared/figures';

// Amounts are in reais, dates are "DD.MM.YYYY".

export const GIRO_CODE = 1571;

/**
 * Shared by the calls whose answer the journey can't do without. Calls that may rightly come back
 * with nothing use listOrNothing, mayFindNothing or mayBeEmpty instead.
 */
const failed = { empty: 'Algo deu errado, tente novamente mais tarde.' };

/**
 * The two dates limit the day field in InstallmentsGiro, which needs them rewritten with slashes.
 * The sequence number and the timestamp are expected back under the same names by
 * getQuantityParcels.
 */
interface RepaymentCondition {
  codigoPeriodicidade: number;
  codigoSistemaReposicao: number;
  dataMinimoPrimeiroParcelaReposicao: string;
  dataMaximoPrimeiroParcelaReposicao: string;
  numeroSequencialReposicao: number;
  timestampEnquadramentoRegraCondicao: string;
}
export interface SpecialCondition {
  codigoCondicaoEspecial: number;
  /** 1 if the company can choose. */
  codigoTipoTratamentoCondicao: number;
  descricaoCondicaoEspecialMobilePj: string;
  textoCondicaoEspecialMobilePj: string;
}
/** The bank's offer for this company. If there are several conditions or types of rate, the first ones apply. */
export interface Offer {
  /**
   * When contracting, numeroPropostaIntencao is sent as numeroIntencaoNegocio, while
   * numeroProposta keeps its name. Mixing them up would still compile, since both are plain
   * numbers.
   */
  accountHabilitation: { numeroPropostaIntencao: number; numeroProposta: number; valorMinimo: number; valorMaximo: number };
  businessCondition: {
    codigoRegraCondicaoNegocial: number;
    listaCondicaoNegocial: RepaymentCondition[];
    listaTipoTaxa: { codigoTipoTaxa: number }[];
  };
  specialConditions?: SpecialCondition[];
}

export interface GuaranteeKind {
  codigoEspecieGarantia: number;
  codigoFormaVinculacao: number;
  codigoEspecieGarantiaMatriz: number;
}
export interface GuaranteeOption extends GuaranteeKind {
  nomeGarantia: string;
  textoGarantia: string;
}
/**
 * Built by guaranteesToAnalyse. The value is 0 for a personal guarantee, and the percentage is 100
 * for a single guarantee but 0 as soon as there are several.
 */
export interface GuaranteeToAnalyse extends GuaranteeKind {
  valorGarantia: number;
  percentualComprometidoOperacao: number;
  codigoBem: 0;
}
export interface Guarantee {
  codigoGarantia: number;
  codigoEspecieGarantia: number;
  nomeGarantia: string;
  /** The guarantor's name, for personal guarantees. */
  nomeGarantidor?: string;
}
interface Guarantees {
  listaDetalheGarantia?: Guarantee[];
}
/**
 * Takes the list out of its wrapper. If the field is missing, callers get an empty list and can
 * filter it without a check.
 */
const guarantees = { read: ({ listaDetalheGarantia = [] }: Guarantees) => listaDetalheGarantia };

interface Schedule {
  dataPrimeiroParcelaReposicao: string;
  quantidadeParcelaReposicao: number;
  codigoPeriodicidadeReposicao: number;
}
export interface Simulation extends Figures {
  numeroSimulacaoCredito: number;
  /**
   * iofOf adds up the expenses of types 34 and 35 and leaves out the others.
   */
  listaDespesa?: { codigoTipoDespesa: number; valorDespesa: number }[];
}
type OfSimulation = Pick<Simulation, 'numeroSimulacaoCredito'>;

const simulation = gateway('smc');

export const getOffer = simulation.post<{ codigoLinhaCredito: number }, Offer>('v1/giro/habilitacao', {
  ...failed,
  // The first condition and the first type of rate apply, so an offer with either list empty can't
  // be used. The optional chaining matters although the types call these fields required, because
  // an answer without them has to end in this message too.
  check({ businessCondition }) {
    if (businessCondition?.listaCondicaoNegocial?.length && businessCondition.listaTipoTaxa?.length) return;
    throw new KovError('Sua empresa não tem uma oferta de capital de giro agora. Fale com sua agência.', { nothingDone: true });
  },
});
/**
 * The answer is a range, not a list. A minimum of 1 and a maximum of 3 become the options "1
 * parcela" to "3 parcelas" in instalmentOptions.
 */
export const getQuantityParcels = simulation.post<
  {
    codigoPeriodicidade: number;
    codigoRegraCondicaoNegocial: number;
    dataPrimeiroParcelaReposicao: string;
    numeroSequencialReposicao: number;
    dadosRequisicaoCalcular: { timestampEnquadramentoRegraCondicao: string };
  },
  { quantidadeParcelaMinimo: number; quantidadeParcelaMaximo: number }
>('v1/giro/quantidadeParcelas', failed);
/**
 * Having no guarantees is a normal case: GuaranteesGiro then lets the company go on without one.
 */
export const getGuaranteesOptions = simulation.post<{ codigoLinhaCredito: number; numeroProposta: number }, GuaranteeOption[]>(
  'v1/giro/garantias/opcoes',
  listOrNothing,
);
/**
 * Has to run before simulateContracting, which takes the number returned here as
 * numeroSequencialSimulacaoGarantia. Both are given the same schedule and amount in the test.
 */
export const analyzeGuarantees = simulation.post<
  Schedule & { valorSimulacaoCredito: number; listaGarantiaAnalisar: GuaranteeToAnalyse[] },
  { numeroSimulacaoGarantiaAnalisado: number }
>('v1/giro/garantias/analisar', failed);
export const simulateContracting = simulation.post<
  Schedule & {
    codigoSistemaReposicao: number;
    codigoTipoTaxa: number;
    valorPretendido: number;
    numeroSequencialSimulacaoGarantia: number;
  },
  Simulation
>('v1/giro/simular', failed);
export const getRepositionSystem = simulation.post<
  OfSimulation,
  { listaParcela?: { numeroParcela: number; dataVencimento: string; valorParcela: number }[] }
>('v1/giro/sistemaReposicao', failed);
/**
 * The last type is what the bank sends, the one before it what callers get once the wrapper is
 * removed.
 */
export const getResumeGuarantees = simulation.post<{ numeroSimulacaoGarantia: number }, Guarantee[], Guarantees>(
  'v1/giro/garantias/resumo',
  guarantees,
);

/**
 * Apart from the indicator, everything may be missing, so a refusal can come without an amount or
 * a reason.
 */
export interface Permission {
  /** Any value except "N" means yes. */
  indicadorContratacaoPermitido: string;
  valorDisponivelContratacao?: number;
  numeroSimulacaoGarantiaNovo?: number;
  listaOcorrencia?: { textoOcorrencia?: string; textoSugestaoProcedimento?: string }[];
}
export const validateContractingPermission = gateway('crg').post<OfSimulation, Permission>('v1/contratacao/validar', failed);

const decision = gateway('cop');

/**
 * codigoSimulacaoCredito is the numeroSimulacaoCredito of the simulation under another name. The
 * count goes with the list of conditions: 0 with an empty list.
 */
export interface ContractingRequest {
  numeroIntencaoNegocio: number;
  codigoSimulacaoCredito: number;
  numeroProposta: number;
  codigoLinhaCredito: number;
  codigoParceiroOrigem: 0;
  codigoInstituicaoFinanceira: 0;
  valorReferencia: number;
  quantidadeCondicaoEspecial: number;
  listaCondicaoEspecial: { codigoCondicaoEspecial: number; textoRespostaCondicaoEspecial: string }[];
}
/** Creates the proposal, or replaces the simulation in an existing one. No money is lent yet. */
export const requestContractingExternalCannel = decision.post<
  ContractingRequest,
  { codigoProximoProcedimento: number; numeroPropostaAnalisado: number }
>('v1/decisao/solicitarContratacao', { ...failed, changes: true });
export const getClientActiveAutorization = decision.post<void, { indicadorAutorizado: string }>('v1/autorizacao/ativa', failed);
export const getPreTerm = decision.post<void, { textoPreTermo: string }>('v1/autorizacao/preTermo', failed);
/**
 * The test accepts the term before it makes any proposal. The answer may be empty because nothing
 * in it is needed.
 */
export const acceptPreTerm = decision.post('v1/autorizacao/aceitar', { mayBeEmpty: true });

interface OfProposal {
  numeroProposta: number;
}
/**
 * Confirming takes this number together with the proposal number, so listSignPendingNumber has to
 * be asked first.
 */
export interface PendingSign {
  numeroOperacaoPendente: number;
}
interface RequiredDocument {
  nomeDocumentoSistema: string;
  textoDocumentoSistema: string;
}
export interface Contracted {
  /** There is none until everybody in the company who has to sign has done so. */
  numeroContrato?: string;
  /**
   * "S" if documents still have to be signed, which the company does under its pending signatures. "N" if the money has been paid
   * out.
   */
  indicadorAssinaturaPendente: string;
  /** Until when another user of the company has to sign. */
  mensagemCliente?: string;
}
export interface ContractingInfos extends Figures {
  /** Set once the contract has been signed. */
  contratacao?: Contracted;
}
export interface FormalisationDocument {
  numeroDocumento: number;
  nomeDocumento: string;
}

export const checkPendingSign = decision.post<OfProposal>('v1/formalizacao/verificarPendencia', mayFindNothing);
export const listSignPendingNumber = decision.post<OfProposal, PendingSign>('v1/formalizacao/numeroPendencia', failed);
export const listRequiredDocs = decision.post<OfProposal, RequiredDocument[]>(
  'v1/formalizacao/documentosExigidos',
  listOrNothing,
);
export const getContractingInfos = decision.post<OfProposal, ContractingInfos>('v1/formalizacao/informacoes', failed);
export const getGuaranteesContracting = decision.post<OfProposal, Guarantee[], Guarantees>(
  'v1/formalizacao/garantias',
  guarantees,
);
/**
 * The indicator is demanded because it alone tells whether the money has been paid out or
 * documents still wait. Without it, the result of the signature would be unknown.
 */
export const confirmContracting = decision.post<OfProposal & PendingSign, Contracted>('v1/formalizacao/contratar', {
  signed: true,
  ...having('indicadorAssinaturaPendente'),
});
export const cancelContracting = decision.post<OfProposal>('v1/formalizacao/cancelar', { mayBeEmpty: true });
export const getDocumentsPDFList = decision.post<OfProposal, FormalisationDocument[]>(
  'v1/formalizacao/documentos',
  listOrNothing,
);
/**
 * Callers get the bare Base64 text, not the object around it.
 */
export const getDocumentPDF = decision.post<OfProposal & { numeroDocumento: number }, string, { base64Documento: string }>(
  'v1/formalizacao/documento',
  { read: ({ base64Documento }) => base64Documento },
);
