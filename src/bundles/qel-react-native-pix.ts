import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { keyScreens } from '@/pix/keys/screens';
import { pixScreens } from '@/pix/screens';

defineBundle({ name: BUNDLES.PIX, isBusiness: true, scenes: joinScreens(pixScreens, keyScreens) });
