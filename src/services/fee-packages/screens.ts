import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const PACKAGE_MODULE = 'FeePackages';

/** A module opens with its first screen. */
export const packageModules = {
  [PACKAGE_MODULE]: screensFor(['account in reais', 'adult'], {
    PackageHomeScreen: () => import('./PackageHomeScreen'),
    PackageScheduledScreen: () => import('./PackageScheduledScreen'),
    PackageChoiceScreen: () => import('./choice/PackageChoiceScreen'),
    ListTdsPackageScreen: () => import('./choice/ListTdsPackageScreen'),
    PackageSearchScreen: () => import('./choice/PackageSearchScreen'),
    PackageSearchResultScreen: () => import('./choice/PackageSearchResultScreen'),
    DataDebito: () => import('./choice/DataDebito'),
    PackageConfirmScreen: () => import('./choice/PackageConfirmScreen'),
    PackageJoinSuccessScreen: () => import('./choice/PackageJoinSuccessScreen'),
    CancelPackageScreen: () => import('./cancellation/CancelPackageScreen'),
    ConfirmarPassword: () => import('./cancellation/ConfirmarPassword'),
    ConfirmacaoCancelamento: () => import('./cancellation/ConfirmacaoCancelamento'),
    TermoAdesao: () => import('./terms/TermoAdesao'),
    TermoAdesaoScreen: () => import('./terms/TermoAdesaoScreen'),
  }),
};

export const packageEntry = {
  FeePackageRoot: moduleEntry(PACKAGE_MODULE, packageModules[PACKAGE_MODULE].PackageHomeScreen),
};
