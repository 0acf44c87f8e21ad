import type { Flag, ProposalKey } from '../records';
import { agro, change } from '../requests';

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
export const requestBudget = agro.post<ProposalKey, Budget>('v1/orcamento/consultar');
export const requestBudgetIndicators = agro.post<
  ProposalKey,
  { indicadorPermissaoEditarOrcamento: Flag; indicadorOrcamentoPadrao: Flag }
>('v1/orcamento/indicadores');

type ChangedBudget = ProposalKey & { quantidadeOrcamento: number; listaOrcamento: BudgetPhase<string>[] };
/** Amounts are sent as decimal texts. */
export const requestBudgetModify = agro.post<ChangedBudget>('v1/orcamento/alterar', { mayBeEmpty: true });
/** Replaces the customer's budget with the bank's. */
export const requestRestoreBudget = change<ProposalKey>('v1/orcamento/restaurar');

/** "S" if the loan requires the public crop insurance. */
export const requestConsultRecruitmentRequirement = agro.post<ProposalKey, { indicadorExigenciaContratacaoProagro: Flag }>(
  'v1/propostas/exigencias',
);
