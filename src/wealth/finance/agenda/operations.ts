/*
 * Defines the agenda's two requests: the days with entries, and the payment slips by due date.
 * Both take a range of dates, and the second unwraps its list, so callers get an empty array if
 * the field is missing.
 */
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

export const getDatesWithEvents = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  { listaLancamento?: { dataTransacao: string }[] }
>('openbanking/v1/lancamentos/datas');

interface AuthorizedDebit {
  numeroIdentificacaoTitulo: number;
  nomeBeneficiario: string;
  dataVencimento: string;
  valorTitulo: number;
}

/** Unpaid and unscheduled payment slips in the customer's name, by due date. */
export const fetchDDAPeriodQuery = manager.post<Dates, AuthorizedDebit[], { listaBoleto?: AuthorizedDebit[] }>(
  'openbanking/v1/consultar/dda',
  { read: ({ listaBoleto = [] }) => listaBoleto },
);
