import { FeatureFlag } from '@/core/flags';
import { isSecurePage } from '@/core/records/targets';

/** The domain of the bank's own web pages. */
export const portalDomain = (): string => FeatureFlag.getFeatureValue('PORTAL_DOMAIN') ?? 'kovara.com.br';

/** For addresses that come from outside: whether this is one of the bank's own pages. */
export function isBankPage(address: string): boolean {
  if (!isSecurePage(address)) return false;
  const [, host] = /^https:\/\/([^/?#:]+)/i.exec(address) ?? [];
  return `.${host?.toLowerCase()}`.endsWith(`.${portalDomain()}`);
}
