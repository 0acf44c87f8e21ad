import { pause } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import { currentVariant, type OpeningVariant } from './variant';

type Captcha = NonNullable<OpeningVariant['captcha']>;

async function tokenFor({ isOn, waitMs }: Captcha): Promise<string | undefined> {
  if (!isOn()) return undefined;
  const { success, reason, token } = await askToken('onboarding');
  // After a timeout, let the server decide if it accepts the request without a token. This isn't possible for requests that wait
  // for the check.
  const goesOnAfterTimeout = reason === 'timeout' && !waitMs && FeatureFlag.isFeatureEnabled('RECAPTCHA_BLOCK');
  if (!success && !goesOnAfterTimeout) throw new CaptchaRefused();
  return token;
}

async function proveHuman(): Promise<Record<string, string>> {
  const { captcha } = currentVariant();
  if (!captcha) return {};
  const token = await tokenFor(captcha);
  if (captcha.waitMs) await pause(captcha.waitMs);
  return token ? { 'backend-validation-key': token } : {};
}

/** For operations that must not be called by bots. Each call gets a token of its own, if the bank has switched this on. */
export const withCaptcha = { guard: proveHuman };
