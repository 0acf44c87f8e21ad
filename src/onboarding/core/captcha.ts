import { FeatureFlag } from '@/core/features';
import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import { currentVariant, type OpeningVariant } from './variant';

type Captcha = NonNullable<OpeningVariant['captcha']>;

async function tokenFor({ flag, waitMs }: Captcha): Promise<string | undefined> {
  if (!FeatureFlag.isFeatureEnabledRuleException(flag)) return undefined;
  const { success, reason, token } = await askToken('onboarding');
  // Whether a request without a token counts is then up to the server. One that has to wait for the check never takes it.
  const goesOnAfterTimeout = reason === 'timeout' && !waitMs && FeatureFlag.isFeatureEnabled('RECAPTCHA_BLOCK');
  if (!success && !goesOnAfterTimeout) throw new CaptchaRefused();
  return token;
}

async function proveHuman(): Promise<Record<string, string>> {
  const { captcha } = currentVariant();
  if (!captcha) return {};
  const token = await tokenFor(captcha);
  if (captcha.waitMs) await new Promise((resolve) => setTimeout(resolve, captcha.waitMs));
  return token ? { 'backend-validation-key': token } : {};
}

/** For the row of an operation that no robot may send. Each call takes a token of its own, where the bank's switch asks for one. */
export const withCaptcha = { guard: proveHuman };
