/*
 * Fetches the banners of the investments menu. The list may be missing, so callers must allow for
 * that.
 */
import { gateway } from '@/core/request';
import type { Banner } from '@/journeys/banners/Banner';

export const fetchInvestmentBanners = gateway('idc').get<void, { banners?: Banner[] }>(
  'v5/componentes-mobile-pessoa-fisica/banners-investimento',
  { headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_AGENCIA_CONTA' } },
);
