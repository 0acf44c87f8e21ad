import { AnalyticsCentral } from '@/core/analytics';

/** The name comes from the first journey that used these events. Now all of the credit area does. */
const MATOMO_FGTS = {
  CATEGORY: 'CDC_FGTS',
  CLOSE_SCREEN: { ACTION: 'Fechou', IDENTIFIER: 'ON_CLOSE_SCREEN' },
  ERROR: { ACTION: 'Erro', IDENTIFIER: 'ON_ERROR' },
};

function registerPiwikEvent({ ACTION, IDENTIFIER }: typeof MATOMO_FGTS.ERROR, suffix: string) {
  AnalyticsCentral.getInstance().sendPiwikEvent(MATOMO_FGTS.CATEGORY, ACTION + suffix, IDENTIFIER);
}

/** Example: `reportClose(' da tela listar bancos.')` */
export const reportClose = (suffix: string) => registerPiwikEvent(MATOMO_FGTS.CLOSE_SCREEN, suffix);

export const registerCloseScreen = (screen: string) => reportClose(` tela ${screen}.`);

/**
 * Example: `load().catch(reporting('listar termos'))`. Only the message is sent, and analytics removes numbers and queries from it.
 */
export const reporting =
  (doing: string) =>
  (failure: Error): never => {
    registerPiwikEvent(MATOMO_FGTS.ERROR, ` ao ${doing}: ${failure.message}.`);
    throw failure;
  };

/** The parameters of screens that must be opened with `trackingOf`. Without them, nobody counts their views. */
export interface Tracked {
  codeLine: number | string;
  trackingOptions: { eventPrefix: string };
}

/** The route parameters that name a credit screen's analytics events. */
export function trackingOf<Code extends number | string = string>(codeLine = '0000' as Code, hasCashback = false) {
  return { codeLine, trackingOptions: { eventPrefix: `cdc${codeLine}${hasCashback ? '-Cashback' : ''}` } };
}
