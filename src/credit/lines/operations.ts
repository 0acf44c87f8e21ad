import { gateway } from '@/core/request';
import type { CreditLine } from './line';

const cdc = gateway('cdc');

export interface CreditLines {
  listaLinhaCredito?: CreditLine[];
  /** "N": the customer knows portability, and needs no introduction. */
  indicadorSplashPortabilidade?: string;
}
export const getCreditLinesForClient = cdc.post<void, CreditLines>('v1/credito-cliente/listar-linhas-de-credito-disponiveis', {
  empty: 'Erro ao consultar detalhes da linha de crédito.',
});

/** For `useQuery` and `fetchQuery`. The centre has asked a moment before its journeys do. */
export const linesQuery = { queryKey: ['credit', 'lines'], queryFn: () => getCreditLinesForClient(), staleTime: 30_000 };

/** In reais. Other areas hand it over with an offer. */
export interface Limits {
  valorMinimoOperacao?: number;
  valorMaximoOperacao?: number;
  valorLimiteDisponivel?: number;
  existeOferta?: boolean;
}
/** What the customer could borrow against investments. */
export const getQueryLimits = cdc.post<void, Limits>('v1/novaJornadaCDC/consultaLimitesEstruturado', {
  empty: 'Erro ao consultar limites.',
});
