/*
 * Builds the analytics events of the benefits screens from one table, so that callers pass only a
 * key and optional parameters.
 */
import type { AnalyticsEvent } from '@/core/analytics';

/** The analytics events of the benefits screens. */
const MATOMO_EVENTS_IDENTIFIER = {
  ADVANTAGES_SCREEN: {
    CATEGORY: 'Vantagens',
    VIEW_CATEGORY_EVENT: 'Clique em categoria',
    VIEW_HIGHLIGHTED_CATEGORY_EVENT: 'Clique em categoria em destaque',
    VIEW_COUPON_FROM_CAROUSEL_EVENT: 'Clique em cupom do carrossel',
    VIEW_COUPON_FROM_CAMPAIGN_EVENT: 'Clique em cupom da campanha',
    VIEW_ALL_COUPNS_BUTTON_EVENT: 'Clique em todos os cupons',
  },
  COUPON_DETAILS_SCREEN: {
    CATEGORY: 'Detalhe do cupom',
    COUPON_LIKE_EVENT: 'Gostou do cupom',
    COUPON_DISLIKE_EVENT: 'Não gostou do cupom',
    COUPON_SHARE_EVENT: 'Compartilhou o cupom',
  },
  COUPONS_LOCATION_SCREEN: {
    CATEGORY: 'Cupons por cidade',
    HEADER_BACK_BUTTON_EVENT: 'Clique em voltar',
  },
};

/**
 * Takes the category off one table entry and returns a function that looks up the rest.
 * `townEvent('HEADER_BACK_BUTTON_EVENT')` gives the category "Cupons por cidade", that key as the
 * action and "Clique em voltar" as the name. The type leaves out `CATEGORY`, so it can't be passed
 * as an action.
 */
const eventsOf =
  <E extends { CATEGORY: string }>({ CATEGORY: category, ...names }: E) =>
  (action: Exclude<keyof E, 'CATEGORY'> & string, params?: object): AnalyticsEvent => ({
    category,
    action,
    name: (names as Record<string, string>)[action],
    params,
  });

export const advantagesEvent = eventsOf(MATOMO_EVENTS_IDENTIFIER.ADVANTAGES_SCREEN);
export const couponEvent = eventsOf(MATOMO_EVENTS_IDENTIFIER.COUPON_DETAILS_SCREEN);
export const townEvent = eventsOf(MATOMO_EVENTS_IDENTIFIER.COUPONS_LOCATION_SCREEN);
