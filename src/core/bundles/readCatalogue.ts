import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { gateway } from '@/core/request';
import type { CatalogueRecord } from './bundleLists';

export const readCatalogue = gateway('qel-bundles').get('v3/QEL_PESSOA_FISICA_AGENCIA_CONTA/catalogo', {
  read(answer: CatalogueRecord[]) {
    if (!Array.isArray(answer)) throw new KovError(GENERAL_ERROR_MESSAGE);
    return answer.filter((bundle) => bundle?.name && bundle.version);
  },
});
