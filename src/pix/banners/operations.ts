import { gateway } from '@/core/request';
import type { Banner } from '@/journeys/banners/Banner';

/** The screens of the area that the bank's editors can put banners on. */
export type BannerPlace = 'CONFIRMACAO';

export const findPixBanners = gateway('sgw').post<{ local: BannerPlace }, { banners?: Banner[] }>('v1/banners/pix');
