/*
 * Declares the request for income tax totals per group over a period and a set of banks; a reply
 * without listaGrupo is read as an empty list.
 */
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

interface TaxGroupTotal {
  codigoImpostoRenda: string;
  quantidadeLancamento: number;
  valorTotal: number;
}

export const fetchTaxGroupTotal = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  TaxGroupTotal[],
  { listaGrupo?: TaxGroupTotal[] }
>('openbanking/v1/ir/grupo/total', { read: ({ listaGrupo = [] }) => listaGrupo });
