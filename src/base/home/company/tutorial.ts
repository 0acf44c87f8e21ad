/*
 * Keeps one flag in the preferences, under the login bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { PreferencesPersistenceAS } from '@/core/storage';

const KEY = 'HOME_TUTORIAL_PJ';
const TRUE = '1';
const FALSE = '0';

/** Whether this phone has already shown the tutorial for companies. */
export const HomeTutorialPJ = {
  async tutorialWasDisplayed(): Promise<boolean> {
    const value = await PreferencesPersistenceAS.getValue(KEY, BUNDLES.LOGIN);
    // No stored value and '0' both mean not displayed; any other text, such as '1', means
    // displayed.
    return Boolean(value) && value !== FALSE;
  },
  setTutorialWasDisplayed: (shown: boolean) =>
    PreferencesPersistenceAS.setValue(KEY, shown === true ? TRUE : FALSE, BUNDLES.LOGIN),
};
