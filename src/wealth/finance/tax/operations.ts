import { withMembers } from '@/core/request';
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

interface TaxGroupTotal {
  codigoImpostoRenda?: string | number;
  quantidadeLancamento?: number;
  valorTotal?: number;
}

const withTotal = withMembers({
  codigoImpostoRenda: /^(codigo|indicador)\w*(grupo|impostoRenda)/i,
  quantidadeLancamento: /^quantidade/i,
  valorTotal: /^valor/i,
});

export const fetchTaxGroupTotal = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  { listaGrupo?: TaxGroupTotal[] }
>('openbanking/v1/ir/grupo/total', {
  // Without a list, nobody knows whether there are entries.
  read: ({ listaGrupo }) => ({ listaGrupo: listaGrupo?.map(withTotal) }),
});
