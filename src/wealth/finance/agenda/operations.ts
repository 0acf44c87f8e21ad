import { listIn, withMembers } from '@/core/request';
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

export const getDatesWithEvents = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  { listaLancamento?: { dataTransacao: string }[] }
>('openbanking/v1/lancamentos/datas');

interface AuthorizedDebit {
  numeroIdentificacaoTitulo?: number;
  nomeBeneficiario?: string;
  dataVencimento?: string;
  valorTitulo?: number;
}

/** Our names for what is shown of a slip. The bank may call it something else. */
const debitIn = withMembers({ nomeBeneficiario: /^nome/i, dataVencimento: /^data.*venc/i, valorTitulo: /^valor/i });

/** Unpaid and unscheduled payment slips in the customer's name, by due date. */
export const fetchDDAPeriodQuery = manager.post<Dates, AuthorizedDebit[], Record<string, AuthorizedDebit[]>>(
  'openbanking/v1/consultar/dda',
  { read: (answer) => listIn(answer).map(debitIn) },
);
