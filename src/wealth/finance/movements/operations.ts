import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

/** In reais, without a sign. */
export interface Movement {
  valorTotalEntrada: number;
  valorTotalSaida: number;
}

export const fetchConsolidatedFinancialMovement = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  Movement & { listaInstituicao?: (Movement & { nomeInstituicao: string })[] }
>('openbanking/v1/movimentacaofinanceira/consultar');
