/*
 * Turns the details of a charge into labelled lines for display, in a fixed order. Facts come as
 * lists that are spread into the result, so one of them can also add no line.
 */
import { type Detail, fact } from '@/journeys/pages/fact';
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

/**
 * A payment without a charge is handled like a charge without details.
 */
export function originFacts(charge: ChargeOrigin = {}): Detail[] {
  const { idConciliation, debtorName, debtorPersonType, debtorCpfCnpj, date, userMessage } = charge;
  const document = debtorPersonType === PersonType.NATURAL_PERSON ? 'CPF do devedor' : 'CNPJ do devedor';
  return [
    ...fact('Código', idConciliation),
    ...fact('Nome', debtorName),
    ...fact(document, debtorCpfCnpj),
    ...fact('Criada em', date),
    ...fact('Mensagem', userMessage),
  ];
}
