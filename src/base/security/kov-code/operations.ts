import { gateway } from '@/core/request';

/** Makes a phone the one that authorises what the customer does on computers. */
export const enableKovCode = gateway('ato').post<{ qrcode: string; token: string }>('v1/kovcode/habilitar', {
  signed: true,
  mayBeEmpty: true,
});
