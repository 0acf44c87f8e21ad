/*
 * Offers the consortium screens for suppliers as a business bundle, separate from the other
 * consortium screens.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { supplierScreens } from '@/credit/consortium/supplier/screens';

export default defineBundle({ name: BUNDLES.PAGAMENTO_FORNECEDOR, isBusiness: true, scenes: supplierScreens });
