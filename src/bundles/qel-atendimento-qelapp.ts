import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { NotificationPlanScreens } from '@/services/notification-plans/screens';
import { refundScreens } from '@/services/tax-refund/screens';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  NotificationPlanScreens,
  refundScreens,
);

// The chat isn't here but in the base bundle, whose screens can open on top of any other bundle.
export default defineBundle({ name: BUNDLES.ATENDIMENTO, isBusiness: true, scenes });
