import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useModuleEntry } from '@/journeys/flow/useModuleEntry';

const ITP_MODULE = 'qel-itp-qelapp';

/** "BrandSelection" is also a name of the checkout. The module starts on its first screen. */
export const openFinanceModules = {
  [ITP_MODULE]: screens({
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

const OpenFinanceTransfer = (props: FlowProps) => useModuleEntry(ITP_MODULE, props);
export const openFinanceEntry = {
  OpenFinanceTransfer: { screen: OpenFinanceTransfer, load: openFinanceModules[ITP_MODULE].BrandSelection.load },
};
