/*
 * Builds the analytics events for presses on the store's home page, and reports parts that fail to
 * load. The press functions only return their event and leave the sending to the caller, whereas
 * traceFailure calls track itself. Row keys are translated through one shared table, and the
 * positions in the texts count from 1.
 */
import { type AnalyticsEvent, track } from '@/core/analytics';

/** The names of the rows in analytics. */
const names: Record<string, string> = {
  store: 'Lojas',
  giftCards: 'GiftCards',
  gamerArea: 'AreaGamer',
  featuredGames: 'JogosEmDestaque',
  phoneCreditRecarge: 'Recargas',
};

/**
 * Empty parts are dropped, so they leave no double underscore: action('', 'store') gives
 * 'Click_store'.
 */
const action = (...parts: string[]) => ['Click', ...parts].filter(Boolean).join('_');

export const shortcutPress = (text: string, index: number): AnalyticsEvent => ({
  category: 'QuickAccess',
  action: action('HOME', 'quickAccess'),
  name: `Clique no botão ${text} na posição ${index + 1}.`,
});

export const bannerPress = (key: string, id: string, text: string, index: number): AnalyticsEvent => ({
  category: `BannerCarousel${names[key]}`,
  action: action(id, key),
  name: `Clique no item ${text} banner do Carrossel ${names[key]} na posição ${index + 1}`,
});

export const cardPress = (key: string, text: string, index: number): AnalyticsEvent => ({
  category: `Carousel${names[key]}`,
  action: action(key),
  name: `Clique no item ${text} do carrossel na posição ${index + 1}`,
});

export const seeAllPress = (key: string, title = ''): AnalyticsEvent => ({
  category: `Carousel${names[key]}`,
  action: action('seeAll', key),
  name: `Clique em ver tudo ${title}`,
});

export const cashbackPress = (figure: 'cashbackReceived' | 'cashbackPending'): AnalyticsEvent => ({
  category: 'Cashback',
  action: action(figure),
  name: figure,
});

/** Records that a part of the page couldn't be loaded. */
export function traceFailure(failure: unknown, region?: 'balance'): void {
  // A thrown value that isn't an Error has no stack, so its text form is sent. The category is
  // 'StoreHome_Error' without a region and 'StoreHome_Error_balance' with one.
  const { stack, message } = failure instanceof Error ? failure : { stack: undefined, message: String(failure) };
  track({ category: ['StoreHome', 'Error', region].filter(Boolean).join('_'), action: 'ERROR', name: stack ?? message });
}
