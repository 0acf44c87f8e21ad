import { gateway, having, mayFindNothing, service } from '@/core/request';
import type { Asset } from '../../order/operations';

const gpf = gateway('gpf');

/** The closing date that the bank sends for open contracts. */
export const STILL_OPEN = '01.01.0001';

export interface ContractKey {
  codigoContratoAssessoriaInvestimento: number;
}

/** An advisory contract: a goal, or a suggested portfolio that the customer has accepted. */
export interface Contract extends ContractKey {
  nomePersonalizadoContrato: string;
  codigoObjetivoPlanoInvestimento: number;
  dataEncerramentoContrato: string;
}

/** Includes closed contracts. */
export const listClientGoals = gpf.get<void, Contract[], { listaContrato?: Contract[] }>('v4/listarContratoAssessoria', {
  ...mayFindNothing,
  read: (answer) => answer.listaContrato ?? [],
});

/** What the customer saves for is only in the list of contracts. */
export interface ContractDetail {
  nomePersonalizadoContrato: string;
  valorObjetivoRentabilidadeContrato: number;
  /** The monthly amount that the customer plans to add. */
  valorAdicionalAplicacao: number;
}

export const NOT_FOUND = 'Nenhum objetivo encontrado...';

export const getDetailContract = gpf.post<ContractKey, ContractDetail>('v1/contrato-assessoria/detalhe', { empty: NOT_FOUND });

export interface LinkedAsset {
  codigoAtivoFinanceiro: number;
  nomeAtivoFinanceiro?: string;
  codigoClasseAtivoFinanceiro: number;
  textoClasseAtivoFinanceiro: string;
  /** Its share of the contract, in per cent. The bank doesn't send its amount. */
  percentualAlocacaoAtivoContrato: number;
  codigoRisco: number;
  nomeRisco: string;
}

export interface ContractBalances {
  valorObjetivoContrato: number;
  valorTotalVinculadoContrato: number;
  listaOcorrenciaTabela?: LinkedAsset[];
}

/** May fail if nothing is invested in the contract. */
export const listarSaldosContratoAssessoriaInvestimento = gpf.post<
  ContractKey & { numeroPropostaPrevidencia: 0; numeroUltimoSequencialAtivoFinanceiro: 0 },
  ContractBalances
>('v1/contrato-assessoria/saldos');

/** The contract's total as calculated by the older system. */
export const consultContractAsync = service('ServicoAssessoriaInvestimento').post<
  ContractKey,
  number,
  { DadosRespostaListarSaldosContratoAssessoriaEmInvestimentos: { valorTotalVinculadoContrato: number } }
>('listarSaldosContrato', {
  read: (answer) => answer.DadosRespostaListarSaldosContratoAssessoriaEmInvestimentos.valorTotalVinculadoContrato,
});

/**
 * The numbers of the plan, for both requests that create a contract. They use different names for the number of the simulation.
 */
export interface PlanNumbers {
  numeroSequencialPlanoInvestimento: number;
  numeroSugestaoAlocacaoPlano: number;
  numeroVersaoAlocacaoPlano: number;
}

export interface NewContract extends PlanNumbers {
  numeroSimulacaoPlanoInvestimento: number;
  codigoObjetivoContrato: number;
  codigoPerfilRiscoContrato: number;
  codigoTipoPerfilCliente: number;
  diaSelecionadoAplicacao: number;
  nomePersonalizadoContrato: string;
  quantidadeMesObjetivoContrato: number;
  valorAplicacaoInicioContrato: number;
  valorAdicionalAplicacao: 0;
  valorObjetivoRentabilidadeContrato: 0;
}

export const createGoalDraxel = gpf.post<NewContract, ContractKey>('v1/contrato-assessoria', {
  signed: true,
  ...having('codigoContratoAssessoriaInvestimento'),
});

export interface NewInvestment extends PlanNumbers, ContractKey {
  numeroSimulacaoPlano: number;
  numeroQuantidadeAtivo: number;
  listaAtivo: Asset[];
  codigoAcionamento: 2;
}

export interface Application {
  nomeAtivoFinanceiroReduzidoAplicacao: string;
  dataInicioOperacaoAplicacao: string;
  valorAplicacaoAtivoAplicacao: number;
}

export const createInvestmentDraxel = gpf.post<NewInvestment, { listaAtivoAplicacao?: Application[] }>(
  'v1/contrato-assessoria/aplicacao',
  { signed: true, ...having('listaAtivoAplicacao') },
);
