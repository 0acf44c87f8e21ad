import { gateway } from '@/core/request';

/** Amounts are in reais, and each indicator is "S" or not. */
export interface OverdraftData {
  indicadorExibicaoTela?: string;
  /** A change that was asked for earlier is still being decided. */
  indicadorPendencia?: string;
  /** The bank offers another limit. */
  indicadorOferta?: string;
  /** No change can be made now. */
  indicadorInterrupcaoTransacao?: string;
  textoMensagem?: string;
  valorLimiteAtual: number;
  valorLimiteUtilizado?: number;
  valorLimiteMinimo?: number;
  valorLimiteMaximo?: number;
  percentualJuroMensal?: number;
}

const overdraft = gateway('chq');

export const consultOverdraftLimit = overdraft.post<void, OverdraftData>('v1/limite/consultar', {
  empty: 'Não foi possível consultar o seu limite.',
});
export const changeOverdraftLimit = overdraft.post<{ valorLimite: number }, OverdraftData>('v1/limite/alterar', { signed: true });
