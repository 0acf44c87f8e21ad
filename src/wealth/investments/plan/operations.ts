import { gateway, service } from '@/core/request';
import type { AssetKey } from '../order/operations';
import type { PlanNumbers } from './contracts/operations';

const plans = service('ServicoPlanoInvestimento');
const gpf = gateway('gpf');

/** Something that people save for. */
export interface Objective {
  codigoObjetivoPlanoInvestimento: number;
  nomeObjetivoPlanoInvestimento: string;
}

/** The objective of who wants none of the others. */
export const OWN_OBJECTIVE = 'Crie seu objetivo';

export const listInvestorProducts = plans.post<
  { codigoTipoPerfil?: number; codigoPerfilInvestidor?: number },
  Objective[],
  { listarObjetivosPlanoInvestimento?: { listaOcorrencia?: Objective[] } }
>('listarObjetivosPlanoInvestimento', { read: (answer) => answer.listarObjetivosPlanoInvestimento?.listaOcorrencia ?? [] });

/** The objective under which suggested portfolios are kept. */
export const listarObjetivosEstrategiaPlanoInvestimento = gpf.post<
  { numeroContadorInicioCorrespondente: 0; codigoPerfilPlanoInvestimento: number; codigoTipoPerfilPlano: number },
  number | undefined,
  { listaTabelaOcorrencia?: Objective[] }
>('v1/plano-investimento/objetivos-estrategia', {
  read: (answer) => answer.listaTabelaOcorrencia?.[0]?.codigoObjetivoPlanoInvestimento,
});

/** An asset that the plan suggests. Lines without an asset's code are sums. */
export interface Level extends AssetKey {
  nomeAtivoFinanceiro: string;
  valorSugestaoAplicacaoAtivo: number;
  codigoClasse: number;
  nomeClasse: string;
  percentualAlocacaoClasse: number;
  codigoTipoRiscoAtivo: number;
  nomeTipoRiscoAtivo: string;
}

export interface PlanRisk {
  codigoRiscoPlano: number;
  /** Its share of the plan. */
  percentualAlocacaoRescisaoPlano: number;
}

export interface Plan extends PlanNumbers {
  numeroSimulacaoPlanoInvestimento: number;
  listaNivel: Level[];
  listaRiscoPlano: PlanRisk[];
}

/** What the customer wants to simulate. The bank keeps it for the contract that may follow. */
export interface Wish {
  codigoObjetivoPlanoInvestimento: number;
  valorAplicacaoInicioInvestimento: number;
  valorAdicionalInvestimento: number;
  valorObjetivoContrato: number;
  quantidadeMes: number;
}

const unsimulated = { empty: 'Não foi possível simular agora. Tente de novo.' };

export const createSimulation = plans.post<Wish, Plan, { dadosRespostaCriarSimulacaoPlanoInvestimentoCliente: Plan }>(
  'criarSimulacaoPlanoInvestimentoCliente',
  { ...unsimulated, read: (answer) => answer.dadosRespostaCriarSimulacaoPlanoInvestimentoCliente },
);

export interface ProjectedMonth {
  numeroMes: number;
  /** All that has been put in until then. */
  valorAplicado: number;
  valorMinimo: number;
  valorBase: number;
  valorMaximo: number;
}

export const PROJECTED = { PORTFOLIO: 1, CDI: 99 };

export interface ProjectionLevel {
  codigoNivel: number;
  listaPeriodo: ProjectedMonth[];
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

export const listRiskColours = gpf.get<void, { listaOcorrenciaCorRisco?: RiskColour[] }>('v1/plano-investimento/cores-risco');

export const INVESTMENT_TERM_ITEM_PARAMS = { numeroTermoCliente: 0 };

export const loadInvestmentItemTerm = plans.post<
  { codigoFundoInvestimento: number } & typeof INVESTMENT_TERM_ITEM_PARAMS,
  string,
  { DadosRespostaConsultarDadosBasicosTermoFundoInvestimentoNumeroTermoCliente: { textoFormularioTermo: string } }
>('consultarDadosBasicosTermoFundoInvestimento', {
  empty: 'O termo deste fundo não está disponível agora.',
  read: (answer) =>
    answer.DadosRespostaConsultarDadosBasicosTermoFundoInvestimentoNumeroTermoCliente.textoFormularioTermo.replaceAll(
      '</BR>',
      '\n',
    ),
});

export const consultClassificationFinancialAssetPortfolioInvestment = gpf.post<
  { codigoAtivoFinanceiro: number },
  { textoDescricaoAtivoFinanceiro?: string }
>('v1/ativo-financeiro/classificacao');
