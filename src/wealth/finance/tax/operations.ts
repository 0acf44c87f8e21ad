import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

export const fetchTaxGroupTotal = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  { listaGrupo?: { codigoImpostoRenda?: string; quantidadeLancamento?: number; valorTotal?: number }[] }
>('openbanking/v1/ir/grupo/total');
