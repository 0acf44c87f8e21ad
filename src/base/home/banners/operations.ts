/*
 * Requests the home's banners; the answer may lack the list.
 */
import { gateway } from '@/core/request';
import type { Banner } from '@/journeys/banners/Banner';

export const findBanners = gateway('sgw').post<void, { banners?: Banner[] }>('v1/banners/home');
