import { gateway } from '@/core/request';

/** A limit that a company asks for its cards, as its configuration hands it over. */
export interface LimitRequest {
  numeroSolicitacaoLimiteEmpresarial: number;
  /** In reais. */
  valorLimiteSolicitado: number;
  listaPortadores: CardHolder[];
}

interface CardHolder {
  nomePersonalizadoPortador: string;
  /** Base64 text. */
  foto?: string;
  codigoPrefixoAgencia: string;
  numeroContaCorrente: string;
  listaSolicitacao: { textoSolicitacao: string; valorSolicitacao?: string }[];
}

/** Sends the request on. It then waits for the company's signature. */
export const requestCardAdvance = gateway('crt').post<Omit<LimitRequest, 'listaPortadores'>>('v1/limite-empresarial/avancar', {
  mayBeEmpty: true,
});
