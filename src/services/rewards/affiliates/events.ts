/*
 * Builds the analytics events of the affiliates screens from one table, whose keys are the
 * permitted actions and whose values are the names reported with them.
 */
import type { AnalyticsEvent } from '@/core/analytics';

const AFFILIATES_SCREEN = {
  VIEW_ALL_CATEGORIES_BUTTON_EVENT: 'Clique em todas as categorias',
  HIDE_ALL_CATEGORIES_BUTTON_EVENT: 'Clique em fechar as categorias',
  VIEW_HIGHLIGHTED_CATEGORY_EVENT: 'Clique em categoria em destaque',
  VIEW_CATEGORY_EVENT: 'Clique em categoria',
  VIEW_ALL_STORES_BUTTON_EVENT: 'Clique em todas as lojas',
  VIEW_BALANCE_RECEIVED_CASHBACKS_BUTTON_EVENT: 'Clique em cashback recebido',
  VIEW_BALANCE_UNDER_ANALYSIS_CASHBACKS_BUTTON_EVENT: 'Clique em cashback em análise',
  VIEW_STORE_FROM_CAROUSEL_EVENT: 'Clique em loja do carrossel',
  VIEW_STORE_FROM_CAMPAIGN_EVENT: 'Clique em loja da campanha',
};

/**
 * The type of the action comes from the table, so an event has to be added there before it can be
 * used.
 */
export const affiliatesEvent = (action: keyof typeof AFFILIATES_SCREEN, params?: object): AnalyticsEvent => ({
  category: 'Afiliados',
  action,
  name: AFFILIATES_SCREEN[action],
  params,
});
