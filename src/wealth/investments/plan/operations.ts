/*
 * Declares the calls behind planned investments, together with the types of their requests and
 * answers. Each call names its request type, the type that callers receive and, where a `read`
 * function unwraps the answer, the type of the raw answer as well. `plans` addresses operations by
 * name, while `gpf` uses versioned paths. A simulation turns a `Wish` into a `Plan`; the assets
 * and amounts of that plan then form the `ProjectionRequest` for `listProjection`.
 */
import { KovError } from '@/core/errors';
import { gateway, mayFindNothing, needed, service } from '@/core/request';
import type { AssetKey } from '../order/operations';
import type { PlanNumbers } from './contracts/operations';

const plans = service('ServicoPlanoInvestimento');
const gpf = gateway('gpf');

/** Something that people save for. */
export interface Objective {
  codigoObjetivoPlanoInvestimento: number;
  nomeObjetivoPlanoInvestimento: string;
}

/** The objective for customers who want to define their own. */
export const OWN_OBJECTIVE = 'Crie seu objetivo';

/**
 * Answers with objectives, not products. Both request fields are optional.
 */
export const listInvestorProducts = plans.post<
  { codigoTipoPerfil?: number; codigoPerfilInvestidor?: number },
  Objective[],
  { listarObjetivosPlanoInvestimento?: { listaOcorrencia?: Objective[] } }
>('listarObjetivosPlanoInvestimento', {
  ...mayFindNothing,
  // A missing list is read as an empty one, so callers can go through it without a check.
  read: (answer) => answer.listarObjetivosPlanoInvestimento?.listaOcorrencia ?? [],
});

/** Finds the objective used for suggested portfolios. */
export const listarObjetivosEstrategiaPlanoInvestimento = gpf.post<
  { numeroContadorInicioCorrespondente: 0; codigoPerfilPlanoInvestimento: number; codigoTipoPerfilPlano: number },
  number | undefined,
  { listaTabelaOcorrencia?: Objective[] }
>('v1/plano-investimento/objetivos-estrategia', {
  // Only the first entry counts. An empty or missing list gives undefined instead of an error.
  read: (answer) => answer.listaTabelaOcorrencia?.[0]?.codigoObjetivoPlanoInvestimento,
});

/** An investment suggested by the plan. Entries without an asset code are subtotals. */
export interface Level extends AssetKey {
  nomeAtivoFinanceiro: string;
  /**
   * In reais. `simulate` converts it to cents before adding amounts up.
   */
  valorSugestaoAplicacaoAtivo: number;
  codigoClasse: number;
  nomeClasse: string;
  /**
   * The share of the whole class, repeated on each of its assets. Adding it up over assets would
   * count a class with two assets twice.
   */
  percentualAlocacaoClasse: number;
  /**
   * The same codes as `codigoRiscoPlano`; `preparePlan` uses the match to give a risk its name.
   */
  codigoTipoRiscoAtivo: number;
  nomeTipoRiscoAtivo: string;
}

export interface PlanRisk {
  codigoRiscoPlano: number;
  /** Its share of the plan, in per cent. */
  percentualAlocacaoRescisaoPlano: number;
}

export interface Plan extends PlanNumbers {
  numeroSimulacaoPlanoInvestimento: number;
  /**
   * As the bank sends it, so it can be missing and can contain subtotals. Filter it before adding
   * up amounts.
   */
  listaNivel?: Level[];
  listaRiscoPlano?: PlanRisk[];
}

/** The customer's input for a simulation. The bank keeps it for a later contract. */
export interface Wish {
  codigoObjetivoPlanoInvestimento: number;
  valorAplicacaoInicioInvestimento: number;
  valorAdicionalInvestimento: number;
  valorObjetivoContrato: number;
  /**
   * Also sets the length of the projection that `simulate` requests.
   */
  quantidadeMes: number;
}

const unsimulated = { empty: 'Não foi possível simular agora. Tente de novo.' };

export const createSimulation = plans.post<Wish, Plan, { dadosRespostaCriarSimulacaoPlanoInvestimentoCliente: Plan }>(
  'criarSimulacaoPlanoInvestimentoCliente',
  {
    ...unsimulated,
    read({ dadosRespostaCriarSimulacaoPlanoInvestimentoCliente: plan }) {
      // The contract only names the simulation, which contains the target.
      needed(plan.numeroSimulacaoPlanoInvestimento, unsimulated.empty);
      return plan;
    },
  },
);

export interface ProjectedMonth {
  numeroMes: number;
  /** The total amount paid in by then. */
  valorAplicado: number;
  valorMinimo: number;
  valorBase: number;
  valorMaximo: number;
}

/**
 * Values of `codigoNivel`. `prepareProjection` drops courses with any other code.
 */
export const PROJECTED = { PORTFOLIO: 1, CDI: 99 };

export interface ProjectionLevel {
  codigoNivel: number;
  listaPeriodo?: ProjectedMonth[];
}

export interface ProjectionRequest {
  listaAtivo: { codigoAtivoFinanceiro: number; valorAplicacaoAtivo: number }[];
  valorAdicionalInvestimento: number;
  quantidadeMes: number;
}

export const listProjection = plans.post<
  ProjectionRequest,
  ProjectionLevel[],
  { dadosRespostaListarProjecaoRentabilidadeEvolucaoPatrimonialPeriodo?: { listaNivel?: ProjectionLevel[] } }
>('listarProjecaoRentabilidadeEvolucaoPatrimonialPeriodo', {
  ...unsimulated,
  read: (answer) => answer.dadosRespostaListarProjecaoRentabilidadeEvolucaoPatrimonialPeriodo?.listaNivel ?? [],
});

export interface RiskColour {
  codigoRisco: number;
  codigoCorRisco: string;
}

/**
 * Without a `read`, callers get the wrapper object and have to handle a missing list themselves.
 */
export const listRiskColours = gpf.get<void, { listaOcorrenciaCorRisco?: RiskColour[] }>('v1/plano-investimento/cores-risco');

export const INVESTMENT_TERM_ITEM_PARAMS = { numeroTermoCliente: 0 };

const NO_TERM = 'O termo deste fundo não está disponível agora.';

export const loadInvestmentItemTerm = plans.post<
  { codigoFundoInvestimento: number } & typeof INVESTMENT_TERM_ITEM_PARAMS,
  string,
  { DadosRespostaConsultarDadosBasicosTermoFundoInvestimentoNumeroTermoCliente?: { textoFormularioTermo?: string } }
>('consultarDadosBasicosTermoFundoInvestimento', {
  empty: NO_TERM,
  read(answer) {
    const term = answer.DadosRespostaConsultarDadosBasicosTermoFundoInvestimentoNumeroTermoCliente?.textoFormularioTermo;
    // A missing text and an empty one both count as a failure, so callers never receive a blank
    // term.
    if (!term) throw new KovError(NO_TERM);
    // Matches this exact spelling only. Two markers in a row leave an empty line between
    // paragraphs.
    return term.replaceAll('</BR>', '\n');
  },
});

export const consultClassificationFinancialAssetPortfolioInvestment = gpf.post<
  { codigoAtivoFinanceiro: number },
  { textoDescricaoAtivoFinanceiro?: string }
>('v1/ativo-financeiro/classificacao');
