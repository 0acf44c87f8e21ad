import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import {
  type Contract,
  type ContractBalances,
  type ContractDetail,
  type ContractKey,
  consultContractAsync,
  getDetailContract,
  listarSaldosContratoAssessoriaInvestimento,
  listClientGoals,
  STILL_OPEN,
} from '../plan/contracts/operations';
import { INVESTED } from '../shared/queries';

export interface Goal extends Contract, Required<ContractBalances> {}
export interface DetailedGoal extends Goal, ContractDetail {}

/** The props of a screen that shows one goal. It reads the goal by its code, so it follows every change. */
export interface GoalRoute {
  params: ContractKey;
}

export const keyOf = ({ codigoContratoAssessoriaInvestimento }: ContractKey) => ({ codigoContratoAssessoriaInvestimento });

/** By the objectives' codes, from 1. */
const goalImages = ['wallet', 'star', 'travel-globe', 'home', 'car', 'cf-education'];
export const imageOf = (objective: number) => goalImages[objective - 1] ?? goalImages[1];

/** In percent, also beyond 100. Without a target there is none. */
export const progressOf = ({ valorTotalVinculadoContrato: saved, valorObjetivoContrato: target }: ContractBalances) =>
  target > 0 ? (100 * saved) / target : 0;

async function readBalances(key: ContractKey): Promise<Required<ContractBalances>> {
  const body = { ...keyOf(key), numeroPropostaPrevidencia: 0, numeroUltimoSequencialAtivoFinanceiro: 0 } as const;
  return { listaOcorrenciaTabela: [], ...(await listarSaldosContratoAssessoriaInvestimento(body)) };
}

/** The open contracts, each with its amounts. */
export async function listClientGoalsWidget(): Promise<Goal[]> {
  const open = (await listClientGoals()).filter((contract) => contract.dataEncerramentoContrato === STILL_OPEN);
  return Promise.all(open.map(async (contract) => ({ ...contract, ...(await readBalances(contract)) })));
}

export const useGoals = () => useQuery({ queryKey: [INVESTED, 'goals'], queryFn: listClientGoalsWidget }, queryClient);

async function readGoal(key: ContractKey): Promise<DetailedGoal> {
  const [detail, balances, valorSaldoAtualizado] = await Promise.all([
    getDetailContract(key),
    readBalances(key),
    consultContractAsync(key),
  ]);
  const valorTotalVinculadoContrato = valorSaldoAtualizado ?? balances.valorTotalVinculadoContrato;
  return { ...detail, ...balances, ...key, valorTotalVinculadoContrato };
}

export const useGoal = (key: ContractKey) =>
  useQuery({ queryKey: [INVESTED, 'goal', keyOf(key)], queryFn: () => readGoal(keyOf(key)) }, queryClient);
