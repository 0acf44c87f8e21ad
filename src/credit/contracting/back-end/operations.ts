/*
 * Declares the typed requests that the loan journey sends to the bank, nearly all through the
 * `cdc` gateway. A declaration ties a path to the types of its body and answer, with options such
 * as the error text. In the newer back end the proposal is accepted first, and the later steps
 * carry the numbers it was given instead of the loan's data. In the older one the simulation, the
 * plans, the summary and the signature each take the wish or proposal itself. The sandbox
 * registers its answers against these same constants, so a changed type or path concerns it too.
 */
import { lasting } from '@/core/query';
import { gateway, having } from '@/core/request';
import type { DebitFlags } from '../../authorisation/debits';
import type { Adhesion } from '../../authorisation/operations';
import type { LineIdentifiers } from '../../lines/line';
import type { AboutInfo } from '../../texts/lineTexts';
import type { Contract, Proposal, Wish } from '../draft';
import type { InsurancePlan } from '../insurance/plans';
import type { HeldKey, ProposalKey, Simulation, Summary } from './port';

const cdc = gateway('cdc');

interface OfLine {
  codigoLinhaCredito?: number;
}
/**
 * Sent together with the two proposal numbers by `effectiveBacenV2`, so the answers join a
 * proposal that the bank already holds. They have to arrive before the proposal is made effective.
 */
export interface DebitAnswers extends DebitFlags {
  indicadorDebitoParcela: string;
}
/**
 * The wire format of the plans. Callers get the bare list, because `read` below unwraps it.
 */
type Plans = { listaPlano?: InsurancePlan[] };

const NO_PLANS = 'Erro ao retornar a lista das coberturas de plano.';
/**
 * Shared by the plan requests of both back ends, so they treat a missing list alike: `{}` is read
 * as `[]`. The default covers only an undefined `listaPlano`; a null one would pass through as
 * null.
 */
const plans = { empty: NO_PLANS, read: ({ listaPlano = [] }: Plans) => listaPlano };

/** The newer back end. It stores the proposal under a number until the contract is signed. */
export const CreditCloudJourneyService = {
  validatesTargetPublicV2: cdc.post<OfLine, { indicadorPublicoAlvo: string }>('v2/cloud/validaPublicoAlvo', {
    empty: 'Erro ao validar público alvo.',
  }),
  simulateOfferV2: cdc.post<Wish & { indicadorSimulacaoResumido: string }, Simulation>('v2/cloud/simularOferta', {
    empty: 'Erro ao simular a lista de oferta.',
  }),
  consultOperationAntecipate: cdc.post<Wish, Simulation>('v2/cloud/consultarOperacaoAntecipacao', {
    empty: NO_PLANS,
  }),
  listInsurancePlansV2: cdc.post<Proposal, InsurancePlan[], Plans>('v2/cloud/listarPlanosDeSeguro', plans),
  acceptProposalV3: cdc.post<Proposal, HeldKey>('v3/cloud/acolherProposta', {
    empty: 'Erro ao realizar o acolhimento da proposta.',
  }),
  acceptProposal13: cdc.post<Proposal & { dataVencimento: string }, HeldKey>('v1/cloud/acolherAntecipacaoProposta', {
    empty: 'Erro ao acolher a proposta.',
  }),
  listPendingAcceptProposal: cdc.post<ProposalKey, { indicadorExibicaoTelaPoupanca: string }>(
    'v1/cloud/listarPendenciasAcolhimento',
    { empty: 'Erro ao consultar a lista de pendências de acolhimento da proposta.' },
  ),
  effectiveBacenV2: cdc.post<ProposalKey & DebitAnswers, object>('v2/cloud/efetivacaoBacen', {
    empty: 'Erro ao incluir a resposta do bacen.',
  }),
  getAdhesionContractStatus: cdc.post<OfLine, Adhesion>('v1/cloud/consultaAdesaoClausulasGerais', {
    empty: 'Erro ao consultar adesão das cláusulas gerais.',
  }),
  adhereContractClausules: cdc.post<OfLine, Adhesion>('v1/cloud/incluirAdesaoClausulasGerais', {
    empty: 'Erro ao aderir ao contrato.',
    changes: true,
  }),
  resumeV3: cdc.post<ProposalKey & OfLine, Summary>('v3/cloud/resumo', { empty: 'Erro ao retornar dados do resumo.' }),
  listComplementaryInformationV2: cdc.post<ProposalKey, AboutInfo>('v2/cloud/listarInformacoesComplementar', {
    empty: 'Erro ao retornar a lista de informações complementares.',
  }),
  effectiveReceptionProposalV3: cdc.post<ProposalKey, Contract>('v3/cloud/efetivarAcolhimentoProposta', {
    empty: 'Erro ao efetivar o acolhimento da proposta.',
    signed: true,
  }),
};

// The older back end stores nothing, so each request contains all data.

export const getSimulateCreditLineOffer = cdc.post<Wish, Simulation>('v7/novaJornadaCDC/simularOferta', {
  empty: 'Erro ao simular a lista de oferta.',
});
export const getPlansIIB = cdc.post<Proposal, InsurancePlan[], Plans>('v1/seguro/listarPlanos', plans);

/**
 * Each member is optional, so callers must cope with an answer that lacks either list.
 */
interface LiberationWays {
  listaLiberacao?: { codigoTipoLiberacao: number }[];
  listaCobranca?: { codigoTipoCobranca: number }[];
  /**
   * A CPF has eleven digits, but a number drops leading zeros: one that starts with a single 0 has
   * ten digits here. Pad it before using it as text.
   */
  numeroCpf?: number;
}
/**
 * `dataPrimeiraParcela` here is spelled differently from the `dataPrimeiroParcela` that the
 * sandbox reads from proposals, so the two can't be copied across by spreading.
 */
interface LiberationQuery extends LineIdentifiers {
  token?: string;
  /** In reais. */
  valorSolicitado: number;
  /** "DD.MM.YYYY" */
  dataPrimeiraParcela: string;
  numeroCpf: number;
  /** "05" */
  diaVencimento: string;
}
/** The possible accounts for the money, and ways of collecting the instalments. */
export const listLiberationWaysPromise = cdc.post<LiberationQuery, LiberationWays>('v1/formaLiberacaoCobranca/listar', {
  empty: 'Erro ao consultar as formas de liberação.',
});

export const consultarResumoPropostaContratacaoV2 = cdc.post<Proposal, Summary>('v2/resumoPropostaContratacao/consulta', {
  empty: 'Erro ao consultar resumo da contratação.',
});

/**
 * The open record lets a body carry fields that `Proposal` doesn't declare. The compiler therefore
 * won't report a misspelled extra field.
 */
export type Inclusion = Proposal & Record<string, unknown>;
/**
 * Names the receipt as the member that a signed contract's answer is expected to have. Both ways
 * of signing in the older back end share it: with the password, through `inclusion`, and with the
 * code, in step 3.
 */
const included = having('base64Comprovante', 'Erro ao incluir proposta.');
const inclusion = { signed: true, ...included };
export const includeProposal = cdc.post<Inclusion, Contract>('v10/contratar-emprestimo/incluir', inclusion);
export const includeProposalV9 = cdc.post<Inclusion, Contract>('v1/novaJornadaCDC/contratarOperacao', inclusion);

/** Three steps: list the customer's mobile phones, send a code to one of them, then sign with the code. */
export const confirmOperationSmsCodeStep1 = cdc.post<Inclusion, { info?: { telefones?: { telefone: string }[] } }>(
  'v1/contratarPorSms/listarTelefones',
);
/**
 * Takes the chosen phone on top of the full proposal, since nothing is kept from step 1.
 */
export const confirmOperationSmsCodeStep2 = cdc.post<Inclusion & { telefone: string }>('v1/contratarPorSms/enviarCodigo', {
  changes: true,
});
/**
 * Repeats the whole proposal beside the code and answers with a `Contract`, like the requests
 * signed by password, so what follows the signature can be the same for both.
 */
export const confirmOperationSmsCodeStep3 = cdc.post<Inclusion & { codigoValidacao: string }, Contract>(
  'v1/contratarPorSms/confirmar',
  { changes: true, ...included },
);

// Used with both back ends.

/** "D" and "H" are the bank's own test systems. */
export const consultEnviroment = lasting(cdc.get<void, { environment: string }>('v1/validaAmbiente/validar'));
export const checkVulnerableAudience = cdc.post<OfLine, { indicadorVulnerabilidade: string }>('v1/publicoVulneravel/verificar');
export const validateArmyInsurance = cdc.post<Proposal, { indicadorPermissaoSeguro: string }>('v1/seguro/exercito/validar', {
  empty: NO_PLANS,
});
export const getBasicData = gateway('mci-cadastro-pf').post<{ codigoCliente: number }, { cpfCgc: number }>(
  'v1/cliente/dadosBasicos',
  { empty: 'Erro ao consultar os seus dados.' },
);
/**
 * Needs only one of the two proposal numbers, unlike the other requests about a stored proposal.
 */
export const getINSSConfirmationData = cdc.post<Pick<ProposalKey, 'numeroPropostaContratoCredito'>, AboutInfo>(
  'v1/inss/consultarDadosConfirmacao',
);
