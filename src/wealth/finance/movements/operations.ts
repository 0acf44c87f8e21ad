/*
 * Defines the request for total money in and out, overall and by bank.
 */
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

/** In reais, without a sign. */
export interface CashFlow {
  valorTotalEntrada: number;
  valorTotalSaida: number;
}

/**
 * The list by bank is optional, so readers need a default.
 */
export const fetchConsolidatedFinancialMovement = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  CashFlow & { listaInstituicao?: (CashFlow & { nomeInstituicao: string })[] }
>('openbanking/v1/movimentacaofinanceira/consultar');
