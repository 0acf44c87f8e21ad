import { gateway } from '@/core/request';

/** Gives the picture as the bank keeps it. */
export const updatePhotoProfile = gateway('mci-cadastro-pf').post<{ imagemEmBase64: string }, { imagemEmBase64: string }>(
  'v1/foto-perfil/atualizar',
  { changes: true, empty: 'Não foi possível trocar sua foto. Tente novamente.', timeoutMs: Number.POSITIVE_INFINITY },
);
