import { AnalyticsCentral } from '@/core/analytics';

/** Named after the first journey that reported; all of credit does now. */
const MATOMO_FGTS = {
  CATEGORY: 'CDC_FGTS',
  CLOSE_SCREEN: { ACTION: 'Fechou', IDENTIFIER: 'ON_CLOSE_SCREEN' },
  ERROR: { ACTION: 'Erro', IDENTIFIER: 'ON_ERROR' },
};

function registerPiwikEvent({ ACTION, IDENTIFIER }: typeof MATOMO_FGTS.ERROR, suffix: string) {
  AnalyticsCentral.getInstance().sendPiwikEvent(MATOMO_FGTS.CATEGORY, ACTION + suffix, IDENTIFIER);
}

/** `reportClose(' da tela listar bancos.')` */
export const reportClose = (suffix: string) => registerPiwikEvent(MATOMO_FGTS.CLOSE_SCREEN, suffix);

export const registerCloseScreen = (screen: string) => reportClose(` tela ${screen}.`);

/** `reportError('listar termos', error)`. Only the message leaves, and analytics hides the numbers and queries in it. */
export const reportError = (doing: string, { message }: Error) =>
  registerPiwikEvent(MATOMO_FGTS.ERROR, ` ao ${doing}: ${message}.`);

/** What every route of a credit journey carries for its screen's event. */
export function trackingOf(code?: number | string, hasCashback = false) {
  const codeLine = code ?? '0000';
  return { codeLine, trackingOptions: { eventPrefix: `cdc${codeLine}${hasCashback ? '-Cashback' : ''}` } };
}
