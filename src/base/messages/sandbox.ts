/*
 * Supplies the sandbox with an operation that opens 'Balance' after a login, a parameter, and a
 * menu entry that leads to the notification settings.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import type { FeatureSandbox, MenuEntry } from '@/sandbox';

export const operations: FeatureSandbox['operations'] = [
  { opr: 'saldos', rn: true, targetBundle: BASE_BUNDLE, target: 'Balance', loginRequired: true, checkAuthorization: false },
];

export const parameters = { VIEW_NEW_PUSH: 'true' };

export const menu: MenuEntry[] = [{ group: 'Segurança', place: 30, text: 'Notificações', screen: 'NotificationSettingsScreen' }];
