/*
 * Registers the settings screen for customers and imports it on demand.
 */
import { screensFor } from '@/core/bundles';

export const settingsScreens = screensFor(['customer'], {
  GeneralSettings: () => import('./GeneralSettingsScreen'),
});
