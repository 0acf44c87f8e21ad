import { KovError } from '@/core/errors';
import type { Flag, ProposalKey } from '../records';
import { change, FAILURE, query, tell } from '../requests';

/** A production phase. The amounts for goods and services are per hectare or animal, the total is for all of them. */
export interface BudgetPhase<Amount = number> {
  codigoFaseProducao: number;
  nomeFaseProducao: string;
  valorInsumo: Amount;
  valorServico: Amount;
  valorTotal: Amount;
}
export interface Budget {
  quantidadeOrcamento: number;
  quantidadeAreaUnidade: number;
  listaOrcamento: BudgetPhase[];
}
export const requestBudget = query<ProposalKey, Budget, Partial<Budget>>('orcamento/consultar', {
  list: 'listaOrcamento',
  read({ listaOrcamento = [], ...budget }) {
    // The next step saves what is on the screen, which would be an empty budget.
    if (listaOrcamento.length === 0) throw new KovError(FAILURE);
    return { quantidadeOrcamento: listaOrcamento.length, ...budget, listaOrcamento } as Budget;
  },
});
export const requestBudgetIndicators = query<
  ProposalKey,
  { indicadorPermissaoEditarOrcamento: Flag; indicadorOrcamentoPadrao: Flag }
>('orcamento/indicadores');

type ChangedBudget = ProposalKey & { quantidadeOrcamento: number; listaOrcamento: BudgetPhase<string>[] };
/** Amounts are sent as decimal texts. */
export const requestBudgetModify = tell<ChangedBudget>('orcamento/alterar');
/** Replaces the customer's budget with the bank's. */
export const requestRestoreBudget = change<ProposalKey>('orcamento/restaurar');

/** "S" if the loan requires the public crop insurance. */
export const requestConsultRecruitmentRequirement = query<ProposalKey, { indicadorExigenciaContratacaoProagro?: Flag }>(
  'propostas/exigencias',
);
