import type { Flag, ProposalKey } from '../records';
import { change, query, tell } from '../requests';

/** A production phase. What goods and services cost is told for one hectare or head, the total for all. */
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
/** Amounts are plain decimal texts. */
export const requestBudgetModify = tell<ChangedBudget>('orcamento/alterar');
/** The bank's own budget takes the place of the customer's. */
export const requestRestoreBudget = change<ProposalKey>('orcamento/restaurar');

/** "S": the bank lends only with the public crop insurance. */
export const requestConsultRecruitmentRequirement = query<ProposalKey, { indicadorExigenciaContratacaoProagro?: Flag }>(
  'propostas/exigencias',
);
