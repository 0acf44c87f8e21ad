import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

interface GroupTotal {
  nomeGrupo: string;
  codigoGrupo: number;
  codigoCorGrupo?: string;
  valorTotalTransacaoGrupo: number;
}
export const fetchGroupConsumption = manager.post<
  Dates & { listaInstituicaoFinanceira: Participant[] },
  { listaGrupo?: GroupTotal[] }
>('openbanking/v1/consumo/grupo');

/** How much the customer wants to spend in a month, and has spent so far. In reais. */
export interface Planning {
  valorPrevisto?: number;
  valorUtilizado?: number;
}
export const fetchPlanning = manager.post<void, Planning>('openbanking/v1/planejamento/resumo');
