import type { Flag, ProposalKey } from '../records';
import { change, query, tell } from '../requests';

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
  listaOrcamento?: BudgetPhase[];
}
export const requestBudget = query<ProposalKey, Budget>('orcamento/consultar');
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
