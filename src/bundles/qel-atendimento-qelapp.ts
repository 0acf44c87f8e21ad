import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { NotificationPlanScreens } from '@/services/notification-plans/screens';
import { refundScreens } from '@/services/tax-refund/screens';

// biome-ignore format: one feature a line, so that they can be added side by side
const scenes = joinScreens(
  NotificationPlanScreens,
  refundScreens,
);

// The chat belongs to the base bundle, whose screens show in every other one.
defineBundle({ name: BUNDLES.ATENDIMENTO, isBusiness: true, scenes });
