import { BUNDLES, defineBundle } from '@/core/bundles';
import { pixScreens } from '@/pix/screens';

defineBundle({ name: BUNDLES.PIX, isBusiness: true, scenes: { ...pixScreens } });
