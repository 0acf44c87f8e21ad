import '@/ui-kit/register';
import '@/templates/register';
import LoginContainer from '@/base/login/screen/LoginContainer';
import { LoginAppRoot } from '@/base/root/LoginAppRoot';
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { journeyScreens } from '@/journeys/screens';
import { templateScreens } from '@/templates/screens';
import * as tables from './base/screens';

defineBundle({
  name: BUNDLES.LOGIN,
  frame: LoginAppRoot,
  // The start always needs its first screen, so this one is not loaded apart.
  scenes: joinScreens({ LoginContainer: { screen: LoginContainer } }, ...Object.values(tables)),
  shared: joinScreens(journeyScreens, templateScreens),
});
