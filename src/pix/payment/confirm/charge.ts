import type { Detail } from '@/journeys/pages/Details';
import { PersonType } from '../../shared/tables';

/** Details that a charge contains. */
export interface ChargeOrigin {
  idConciliation?: string;
  debtorName?: string;
  debtorPersonType?: number;
  /** Formatted for display. */
  debtorCpfCnpj?: string;
  /** The date on which it was created. */
  date?: string;
  userMessage?: string;
}

export function originFacts(charge: ChargeOrigin = {}): Detail[] {
  const { idConciliation, debtorName, debtorPersonType, debtorCpfCnpj, date, userMessage } = charge;
  const document = debtorPersonType === PersonType.NATURAL_PERSON ? 'CPF do devedor' : 'CNPJ do devedor';
  const facts: [string, string | undefined][] = [
    ['Código', idConciliation],
    ['Nome', debtorName],
    [document, debtorCpfCnpj],
    ['Criada em', date],
    ['Mensagem', userMessage],
  ];
  return facts.flatMap(([label, value]) => (value ? { label, value } : []));
}
