import { FeatureFlag } from '@/core/features';
import { HOST_OSTREL } from '@/core/request';

/** The host of the bank's journeys for browsers. */
export const WEB_JOURNEYS = 'HOST_JORNADAS_WEB';

const CONSENT = { opr: 'ostrel', partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt', entryPoint: 'menu' };

/** The web page on which customers allow another bank to share their data. */
export function consentPage(): string {
  const host = FeatureFlag.getFeatureValue(WEB_JOURNEYS);
  return `${host ? `https://${host}` : HOST_OSTREL}/m/Ostrel2/#/${btoa(`rn=${JSON.stringify(CONSENT)}`)}`;
}
