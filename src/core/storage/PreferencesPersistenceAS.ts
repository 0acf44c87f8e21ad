import { KovAsyncStorage } from './KovAsyncStorage';
import { inOrder } from './text-store';

export type CategoriesMode = 'COLLAPSED' | 'EXPANDED';

const BANNER_SHOWINGS = 2;
const CATEGORIES_MODE = 'MESSAGE_CATEGORIES_MODE';
const LOGIN_IMAGE = 'LOGIN_BACKGROUND_IMAGE';
const store = new KovAsyncStorage('@PREFERENCES_STORE');

const put = async (key: string, value: unknown) => {
  await store.put(key, value);
};
const payOrReceiveTutorial = (mci: string) => `PAY_OR_RECEIVE_TUTORIAL:${mci}`;
const forcedWidget = (mci: string, widgetId: string) => `FORCE_WIDGET:${widgetId}:${mci}`;
const statementOrder = (mci: string, key: string) => `${key}:${mci}`;

/** Settings of the customers, and notes on what they have already been shown. */
export const PreferencesPersistenceAS = {
  getValue: async (key: string, bundle: string) => (await store.get(`${bundle}:${key}`)) ?? undefined,
  setValue: (key: string, value: string, bundle: string) => put(`${bundle}:${key}`, value),

  /** Also counts the calls: true for the first two per customer and item, false after that. */
  shouldAuthorizationBannerAppear(mci: string, itemId: string): Promise<boolean> {
    const key = itemId + mci;
    return inOrder(`counting ${key}`, async () => {
      try {
        const showing = Number.parseInt((await store.get(key)) ?? '0', 10) + 1;
        if (!(showing <= BANNER_SHOWINGS)) return false; // written this way because `showing` is NaN if the stored text is no number
        return await store.put(key, String(showing));
      } catch {
        return false;
      }
    });
  },

  /** Whether a widget still has to be added to the customer's home. */
  getForceWidgetAppear: async (mci: string, widgetId: string) => (await store.get(forcedWidget(mci, widgetId))) === 'true',
  setForceWidgetAppear: (value: boolean, mci: string, widgetId: string) => put(forcedWidget(mci, widgetId), value),

  getMessageCategoriesPresentationMode: async (): Promise<CategoriesMode> =>
    (await store.get(CATEGORIES_MODE)) === 'EXPANDED' ? 'EXPANDED' : 'COLLAPSED',
  setMessageCategoriesPresentationMode: (mode: CategoriesMode) => put(CATEGORIES_MODE, mode),

  getShowLoginBackgroundImage: async () => (await store.get(LOGIN_IMAGE)) === 'true',
  setShowLoginBackgroundImage: (value: boolean) => put(LOGIN_IMAGE, value),

  setShouldPixInitialTutorialAppear: (value: boolean, mci: string) => put(`PIX_INITIAL_TUTORIAL:${mci}`, value),

  shouldPayOrReceiveTutorialAppear: async (mci: string) => (await store.get(payOrReceiveTutorial(mci))) !== 'false',
  setShouldPayOrReceiveTutorialAppear: (value: boolean, mci: string) => put(payOrReceiveTutorial(mci), value),

  getOrderingExtract: async (mci: string, key: string) => (await store.get(statementOrder(mci, key))) ?? undefined,
  setOrderingExtract: (order: string, key: string, mci: string) => put(statementOrder(mci, key), order),
};
