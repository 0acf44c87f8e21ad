import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { ddaEntry, ddaModules } from '@/payments/dda/screens';

defineBundle({ name: BUNDLES.PREVIDENCIA, isBusiness: true, scenes: ddaEntry, modules: ddaModules });
