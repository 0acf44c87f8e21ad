/*
 * Offers one sandbox menu entry that opens the Pix transfer at payee identification, with the base
 * bundle as its starting point.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Transferências', text: 'Transferir com Pix', screen: 'PixReceiverIdentification', params: { begunIn: BASE_BUNDLE } },
];
