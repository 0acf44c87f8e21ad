import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import type { Params } from '../description/configuration';

const captchaAction = 'form';

/** What goes with one request of an action: the customer's secrets and, where it says `captcha`, a fresh token. */
export async function withCaptcha({ captcha }: Params, once?: Params): Promise<Params | undefined> {
  if (!captcha) return once;
  const { success, token } = await askToken(captchaAction);
  if (!success || !token) throw new CaptchaRefused();
  return { ...once, captchaToken: token };
}
