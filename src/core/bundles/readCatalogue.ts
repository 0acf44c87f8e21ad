/*
 * Prepares the request that fetches the records of the bundles on offer.
 */
import { gateway } from '@/core/request';
import type { CatalogueRecord } from './bundleLists';

export const readCatalogue = gateway('qel-bundles').get<void, CatalogueRecord[]>('v3/QEL_PESSOA_FISICA_AGENCIA_CONTA/catalogo');
