import type { ProposalKey } from '../records';
import { agro } from '../requests';

interface TechnicalAssistance extends ProposalKey {
  /** The adviser's customer number. */
  codigoClienteAssistencia: number;
  /** "" if the bank's own budget is used, which needs no project. */
  numeroProjetoTecnico: string;
  /** "DD.MM.YYYY" */
  dataProjetoTecnico?: string;
}
/** Replaces the proposal's earlier technical adviser. */
export const requestInsertTechnicalAssitence = agro.post<TechnicalAssistance, object>('v1/propostas/assistencia/incluir', {
  changes: true,
});
