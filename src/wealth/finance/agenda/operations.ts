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

/** The slips in the customer's name that are neither paid nor scheduled, by their due dates. */
export const fetchDDAPeriodQuery = manager.post<Dates, { listaBoleto?: AuthorizedDebit[] }>('openbanking/v1/consultar/dda');
