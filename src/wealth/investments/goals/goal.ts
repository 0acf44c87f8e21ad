import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import {
  type Contract,
  type ContractBalances,
  type ContractDetail,
  type ContractKey,
  consultContractAsync,
  getDetailContract,
  type LinkedAsset,
  listarSaldosContratoAssessoriaInvestimento,
  listClientGoals,
  NOT_FOUND,
  STILL_OPEN,
} from '../plan/contracts/operations';

export interface GoalAsset extends LinkedAsset {
  /** The name of its class if the bank sends none. */
  nomeAtivoFinanceiro: string;
  worth: Cents;
}

/** The amounts are missing if they couldn't be loaded. */
export interface Goal extends Contract, Partial<ContractBalances> {}

export interface DetailedGoal extends Contract, ContractDetail, ContractBalances {
  listaOcorrenciaTabela: GoalAsset[];
}

/** Props of screens about one goal. They load the goal by its code, so changes appear automatically. */
export type GoalProps = ScreenProps<ContractKey>;

export const keyOf = ({ codigoContratoAssessoriaInvestimento }: ContractKey) => ({ codigoContratoAssessoriaInvestimento });

/** In the order of the objectives' codes, which start at 1. */
const goalImages = ['wallet', 'star', 'travel-globe', 'home', 'car', 'cf-education'];
export const imageOf = (objective: number) => goalImages[objective - 1] ?? goalImages[1];

/** In per cent, and may exceed 100. Without a target it's 0. */
export const progressOf = ({
  valorTotalVinculadoContrato: saved = 0,
  valorObjetivoContrato: target = 0,
}: Partial<ContractBalances>) => (target > 0 ? (100 * saved) / target : 0);

export const readGoalBalances = (key: ContractKey) =>
  listarSaldosContratoAssessoriaInvestimento({
    ...keyOf(key),
    numeroPropostaPrevidencia: 0,
    numeroUltimoSequencialAtivoFinanceiro: 0,
  });

/** Divides the goal's total by the shares of its investments. */
export function withWorth<Balances extends ContractBalances>(balances: Balances) {
  const { listaOcorrenciaTabela: assets = [], valorTotalVinculadoContrato: total } = balances;
  const worth = Money.split(
    Money.cents(total),
    assets.map(({ percentualAlocacaoAtivoContrato }) => percentualAlocacaoAtivoContrato),
  );
  return {
    ...balances,
    listaOcorrenciaTabela: assets.map(
      (asset, place): GoalAsset => ({ nomeAtivoFinanceiro: asset.textoClasseAtivoFinanceiro, ...asset, worth: worth[place] }),
    ),
  };
}

/** The open contracts with their amounts. */
export async function listClientGoalsWidget(): Promise<Goal[]> {
  const open = (await listClientGoals()).filter((contract) => contract.dataEncerramentoContrato === STILL_OPEN);
  return Promise.all(open.map(async (contract) => ({ ...contract, ...(await optional(readGoalBalances(contract))) })));
}

export const useGoals = () => useAnswer(listClientGoalsWidget);

async function readGoal(key: ContractKey): Promise<DetailedGoal> {
  const total = optional(consultContractAsync(key));
  // The bank may refuse to list the investments if there are none.
  const listed = readGoalBalances(key).catch(async (failure) => {
    if ((await total) !== 0) throw failure;
    return {} as ContractBalances;
  });
  const [contracts, detail, balances, valorSaldoAtualizado] = await Promise.all([
    listClientGoals(),
    getDetailContract(key),
    listed,
    total,
  ]);
  const code = key.codigoContratoAssessoriaInvestimento;
  const contract = contracts.find((each) => each.codigoContratoAssessoriaInvestimento === code);
  if (!contract) throw new KovError(NOT_FOUND);
  const valorTotalVinculadoContrato = valorSaldoAtualizado ?? balances.valorTotalVinculadoContrato;
  return withWorth({ ...contract, ...detail, ...balances, ...key, valorTotalVinculadoContrato });
}

export const useGoal = (key: ContractKey) => useAnswer(readGoal, keyOf(key));
