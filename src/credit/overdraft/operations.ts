import { gateway, having, telling } from '@/core/request';

/** Amounts are in reais. Indicators are "S" for yes. */
export interface OverdraftData {
  indicadorExibicaoTela: string;
  /** "S" while the bank is still deciding about an earlier request. */
  indicadorPendencia: string;
  /** "S" if the bank offers a different limit. */
  indicadorOferta: string;
  /** "S" if the limit can't be changed right now. */
  indicadorInterrupcaoTransacao: string;
  textoMensagem?: string;
  valorLimiteAtual: number;
  valorLimiteUtilizado: number;
  valorLimiteMinimo: number;
  valorLimiteMaximo: number;
  percentualJuroMensal: number;
}

const overdraft = gateway('chq');
export const consultOverdraftLimit = overdraft.post<void, OverdraftData>(
  'v1/limite/consultar',
  telling('valorLimiteAtual', 'Não foi possível consultar o seu limite.'),
);
export const changeOverdraftLimit = overdraft.post<{ valorLimite: number }, OverdraftData>('v1/limite/alterar', {
  signed: true,
  ...having('indicadorPendencia'),
});
