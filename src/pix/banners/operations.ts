/*
 * Posts the place and gets a list that may be absent.
 */
import { gateway } from '@/core/request';
import type { Banner } from '@/journeys/banners/Banner';

export const findPixBanners = gateway('sgw').post<{ local: 'CONFIRMACAO' }, { banners?: Banner[] }>('v1/banners/pix');
