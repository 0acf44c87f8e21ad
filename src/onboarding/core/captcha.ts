import { FeatureFlag } from '@/core/features';
import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import { currentVariant } from './variant';

async function proveHuman(): Promise<Record<string, string>> {
  const { captcha } = currentVariant();
  if (!captcha || !FeatureFlag.isFeatureEnabled(captcha.flag)) return {};
  const { success, reason, token } = await askToken('onboarding');
  // Whether a request without a token counts is then up to the server.
  const goesOnAfterTimeout = reason === 'timeout' && FeatureFlag.isFeatureEnabled('RECAPTCHA_BLOCK');
  if (!success && !goesOnAfterTimeout) throw new CaptchaRefused();
  if (captcha.waitMs) await new Promise((resolve) => setTimeout(resolve, captcha.waitMs));
  return token ? { 'backend-validation-key': token } : {};
}

/** For the row of an operation that no robot may send. Each call takes a token of its own, where the bank's switch asks for one. */
export const withCaptcha = { guard: proveHuman };
