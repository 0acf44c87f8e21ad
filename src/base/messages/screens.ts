/*
 * Registers the message screens under the names used to navigate to them. Each import sits in a
 * function, so a screen's module isn't requested until that function is called.
 */
import { screensFor } from '@/core/bundles';

export const messageScreens = screensFor('everybody', {
  MessageCenter: () => import('./centre/MessageCenter'),
  MessageCenterAccountSelector: () => import('./centre/MessageCenterAccountSelector'),
  MessageListScreen: () => import('./list/MessageListScreen'),
  MessageDetail: () => import('./opened/MessageDetail'),
  MessageTemplateScreen: () => import('./opened/MessageTemplateScreen'),
  NotificationSettingsScreen: () => import('./settings/NotificationSettingsScreen'),
});
