import { FeatureFlag } from '@/core/flags';

/** The domain of the bank's own web pages. */
export const portalDomain = (): string => FeatureFlag.getFeatureValue('PORTAL_DOMAIN') ?? 'kovara.com.br';
