import { gateway } from '@/core/request';

/** Returns the address of a video. */
export const findVideo = gateway('sgw').post<{ idVideo: string }, string, { enderecoVideo: string }>('v1/video/consultar', {
  empty: 'Este vídeo não está mais disponível.',
  read: ({ enderecoVideo }) => enderecoVideo,
});
