import { FeatureFlag } from '@/core/flags';
import { isSecurePage } from '@/core/records/targets';

/** Under which the bank's own pages lie. */
export const portalDomain = (): string => FeatureFlag.getFeatureValue('PORTAL_DOMAIN') ?? 'kovara.com.br';

/** Whether an address that came from outside is one of the bank's own. */
export function isBankPage(address: string): boolean {
  if (!isSecurePage(address)) return false;
  const [, host] = /^https:\/\/([^/?#:]+)/i.exec(address) ?? [];
  return `.${host?.toLowerCase()}`.endsWith(`.${portalDomain()}`);
}
