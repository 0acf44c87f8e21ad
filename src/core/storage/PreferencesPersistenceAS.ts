import { scopedStore } from '@/core/state';
import { KovAsyncStorage } from './KovAsyncStorage';
import { oneAtATime } from './text-store';

export type CategoriesMode = 'COLLAPSED' | 'EXPANDED';

const BANNER_SHOWINGS = 2;
const CATEGORIES_MODE = 'MESSAGE_CATEGORIES_MODE';
const LOGIN_IMAGE = 'LOGIN_BACKGROUND_IMAGE';
const store = new KovAsyncStorage('@PREFERENCES_STORE');

const put = async (key: string, value: unknown) => {
  await store.put(key, value);
};

/** Since the login. On a full phone, what the customer has closed would otherwise appear again on every screen. */
const noted = scopedStore('session', () => ({}) as Record<string, string | undefined>);
const note = (key: string, value: unknown) => {
  noted.setState({ [key]: String(value) });
  return put(key, value);
};
const read = async (key: string) => noted.getState()[key] ?? (await store.get(key)) ?? undefined;

const payOrReceiveTutorial = (mci: string) => `PAY_OR_RECEIVE_TUTORIAL:${mci}`;
const forcedWidget = (mci: string, widgetId: string) => `FORCE_WIDGET:${widgetId}:${mci}`;
const statementOrder = (mci: string, key: string) => `${key}:${mci}`;

/** Settings of the customers, and notes on what they have already been shown. */
export const PreferencesPersistenceAS = {
  getValue: (key: string, bundle: string) => read(`${bundle}:${key}`),
  setValue: (key: string, value: string, bundle: string) => note(`${bundle}:${key}`, value),

  /** Counts its calls: true for the first two per customer and item, false after that. */
  shouldAuthorizationBannerAppear(mci: string, itemId: string): Promise<boolean> {
    const key = itemId + mci;
    return oneAtATime(`counting ${key}`, async () => {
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
    (await read(CATEGORIES_MODE)) === 'EXPANDED' ? 'EXPANDED' : 'COLLAPSED',
  setMessageCategoriesPresentationMode: (mode: CategoriesMode) => note(CATEGORIES_MODE, mode),

  getShowLoginBackgroundImage: async () => (await store.get(LOGIN_IMAGE)) === 'true',
  setShowLoginBackgroundImage: (value: boolean) => put(LOGIN_IMAGE, value),

  setShouldPixInitialTutorialAppear: (value: boolean, mci: string) => note(`PIX_INITIAL_TUTORIAL:${mci}`, value),

  shouldPayOrReceiveTutorialAppear: async (mci: string) => (await read(payOrReceiveTutorial(mci))) !== 'false',
  setShouldPayOrReceiveTutorialAppear: (value: boolean, mci: string) => note(payOrReceiveTutorial(mci), value),

  getOrderingExtract: (mci: string, key: string) => read(statementOrder(mci, key)),
  setOrderingExtract: (order: string, key: string, mci: string) => note(statementOrder(mci, key), order),
};
