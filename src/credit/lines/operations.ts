import { gateway } from '@/core/request';
import type { CreditLine } from './line';

const cdc = gateway('cdc');

export interface CreditLines {
  listaLinhaCredito: CreditLine[];
  /** "N" if the customer has already seen the introduction to portability. */
  indicadorSplashPortabilidade?: string;
}
export const getCreditLinesForClient = cdc.post<void, CreditLines, Partial<CreditLines>>(
  'v1/credito-cliente/listar-linhas-de-credito-disponiveis',
  {
    empty: 'Erro ao consultar detalhes da linha de crédito.',
    otherwise: 'Ocorreu um erro, por favor tente mais tarde.',
    read: (lines) => ({ listaLinhaCredito: [], ...lines }),
  },
);

/** In reais. Other areas pass the limits together with an offer. */
export interface Limits {
  valorMinimoOperacao: number;
  valorMaximoOperacao: number;
  valorLimiteDisponivel?: number;
  existeOferta: boolean;
}
/** The amount that the customer could borrow against their investments. */
export const getQueryLimits = cdc.post<void, Limits>('v1/novaJornadaCDC/consultaLimitesEstruturado', {
  empty: 'Erro ao consultar limites.',
});
