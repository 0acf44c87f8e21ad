import { gateway } from '@/core/request';

/** Enables a phone for authorising operations on computers. */
export const enableKovCode = gateway('ato').post<{ qrcode: string; token: string }>('v1/kovcode/habilitar', {
  signed: true,
  mayBeEmpty: true,
});
