import { screens } from '@/core/bundles';

/** The journey's screens belong to the base bundle. Menus, which know only names, reach its later version by this one. */
export const laterAgreementEntry = screens({ ContractServices: () => import('./ContractServiceSelection') });
