/*
 * Builds the base bundle from the login screen and every table that ./base/screens exports, with
 * journey and template screens as shared. The two register imports are there for their side
 * effects and run before the imports below them, so keep them first.
 */
import '@/ui-kit/register';
import '@/templates/register';
import LoginContainer from '@/base/login/screen/LoginContainer';
import { LoginAppRoot } from '@/base/root/LoginAppRoot';
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { journeyScreens } from '@/journeys/screens';
import { templateScreens } from '@/templates/screens';
import * as tables from './base/screens';

/**
 * Object.values(tables) picks up each export of ./base/screens, so a table added there needs no
 * change here. Unlike the feature bundles, this one isn't marked as business.
 */
export default defineBundle({
  name: BUNDLES.LOGIN,
  appName: 'yxofacedetectorcustom',
  frame: LoginAppRoot,
  // This screen is needed at every start, so it isn't loaded separately.
  scenes: joinScreens({ LoginContainer: { screen: LoginContainer } }, ...Object.values(tables)),
  shared: joinScreens(journeyScreens, templateScreens),
});
