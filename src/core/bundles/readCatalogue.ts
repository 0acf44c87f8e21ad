import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { gateway, listIn } from '@/core/request';
import type { CatalogueRecord } from './bundleLists';

type Answer = CatalogueRecord[] | Record<string, CatalogueRecord[]>;

export const readCatalogue = gateway('qel-bundles').get<void, CatalogueRecord[], Answer>(
  'v3/QEL_PESSOA_FISICA_AGENCIA_CONTA/catalogo',
  {
    read(answer) {
      if (typeof answer !== 'object') throw new KovError(GENERAL_ERROR_MESSAGE);
      return listIn(answer).filter((bundle) => bundle?.name && bundle.version);
    },
  },
);
