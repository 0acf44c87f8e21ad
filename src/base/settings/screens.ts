import { screens } from '@/core/bundles';

export const settingsScreens = screens({
  GeneralSettings: () => import('./GeneralSettingsScreen'),
});
