import { screensFor } from '@/core/bundles';

export const settingsScreens = screensFor('everybody', {
  GeneralSettings: () => import('./GeneralSettingsScreen'),
});
