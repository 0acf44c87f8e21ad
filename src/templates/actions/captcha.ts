import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import type { Params } from '../description/configuration';

const captchaAction = 'form';

/** Data that is sent with a single request: the customer's secrets and, if the action has `captcha`, a new token. */
export async function withCaptcha({ captcha }: Params, once?: Params): Promise<Params | undefined> {
  if (!captcha) return once;
  const { success, token } = await askToken(captchaAction);
  if (!success || !token) throw new CaptchaRefused();
  return { ...once, captchaToken: token };
}
