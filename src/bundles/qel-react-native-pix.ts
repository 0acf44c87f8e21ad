import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { pixScreens } from '@/pix/screens';

defineBundle({ name: BUNDLES.PIX, isBusiness: true, scenes: pixScreens });
