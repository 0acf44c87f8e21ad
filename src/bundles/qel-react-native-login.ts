import '@/ui-kit/register';
import { developerScreens } from '@/base/developer/screens';
import { deviceScreens } from '@/base/device/screens';
import { homeScreens } from '@/base/home/screens';
import { lifeProofScreens } from '@/base/life-proof/screens';
import LoginContainer from '@/base/login/screen/LoginContainer';
import { loginScreens } from '@/base/login/screens';
import { menuScreens } from '@/base/menu/screens';
import { messageScreens } from '@/base/messages/screens';
import { passwordScreens } from '@/base/passwords/screens';
import { profileScreens } from '@/base/profile/screens';
import { registrationScreens } from '@/base/registration/screens';
import { LoginAppRoot } from '@/base/root/LoginAppRoot';
import { securityScreens } from '@/base/security/screens';
import { settingsScreens } from '@/base/settings/screens';
import { sharedScreens } from '@/base/shared/screens';
import { BUNDLES, screens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { scanScreens } from '@/pix/scan/screens';

defineBundle({
  name: BUNDLES.LOGIN,
  frame: LoginAppRoot,
  scenes: {
    // The start always needs its first screen, so this one is not loaded apart.
    LoginContainer: { screen: LoginContainer },
    ...loginScreens,
    ...deviceScreens,
    ...lifeProofScreens,
    ...registrationScreens,
    ...menuScreens,
    ...messageScreens,
    ...passwordScreens,
    ...homeScreens,
    ...profileScreens,
    ...settingsScreens,
    ...securityScreens,
    ...developerScreens,
    ...sharedScreens,
    ...scanScreens,
    ...screens({
      DocumentPreviewScreen: () => import('@/journeys/documents/DocumentPreviewScreen'),
    }),
  },
});
