import { screens } from '@/core/bundles';

export const NotificationPlanScreens = screens({
  ChoosePhones: () => import('./ChoosePhones'),
  ActivateNotifications: () => import('./ActivateNotifications'),
  ActivateNotificationsConfirm: () => import('./ActivateNotificationsConfirm'),
  PersonalizeNotifications: () => import('./PersonalizeNotifications'),
  PersonalizeServices: () => import('./PersonalizeServices'),
  ChangePlans: () => import('./ChangePlans'),
  ChangePlansConfirm: () => import('./ChangePlansConfirm'),
  CancelPlan: () => import('./CancelPlan'),
});
