import { gateway } from '@/core/request';

/** Where a video of the bank can be played from. */
export const findVideo = gateway('sgw').post<{ idVideo: string }, string, { enderecoVideo: string }>('v1/video/consultar', {
  empty: 'Este vídeo não está mais disponível.',
  read: ({ enderecoVideo }) => enderecoVideo,
});
