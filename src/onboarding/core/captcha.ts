import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { timeoutPromise } from '@/core/request';
import { KovRNCaptcha } from '@/core/shell';
import { currentVariant } from './variant';

const TOKEN_COMES_IN = 10_000;

export class CaptchaRefused extends KovError {
  constructor() {
    super('Neste momento não foi possível comunicar com o servidor. Tente novamente mais tarde.');
  }
}

interface TokenResult {
  success: boolean;
  reason?: string;
  token?: string;
}

function askToken(): Promise<TokenResult> {
  const result = KovRNCaptcha.getToken('onboarding').catch(() => ({ success: false }));
  return timeoutPromise(result, TOKEN_COMES_IN).catch(() => ({ success: false, reason: 'timeout' }));
}

async function proveHuman(): Promise<Record<string, string>> {
  const { captcha } = currentVariant();
  if (!captcha || !FeatureFlag.isFeatureEnabled(captcha.flag)) return {};
  const { success, reason, token } = await askToken();
  // Whether a request without a token counts is then up to the server.
  const goesOnAfterTimeout = reason === 'timeout' && FeatureFlag.isFeatureEnabled('RECAPTCHA_BLOCK');
  if (!success && !goesOnAfterTimeout) throw new CaptchaRefused();
  if (captcha.waitMs) await new Promise((resolve) => setTimeout(resolve, captcha.waitMs));
  return token ? { 'backend-validation-key': token } : {};
}

/** For the row of an operation that no robot may send. Each call takes a token of its own, where the bank's switch asks for one. */
export const withCaptcha = { guard: proveHuman };
