import type { ProposalKey } from '../records';
import { query } from '../requests';

interface TechnicalAssistance extends ProposalKey {
  /** The customer number of whoever assists. */
  codigoClienteAssistencia: number;
  /** "" where the bank's own budget needs none. */
  numeroProjetoTecnico: string;
  /** "DD.MM.YYYY" */
  dataProjetoTecnico?: string;
}
/** Takes the place of the assistance that the proposal had before. */
export const requestInsertTechnicalAssitence = query<TechnicalAssistance, object>('propostas/assistencia/incluir', {
  changes: true,
});
