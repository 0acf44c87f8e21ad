import { gateway } from '@/core/request';

/** Returns the picture as the bank has stored it. */
export const updatePhotoProfile = gateway('mci-cadastro-pf').post<{ imagemEmBase64: string }, { imagemEmBase64: string }>(
  'v1/foto-perfil/atualizar',
  { changes: true, empty: 'Não foi possível trocar sua foto. Tente novamente.' },
);
