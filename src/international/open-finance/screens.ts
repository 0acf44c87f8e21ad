import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const ITP_MODULE = 'qel-itp-qelapp';

/** The checkout has a "BrandSelection" too, so these screens need their own module. A module opens with its first screen. */
export const openFinanceModules = {
  [ITP_MODULE]: screensFor(['account in reais', 'adult'], {
    BrandSelection: () => import('./BrandSelection'),
    TransferPixOpbInfo: () => import('./TransferPixOpbInfo'),
    TransferPixOpbInfoPJ: () => import('./TransferPixOpbInfo'),
    TransferPixOpbSummary: () => import('./TransferPixOpbSummary'),
    TransferPixOpbSummaryPJ: () => import('./TransferPixOpbSummary'),
    BrandRedirect: () => import('./BrandRedirect'),
    BrandRedirectPJ: () => import('./BrandRedirect'),
    TransferPixOpbStatus: () => import('./TransferPixOpbStatus'),
  }),
};

export const openFinanceEntry = {
  OpenFinanceTransfer: moduleEntry(ITP_MODULE, openFinanceModules[ITP_MODULE].BrandSelection),
};
