/*
 * Registers the screens under two shared conditions, "account in reais" and "adult". Each screen
 * is a function around a dynamic import, so its module isn't loaded before that function is
 * called.
 */
import { screensFor } from '@/core/bundles';

export const NotificationPlanScreens = screensFor(['account in reais', 'adult'], {
  ChoosePhones: () => import('./ChoosePhones'),
  ActivateNotifications: () => import('./ActivateNotifications'),
  ActivateNotificationsConfirm: () => import('./ActivateNotificationsConfirm'),
  PersonalizeNotifications: () => import('./PersonalizeNotifications'),
  PersonalizeServices: () => import('./PersonalizeServices'),
  ChangePlans: () => import('./ChangePlans'),
  ChangePlansConfirm: () => import('./ChangePlansConfirm'),
  CancelPlan: () => import('./CancelPlan'),
});
