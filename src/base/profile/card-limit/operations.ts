import { gateway } from '@/core/request';

/** A request for higher limits on a company's cards, as created on another screen. */
export interface LimitRequest {
  numeroSolicitacaoLimiteEmpresarial: number;
  /** In reais. */
  valorLimiteSolicitado: number;
  listaPortadores: CardHolder[];
}

interface CardHolder {
  nomePersonalizadoPortador: string;
  /** Base64. */
  foto?: string;
  codigoPrefixoAgencia: string;
  numeroContaCorrente: string;
  /** Absent if nothing was requested for this holder. */
  listaSolicitacao?: { textoSolicitacao: string; valorSolicitacao?: string }[];
}

/** Submits the request, which then waits for the company's signature. */
export const requestCardAdvance = gateway('crt').post<Omit<LimitRequest, 'listaPortadores'>>('v1/limite-empresarial/avancar', {
  mayBeEmpty: true,
});
