import { screensFor } from '@/core/bundles';

/** The screens belong to the base bundle. Menus can only use names, so this one opens version 2. */
export const laterAgreementEntry = screensFor(['company'], { ContractServices: () => import('./ContractServiceSelection') });
