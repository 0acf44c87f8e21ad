import type { Detail } from '@/journeys/pages/Details';
import { PersonType } from '../../shared/tables';

/** What a charge tells of itself. */
export interface ChargeOrigin {
  idConciliation?: string;
  debtorName?: string;
  debtorPersonType?: number;
  /** As it is shown. */
  debtorCpfCnpj?: string;
  /** The day on which it was made. */
  date?: string;
  userMessage?: string;
}

export function chargeFacts(charge: ChargeOrigin = {}): Detail[] {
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
